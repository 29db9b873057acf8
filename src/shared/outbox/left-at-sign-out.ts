import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { DeviceStorer } from '@/shared/storage/device-storer';

const KEY = 'outbox-left-at-sign-out';

/** The times in ms until which the server may still take something, by the digests of scopes. */
type Left = Record<string, number>;

/** Says for whoever knows the resident and the home that something of theirs is under way, and nothing to others. */
export const sealOf = (scope: string) => bytesToHex(sha256(utf8ToBytes(scope)));

function readLeft(): Left {
  try {
    const left: Left = JSON.parse(DeviceStorer.getItem(KEY) ?? '{}');
    return Object.fromEntries(Object.entries(left).filter(([, until]) => until > Date.now()));
  } catch {
    return {};
  }
}

function writeLeft(left: Left) {
  try {
    if (Object.keys(left).length > 0) DeviceStorer.setItem(KEY, JSON.stringify(left));
    else DeviceStorer.removeItem(KEY);
  } catch {
    // The storer has reported it. A sign-out goes on without.
  }
}

/**
 * A sign-out deletes what the resident has sent. This alone stays of what is still under way, or they could
 * sign in again and buy the same a second time.
 */
export const leaveAtSignOut = (underWay: { scope: string; isOverAt: number }[]) =>
  writeLeft({
    ...readLeft(),
    ...Object.fromEntries(underWay.map(({ scope, isOverAt }) => [sealOf(scope), isOverAt])),
  });

/** Gives until when something may still arrive that was sent before the last sign-out, and forgets it. */
export function takeLeft(scope: string): number | undefined {
  if (DeviceStorer.getItem(KEY) === null) return undefined;
  const { [sealOf(scope)]: until, ...others } = readLeft();
  writeLeft(others);
  return until;
}
