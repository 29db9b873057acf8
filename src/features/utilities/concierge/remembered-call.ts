import { ResidentStorer } from '@/shared/storage/resident-storer';

// The partner's page says that a call is booked before the partner's servers do. Until then the phone
// remembers it, so that nobody is led to book a second one.

/** By then the partner knows, or the call was given up. */
const LONGEST_MS = 24 * 60 * 60 * 1000;

const keyOf = (residencyId: string) => `kickflip-call/${residencyId}`;

export const rememberCall = (residencyId: string) =>
  ResidentStorer.setItem(keyOf(residencyId), String(Date.now()));

export const forgetCall = (residencyId: string) => ResidentStorer.removeItem(keyOf(residencyId));

export const isCallRemembered = (residencyId: string) =>
  Date.now() - Number(ResidentStorer.getItem(keyOf(residencyId)) ?? 0) < LONGEST_MS;
