import { Datadog } from '@/shared/monitoring/datadog';
import { removeFile, temporaryFolder } from '@/shared/platform/phone-files';

export const downloadsFolder = () => `${temporaryFolder()}/WebViewDownloads`;

/** Removes a file or a folder. Nobody has to wait for it. */
export const removePath = (path: string): Promise<void> =>
  removeFile(path).catch((error) => Datadog.logError('Unable to remove file', { error }));

let removal: Promise<void> | undefined;

/** Removes what an earlier run of the app has left, once: no list knows of it any more. */
export const removeEarlierDownloads = (): Promise<void> =>
  (removal ??= removePath(downloadsFolder()));
