import { DeviceStorer } from '@/shared/storage/device-storer';

/** Whose pages began without what a former resident's have kept. There is none until somebody signs out. */
const EMPTIED_KEY = 'origins-emptied-since-sign-out';

const emptied = (): string[] | null => JSON.parse(DeviceStorer.getItem(EMPTIED_KEY) ?? 'null');

/**
 * What web pages keep in storage of their own, only a page of the same origin can delete. So each origin's
 * first page after a sign-out begins with that.
 */
export const leaveStorage = () => DeviceStorer.setItem(EMPTIED_KEY, '[]');

export const isStorageLeft = (origin: string | undefined): origin is string =>
  origin !== undefined && emptied()?.includes(origin) === false;

export const noteEmptied = (origin: string) =>
  DeviceStorer.setItem(EMPTIED_KEY, JSON.stringify([...(emptied() ?? []), origin]));
