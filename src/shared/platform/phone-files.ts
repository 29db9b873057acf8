import {
  cacheDirectory,
  deleteAsync,
  getContentUriAsync,
  makeDirectoryAsync,
  moveAsync,
} from 'expo-file-system/legacy';
import { File } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import { AppState } from 'react-native';
import type { Download } from './phone-files-service';

/** For files that may go: the system empties this folder when it needs room. */
export const temporaryFolder = (): string => (cacheDirectory ?? '').replace(/\/$/, '');

export const makeFolder = (path: string): Promise<void> =>
  makeDirectoryAsync(path, { intermediates: true });

export const moveFile = (from: string, to: string): Promise<void> => moveAsync({ from, to });

/** Deletes a file, or a folder with all that is in it. Doesn't fail when there is none. */
export const removeFile = (path: string): Promise<void> => deleteAsync(path, { idempotent: true });

/** Brings a file piece by piece, with the cookies of the web pages inside the app. */
export async function downloadFile({ url, path, onHeaders, onProgress, ...request }: Download) {
  const answer = await fetch(url, { ...request, credentials: 'include' });
  onHeaders(Object.fromEntries(answer.headers));
  const total = Number(answer.headers.get('content-length'));
  const file = new File(path);
  file.create();
  const target = file.open();
  try {
    const reader = answer.body?.getReader();
    let written = 0;
    for (let piece = await reader?.read(); piece?.value; piece = await reader?.read()) {
      await target.writeBytes(piece.value);
      onProgress((written += piece.value.length), total);
    }
  } finally {
    target.close();
  }
  return { status: answer.status };
}

const GRANT_READ_PERMISSION = 1;

/**
 * Shows a file in the phone's viewer for it, and settles when the resident is back in the app: some
 * viewers report their end as soon as they open. Fails where the phone has no viewer.
 */
export async function viewFile(path: string): Promise<void> {
  // After a tap on a notification, the app itself is still on its way to the front.
  if (AppState.currentState !== 'active') await nextTimeInFront();
  const data = await getContentUriAsync(path);
  const back = nextTimeInFront();
  await startActivityAsync('android.intent.action.VIEW', { data, flags: GRANT_READ_PERMISSION });
  await back;
}

const nextTimeInFront = () =>
  new Promise<void>((resolve) => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      subscription.remove();
      resolve();
    });
  });
