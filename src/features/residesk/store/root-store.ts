import { FileDownloadCollectionStore } from '../downloads/file-download-collection-store';
import { AppState } from './app-state';
import { Capabilities } from './capabilities';
import { LogoutQuestion } from './logout-question';
import { NetworkState } from './network-state';

/** What the portal's host knows of the phone. It outlives the screen, and every session. */
export class RootStore {
  appState = new AppState();
  capabilities = new Capabilities();
  networkState = new NetworkState(this);
  fileDownloadCollectionStore = new FileDownloadCollectionStore(this);
  logoutQuestion = new LogoutQuestion();
}

export const rootStore = new RootStore();
