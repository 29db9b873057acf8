import { useLayoutEffect, useState, type ReactNode } from 'react';
import { createStore, useStore, type StoreApi } from 'zustand';

type Latest = { element: ReactNode };

const LatestElement = ({ store }: { store: StoreApi<Latest> }) =>
  useStore(store, ({ element }) => element);

/**
 * A render function that stays the same while what it draws follows the latest element. Header
 * options need it: a new function makes the stack draw all its headers, which can draw the page
 * again, which sets a new function, for ever.
 */
export const useLatestElement = (element: ReactNode): (() => ReactNode) => {
  const [{ store, render }] = useState(() => {
    const newStore = createStore<Latest>(() => ({ element }));
    return { store: newStore, render: () => <LatestElement store={newStore} /> };
  });
  useLayoutEffect(() => store.setState({ element }));
  return render;
};
