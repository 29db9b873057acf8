import { leaseStatus } from './lease-status';

test.each([
  [undefined, true, 'ManuallyCompleted'],
  [undefined, false, undefined],
  ['Finalized', false, 'Finalized'],
  ['WaitingForOwnerSigners', false, 'WaitingForSigners'],
  ['ReadyForCountersigning', false, 'WaitingForSigners'],
  ['WaitingForSigners', false, undefined],
  ['WaitingForSigners signed', false, 'WaitingForSigners'],
  ['Draft signed', false, undefined],
  ['Draft', true, 'WaitingForSigners'],
])('A lease that is %s, with its task done: %s, says %s', (lease, isDone, says) => {
  const [status = '', signed] = lease?.split(' ') ?? [];
  const document = lease ? { status, signedByCurrentUser: Boolean(signed) } : undefined;
  expect(leaseStatus(document, isDone)).toBe(says);
});
