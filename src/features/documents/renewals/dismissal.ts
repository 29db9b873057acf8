import { DeviceStorer } from '@/shared/storage/device-storer';

const dismissalKey = (residencyId: string) => `${residencyId}-renewalNotificationDismissed`;

/** The notice comes by itself once. The home page has the offers for as long as they are open. */
export const isDismissed = (residencyId: string) =>
  Boolean(DeviceStorer.getItem(dismissalKey(residencyId)));

export const noteDismissal = (residencyId: string) =>
  DeviceStorer.setItem(dismissalKey(residencyId), 'true');
