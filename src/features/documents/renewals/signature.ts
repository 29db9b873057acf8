import { DeviceStorer } from '@/shared/storage/device-storer';

type Offers = readonly { id: string }[];

/** What became of the page to sign, and the offers that were there then, as in "opened offer-1 offer-2". */
const keyOf = (residencyId: string) => `${residencyId}-renewalSigning`;
const readEntry = (residencyId: string) =>
  (DeviceStorer.getItem(keyOf(residencyId)) ?? '').split(' ');

/** Until the manager has signed too, the server may still name them. Those of the next year are others. */
export function isSigned(residencyId: string, offers: Offers) {
  const [deed, ...ids] = readEntry(residencyId);
  return deed === 'signed' && offers.every(({ id }) => ids.includes(id));
}

export const noteSigning = (residencyId: string, offers: Offers) =>
  DeviceStorer.setItem(keyOf(residencyId), ['opened', ...offers.map(({ id }) => id)].join(' '));

/** Gives false when no such page was open for this home: any link can say that something was signed. */
export function noteSignature(residencyId: string): boolean {
  const [deed, ...ids] = readEntry(residencyId);
  if (deed !== 'opened') return false;
  DeviceStorer.setItem(keyOf(residencyId), ['signed', ...ids].join(' '));
  return true;
}
