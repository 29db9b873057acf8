import { writeDate } from '@/shared/localization/write-date';
import { DeviceStorer } from '@/shared/storage/device-storer';

type Offers = readonly { id: string }[];

// The entry: what the resident did, and the offers that it was about. "2027-07-01 offer-1 offer-2" were closed
// on that day, "signed offer-1 offer-2" is done.
const keyOf = (residencyId: string) => `${residencyId}-renewalNotificationDismissed`;
const SIGNED = 'signed';
const today = () => writeDate(new Date());

/**
 * Whether the notice of this home's offers has to stay away: the resident has closed it today, or has signed
 * one of them. Where that can't be told, it does.
 */
export function isDismissed(residencyId: string, offers: Offers): boolean {
  try {
    const [what, ...known] = (DeviceStorer.getItem(keyOf(residencyId)) ?? '').split(' ');
    // Until the manager has signed too, the server may still name them. Those of the next year are others.
    return what === today() || (what === SIGNED && offers.every(({ id }) => known.includes(id)));
  } catch {
    return true;
  }
}

export const noteDismissal = (residencyId: string, offers: Offers) =>
  DeviceStorer.setItem(keyOf(residencyId), [today(), ...offers.map(({ id }) => id)].join(' '));

/** Who signs one has closed the notice before; only a link from elsewhere is about offers that nobody here has seen. */
export function noteSignature(residencyId: string) {
  const [, ...known] = (DeviceStorer.getItem(keyOf(residencyId)) ?? '').split(' ');
  const what = known.length > 0 ? SIGNED : today();
  DeviceStorer.setItem(keyOf(residencyId), [what, ...known].join(' '));
}
