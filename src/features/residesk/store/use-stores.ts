import { reaction } from 'mobx';
import { useCallback, useSyncExternalStore } from 'react';
import { rootStore, type RootStore } from './root-store';

/**
 * Reads the store and renders again when that changes. The library's own observers don't: the compiler
 * keeps what a component has once read from an object.
 */
export function useStores<Value>(read: (stores: RootStore) => Value): Value {
  const subscribe = useCallback(
    (listener: () => void) => reaction(() => read(rootStore), listener),
    [read],
  );
  return useSyncExternalStore(subscribe, () => read(rootStore));
}
