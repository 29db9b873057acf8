import type { AuthActor } from '@/shared/session/auth-types';
import { onSignOut } from '@/shared/session/clear-phone';
import { onHomeChange } from '@/shared/session/on-home-change';
import { currentUnitSelector } from '@/shared/session/selectors';
import type { AppState } from '../store/app-state';
import { change } from '../store/change';
import { FileDownloadState } from './file-download-state';

/** The files that the resident downloads from the portal, in the order in which they began. */
export class FileDownloadCollectionStore {
  downloads: FileDownloadState[] = [];
  /** The home that the portal's page shows, if the resident has chosen another one there. */
  selectedUnitUrl: string | null = null;

  constructor(private readonly root: { appState: AppState }) {
    onHomeChange(() => this.setSelectedUnitUrl(null));
    onSignOut(this.cancel);
  }

  get isTransferring(): boolean {
    return this.downloads.some(({ isTransferring }) => isTransferring);
  }

  /** Downloads the file behind an address of the portal. Settles when that has ended, however it did. */
  createTransfer(transferUrl: string, actor: AuthActor): Promise<void> {
    const download = new FileDownloadState(
      {
        transferUrl,
        vhostUrl: currentUnitSelector(actor.getSnapshot())?.vhostUrl,
        selectedUnitUrl: this.selectedUnitUrl,
      },
      { appState: this.root.appState, remove: this.removeTransfer },
    );
    this.setDownloads([...this.downloads, download]);
    return download.initiateTransfer(actor);
  }

  removeTransfer = (download: FileDownloadState) => {
    download.resetTransfer();
    this.setDownloads(this.downloads.filter((other) => other !== download));
  };

  /** Every one of them, and all that they have brought. */
  cancel = () => this.downloads.forEach(this.removeTransfer);

  setSelectedUnitUrl(selectedUnitUrl: string | null) {
    change<FileDownloadCollectionStore>(this, { selectedUnitUrl });
  }

  private setDownloads(downloads: FileDownloadState[]) {
    change<FileDownloadCollectionStore>(this, { downloads });
  }
}
