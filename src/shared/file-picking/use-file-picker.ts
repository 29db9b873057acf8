import { useEffect, useEffectEvent } from 'react';
import { swallowErrors } from 'design-system';
import { takePendingPictures } from '@/shared/platform/pending-pictures';
import { useResidencyId, useUserInfo } from '@/shared/session/session-hooks';
import { DeviceStorer } from '@/shared/storage/device-storer';
import { pickFile, type FileSource, type PickedFile, type PickOptions } from './pick-file';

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
async function takeLostPicture(asker: string): Promise<PickedFile | undefined> {
  try {
    const asked = JSON.parse(DeviceStorer.getItem(ASKER_KEY) ?? '{}');
    if (asked.asker !== asker) return undefined;
    const [picture] = await takePendingPictures(asked.since);
    if (!picture) return undefined;
    forgetAsker();
    return { source: 'camera', ...picture };
  } catch {
    return undefined;
  }
}

/**
 * Lets the resident pick a file for one purpose, such as a message of one conversation. Android often
 * ends an app while its camera is open: `onFound` then gets the photo as soon as the resident is back
 * where it was asked for, in the same home.
 */
export function useFilePicker(purpose: string, onFound: (photo: PickedFile) => void) {
  const residencyId = useResidencyId();
  const userId = useUserInfo()?.userId;
  const asker = JSON.stringify([userId, residencyId, purpose]);
  const find = useEffectEvent((photo?: PickedFile) => photo && onFound(photo));
  useEffect(() => void takeLostPicture(asker).then((photo) => find(photo)), [asker]);

  return async (source: FileSource, options: PickOptions) => {
    // What is chosen among the phone's files can be chosen again.
    if (source !== 'camera') return pickFile(source, options);
    rememberAsker(asker);
    const result = await pickFile(source, options);
    forgetAsker();
    return result;
  };
}
