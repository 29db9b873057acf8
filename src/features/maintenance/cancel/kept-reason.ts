import { swallowErrors } from 'design-system';
import { ResidentStorer } from '@/shared/storage/resident-storer';

/**
 * Why a resident wants to cancel a request. It waits on the phone until that is done: when nobody knows
 * whether a cancellation has arrived, the form itself sends them to look at the request first.
 */
const keyOf = (requestId: string) => `cancel-reason/${requestId}`;

export function readReason(requestId: string): string {
  try {
    return ResidentStorer.getItem(keyOf(requestId)) ?? '';
  } catch {
    return '';
  }
}

/** No failure of the store is worth more than a reason. */
export const keepReason = swallowErrors((requestId: string, reason: string) => {
  if (reason) ResidentStorer.setItem(keyOf(requestId), reason);
  else ResidentStorer.removeItem(keyOf(requestId));
});
