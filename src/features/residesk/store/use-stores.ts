import { useSyncExternalStore } from 'react';
import { changes } from './change';
import { rootStore, type RootStore } from './root-store';

/** Reads the store, and renders again when what was read changes. */
export const useStores = <Value>(read: (stores: RootStore) => Value): Value =>
  useSyncExternalStore(changes.subscribe, () => read(rootStore));
