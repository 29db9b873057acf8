import { DeviceStorer } from '@/shared/storage/device-storer';

type Offers = readonly { id: string }[];

// The entry: "closed offer-1 offer-2", or "signed offer-1 offer-2" once the resident has signed one of them.
const keyOf = (residencyId: string) => `${residencyId}-renewalNotificationDismissed`;
const SIGNED = 'signed';

const readEntry = (residencyId: string) =>
  (DeviceStorer.getItem(keyOf(residencyId)) ?? '').split(' ');

/** The notice comes by itself once for the same offers; the home page has them for as long as they are open. */
export const isDismissed = (residencyId: string, offers: Offers) => {
  const known = readEntry(residencyId);
  return offers.every(({ id }) => known.includes(id));
};

/** Until the manager has signed too, the server may still name them. Those of the next year are others. */
export const isSigned = (residencyId: string, offers: Offers) =>
  readEntry(residencyId)[0] === SIGNED && isDismissed(residencyId, offers);

export const noteDismissal = (residencyId: string, offers: Offers) =>
  DeviceStorer.setItem(keyOf(residencyId), ['closed', ...offers.map(({ id }) => id)].join(' '));

/** Who signs one has closed the notice before. */
export function noteSignature(residencyId: string) {
  const [, ...known] = readEntry(residencyId);
  DeviceStorer.setItem(keyOf(residencyId), [SIGNED, ...known].join(' '));
}
