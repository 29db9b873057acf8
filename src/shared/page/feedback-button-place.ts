import { useRestBelow } from 'design-system';
import { useEffect } from 'react';
import { createStore, type StoreApi } from 'zustand';

/** Whether something of the page lies where its feedback button floats. */
export type ButtonPlace = StoreApi<{ isTaken: boolean }>;

export const createButtonPlace = (): ButtonPlace => createStore(() => ({ isTaken: false }));

/** At the page's end there is more room above the button than it needs. */
const SPARE_ROOM = 8;

/** For a scroll view: only at its end has it room for the button, anywhere before something lies there. */
export function useKeepButtonClear(place: ButtonPlace) {
  useEffect(() => () => place.setState({ isTaken: false }), [place]);
  return useRestBelow((rest) => place.setState({ isTaken: rest > SPARE_ROOM }));
}
