import { useEffect, useEffectEvent } from 'react';
import { swallowErrors } from 'design-system';
import { takePendingPictures } from '@/shared/platform/pending-pictures';
import { useResidencyId, useUserInfo } from '@/shared/session/session-hooks';
import { DeviceStorer } from '@/shared/storage/device-storer';
import { pickFiles, type FileSource, type PickedFile, type PickOptions } from './pick-files';

const ASKER_KEY = 'picture-asked-for';

// When the store fails, which it logs itself, the photo can be taken all the same.
const rememberAsker = swallowErrors((asker: string) =>
  DeviceStorer.setItem(ASKER_KEY, JSON.stringify({ asker, since: Date.now() })),
);
const forgetAsker = swallowErrors(() => DeviceStorer.removeItem(ASKER_KEY));

/**
 * When the app was ended while the camera was open, the phone keeps the picture. It belongs to whoever has
 * asked last.
 */
async function takeLostPictures(asker: string): Promise<PickedFile[]> {
  try {
    const asked = JSON.parse(DeviceStorer.getItem(ASKER_KEY) ?? '{}');
    if (asked.asker !== asker) return [];
    const pictures = await takePendingPictures(asked.since);
    if (pictures.length > 0) forgetAsker();
    return pictures.map((picture) => ({ source: 'camera', ...picture }));
  } catch {
    return [];
  }
}

/**
 * Lets the resident pick files for one purpose, such as a message of one conversation. Android often
 * ends an app while its camera is open: `onFound` then gets the photo as soon as the resident is back
 * where it was asked for, in the same home.
 */
export function useFilePicker(purpose: string, onFound: (files: PickedFile[]) => void) {
  const residencyId = useResidencyId();
  const userId = useUserInfo()?.userId;
  const asker = JSON.stringify([userId, residencyId, purpose]);
  const find = useEffectEvent((files: PickedFile[]) => files.length > 0 && onFound(files));
  useEffect(() => void takeLostPictures(asker).then((files) => find(files)), [asker]);

  return async (source: FileSource, options: PickOptions) => {
    // What is chosen among the phone's files can be chosen again.
    if (source !== 'camera') return pickFiles(source, options);
    rememberAsker(asker);
    const result = await pickFiles(source, options);
    forgetAsker();
    return result;
  };
}
