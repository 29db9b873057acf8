import { DeviceStorer } from '@/shared/storage/device-storer';

type Offers = readonly { id: string }[];

/** What the resident has done last, and the offers that were there then, as in "closed offer-1 offer-2". */
type Deed = 'closed' | 'signing' | 'signed';

const keyOf = (residencyId: string) => `${residencyId}-renewalNotificationDismissed`;
const readEntry = (residencyId: string) =>
  (DeviceStorer.getItem(keyOf(residencyId)) ?? '').split(' ');
const writeEntry = (residencyId: string, deed: Deed, ids: string[]) =>
  DeviceStorer.setItem(keyOf(residencyId), [deed, ...ids].join(' '));

/** The notice comes by itself once for the same offers; the home page has them for as long as they are open. */
export const isDismissed = (residencyId: string, offers: Offers) => {
  const known = readEntry(residencyId);
  return offers.every(({ id }) => known.includes(id));
};

/** Until the manager has signed too, the server may still name them. Those of the next year are others. */
export const isSigned = (residencyId: string, offers: Offers) =>
  readEntry(residencyId)[0] === 'signed' && isDismissed(residencyId, offers);

export const noteDismissal = (residencyId: string, offers: Offers) =>
  writeEntry(
    residencyId,
    'closed',
    offers.map(({ id }) => id),
  );

/** The page on which one is signed opens. Who gets there has closed the notice before. */
export const noteSigning = (residencyId: string) =>
  writeEntry(residencyId, 'signing', readEntry(residencyId).slice(1));

/** Gives false when no such page was open for this home: any link can say that something was signed. */
export function noteSignature(residencyId: string): boolean {
  const [deed, ...ids] = readEntry(residencyId);
  if (deed !== 'signing') return false;
  writeEntry(residencyId, 'signed', ids);
  return true;
}
