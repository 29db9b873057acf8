import { useEffect, useRef } from 'react';
import { swallowErrors } from 'design-system';
import { takePendingPictures } from '@/shared/platform/pending-pictures';
import { useResidencyId, useUserInfo } from '@/shared/session/session-hooks';
import { DeviceStorer } from '@/shared/storage/device-storer';
import {
  fromPicture,
  pickFiles,
  type FileSource,
  type PickedFile,
  type PickOptions,
} from './pick-files';

const ASKER_KEY = 'picture-asked-for';

// When the store fails, which it logs itself, the photo can be taken all the same.
const rememberAsker = swallowErrors((asker: string) => DeviceStorer.setItem(ASKER_KEY, asker));
const forgetAsker = swallowErrors(() => DeviceStorer.removeItem(ASKER_KEY));

/**
 * When the app was ended while the camera was open, the phone keeps the picture. It belongs to whoever has
 * asked last.
 */
async function takeLostPictures(asker: string): Promise<PickedFile[]> {
  try {
    if (DeviceStorer.getItem(ASKER_KEY) !== asker) return [];
    const pictures = await takePendingPictures();
    if (pictures.length > 0) forgetAsker();
    return pictures.map((picture) => fromPicture('camera', picture));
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
  const latestOnFound = useRef(onFound);
  useEffect(() => {
    latestOnFound.current = onFound;
  });
  useEffect(() => {
    void takeLostPictures(asker).then((files) => {
      if (files.length > 0) latestOnFound.current(files);
    });
  }, [asker]);

  return async (source: FileSource, options: PickOptions) => {
    // Only for pictures: while documents are picked, the phone doesn't end the app.
    if (source === 'documents') return pickFiles(source, options);
    rememberAsker(asker);
    const result = await pickFiles(source, options);
    forgetAsker();
    return result;
  };
}
