import { writeDate } from '@/shared/localization/write-date';
import { DeviceStorer } from '@/shared/storage/device-storer';

const keyOf = (residencyId: string) => `${residencyId}-renewalNotificationDismissed`;
const SIGNED = 'signed';
const today = () => writeDate(new Date());

/**
 * Whether the notice of this home's offers has to stay away: the resident has closed it today, or has signed
 * one. Where that can't be told, it does.
 */
export function isDismissed(residencyId: string): boolean {
  try {
    return [SIGNED, today()].includes(DeviceStorer.getItem(keyOf(residencyId)) ?? '');
  } catch {
    return true;
  }
}

export const noteDismissal = (residencyId: string) =>
  DeviceStorer.setItem(keyOf(residencyId), today());

/** The offers may stay until the manager has signed too: until then the notice doesn't come back. */
export const noteSignature = (residencyId: string) =>
  DeviceStorer.setItem(keyOf(residencyId), SIGNED);

/** Once no offer is left, the next ones are new. */
export const forgetDismissal = (residencyId: string) => DeviceStorer.removeItem(keyOf(residencyId));
