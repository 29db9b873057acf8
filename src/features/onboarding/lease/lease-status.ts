import type { LeaseDocument } from '../move-in-tasks';

type Lease = Pick<LeaseDocument, 'status' | 'signedByCurrentUser'>;

/** What the lease's card says of it, by the text's key. Nothing while the resident has to sign. */
export function leaseStatus(lease: Lease | undefined, isDone: boolean) {
  if (!lease) return isDone ? 'ManuallyCompleted' : undefined;
  if (lease.status === 'Finalized') return 'Finalized';
  const isWithOthers =
    isDone ||
    ['WaitingForOwnerSigners', 'ReadyForCountersigning'].includes(lease.status) ||
    (lease.status === 'WaitingForSigners' && lease.signedByCurrentUser);
  return isWithOthers ? 'WaitingForSigners' : undefined;
}
