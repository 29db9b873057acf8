import { createStore, useStore } from 'zustand';
import type { FileDownloadState } from '../downloads/file-downloads';

/** What the portal's host remembers beside its page. It outlives the screen, and every session. */
export type RootStore = {
  /** The files that the resident downloads from the portal, in the order in which they began. */
  downloads: readonly FileDownloadState[];
  /** Whether the resident is being asked if they want to sign out. */
  isLogoutAsked: boolean;
};

export const rootStore = createStore<RootStore>(() => ({ downloads: [], isLogoutAsked: false }));

export const useStores = <Value>(read: (stores: RootStore) => Value): Value =>
  useStore(rootStore, read);
