import { randomUUID } from 'expo-crypto';
import { i18n } from '@/shared/localization/i18n';
import {
  LocalNotificationState,
  sendLocalNotification,
} from '@/shared/notifications/local-notification';
import { localDownloadNotificationAction } from '@/shared/platform/push-service';
import { viewFile } from '@/shared/platform/phone-files';
import type { AuthActor } from '@/shared/session/auth-types';
import { getAccessToken } from '@/shared/session/get-access-token';
import { createVhost } from '../portal/portal-hosts';
import type { AppState } from '../store/app-state';
import { change } from '../store/change';
import { Attempt } from './attempt';
import { removePath } from './downloads-folder';
import { UnsupportedFileError } from './transfer-errors';
import { transferFile, type TransferredFile, type TransferRecord } from './transfer-file';

type DownloadSource = {
  transferUrl: string;
  /** The portal of the home that was selected when the download began, also after another one is. */
  vhostUrl: string | undefined;
  selectedUnitUrl: string | null;
};

type Surroundings = {
  appState: AppState;
  /** Takes the download off the list. */
  remove: (download: FileDownloadState) => void;
};

/** One file that the resident downloads from the portal, from the first wait until it was looked at. */
export class FileDownloadState implements TransferRecord {
  readonly id = randomUUID();
  readonly transferUrl: string;
  readonly selectedUnitUrl: string | null;
  completedDownloadInfo: TransferredFile | null = null;
  isTransferring = false;
  /** The file's name, once the server has said it. */
  description = '';
  /** The folder of the current attempt. */
  fileNamespace = '';
  error: unknown = null;
  /** From 0 to 1. */
  progress = 0;

  private readonly vhostUrl: string | undefined;
  private readonly notification = new LocalNotificationState();
  private attempt: Attempt | undefined;
  private isOpening = false;

  constructor(
    { transferUrl, vhostUrl, selectedUnitUrl }: DownloadSource,
    private readonly surroundings: Surroundings,
  ) {
    this.transferUrl = transferUrl;
    this.vhostUrl = vhostUrl;
    this.selectedUnitUrl = selectedUnitUrl;
  }

  get isError(): boolean {
    return this.error !== null;
  }

  /** Starts the transfer, or starts it anew. Never fails: see `error`. */
  async initiateTransfer(actor: AuthActor): Promise<void> {
    this.resetTransfer();
    this.set({ isTransferring: true });
    const attempt = new Attempt();
    this.attempt = attempt;
    try {
      if (!this.vhostUrl) throw new Error('No home is selected');
      const vhost = createVhost(this.vhostUrl);
      const accessToken = await getAccessToken(actor);
      const file = await transferFile({ vhost, accessToken, file: this, attempt });
      if (attempt.isGivenUp) await removePath(file.filePath.replace(/\/[^/]*$/, ''));
      else this.finishTransfer(file);
    } catch (error) {
      if (!attempt.isGivenUp) this.errorTransfer(error);
    } finally {
      attempt.end();
    }
  }

  /** Does nothing unless it has failed: a second press of "Retry" comes too late. */
  retry(actor: AuthActor) {
    if (this.isError) void this.initiateTransfer(actor);
  }

  cancel = () => this.surroundings.remove(this);

  /** Shows the file. Once the resident is back in the app, it is gone. */
  async open(): Promise<void> {
    if (!this.completedDownloadInfo || this.isOpening) return;
    this.isOpening = true;
    this.notification.clearSentLocalNotification();
    try {
      await viewFile(this.completedDownloadInfo.filePath);
      this.cancel();
    } catch {
      this.errorTransfer(new UnsupportedFileError('Downloader: Could not open the file'));
    } finally {
      this.isOpening = false;
    }
  }

  /** Ends the current attempt and forgets all that it has brought. */
  resetTransfer() {
    this.attempt?.giveUp();
    if (this.fileNamespace) void removePath(this.fileNamespace);
    this.notification.clearSentLocalNotification();
    this.set({
      completedDownloadInfo: null,
      description: '',
      fileNamespace: '',
      error: null,
      progress: 0,
      isTransferring: false,
    });
  }

  finishTransfer(file: TransferredFile) {
    this.set({ completedDownloadInfo: file, isTransferring: false });
    // While the app is open, the list shows it.
    if (this.surroundings.appState.currentState !== 'active') void this.notify(file);
  }

  errorTransfer(error: unknown) {
    this.set({ error, isTransferring: false });
  }

  setDescription(description: string) {
    this.set({ description });
  }

  setFileNamespace(fileNamespace: string) {
    this.set({ fileNamespace });
  }

  setProgress(progress: number) {
    this.set({ progress });
  }

  private set(fields: Partial<FileDownloadState>) {
    change<FileDownloadState>(this, fields);
  }

  private async notify(file: TransferredFile) {
    const t = i18n.getFixedT(null, 'residesk', 'fileTransfer.downloader.status.complete');
    const id = await sendLocalNotification({
      title: `${file.fileName} ${t('title')}`,
      body: t('description'),
      extra: { type: localDownloadNotificationAction, payload: { id: this.id } },
    });
    if (!id) return;
    this.notification.setSentLocalNotificationId(id);
    // When the file was opened or removed before the notification came, that goes at once.
    if (this.completedDownloadInfo?.filePath !== file.filePath) {
      this.notification.clearSentLocalNotification();
    }
  }
}
