import { createStore, useStore } from 'zustand';
import type { FileDownloadState } from '../downloads/file-downloads';

/** What the portal's host knows of the phone and of its page. It outlives the screen, and every session. */
export type RootStore = {
  networkState: {
    isConnected: boolean;
    /** Until the phone's first report, nobody says that the network is missing. */
    isReported: boolean;
    /** The web view's own; undefined until the phone has said it. */
    deviceUserAgent: string | undefined;
  };
  /** The files that the resident downloads from the portal, in the order in which they began. */
  downloads: readonly FileDownloadState[];
  /** Whether the resident is being asked if they want to sign out. */
  isLogoutAsked: boolean;
};

export const rootStore = createStore<RootStore>(() => ({
  networkState: { isConnected: false, isReported: false, deviceUserAgent: undefined },
  downloads: [],
  isLogoutAsked: false,
}));

export const useStores = <Value>(read: (stores: RootStore) => Value): Value =>
  useStore(rootStore, read);
