import { ResidentStorer } from '@/shared/storage/resident-storer';
import { hasOwner } from './clear-phone';

const KEY = 'waiting-link';

/**
 * When a session ends before its resident has seen what they opened, that waits until they are back. Whoever
 * logs out gives it up, as all that the phone keeps for them.
 */
export function keepLink(route: string | null) {
  if (route !== null && hasOwner()) ResidentStorer.setItem(KEY, route);
  else ResidentStorer.removeItem(KEY);
}

export const waitingLink = (): string | null => ResidentStorer.getItem(KEY) ?? null;
