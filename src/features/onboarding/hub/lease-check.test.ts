import { signedInClient } from '@/shared/session/testing/signed-in-client';
import type { PreparedAnswer } from '../../../../sandbox/answers';
import { testSandbox } from '../../../../sandbox/testing/test-sandbox';
import { checkAndPollLeaseDocument, type LeaseDocumentCheckResult } from './lease-check';

const residencyId = 'residency-moving-in';
const id = 'lease-1';

const sandbox = testSandbox();

const offer = (status: string) =>
  sandbox.patchState('Moving in', {
    moveIns: {
      [residencyId]: {
        leaseDocuments: { [id]: { id, documentUrl: '/lease', status, signedByCurrentUser: false } },
      },
    },
  });

async function check(limitMs = 3000, intervalMs = 60) {
  const { client, requestsFor } = await signedInClient(sandbox, 'Moving in');
  const result = await checkAndPollLeaseDocument(client, residencyId, intervalMs, limitMs);
  return { result, polls: (await requestsFor('onboardingFlowSteps')).length };
}

const existing: PreparedAnswer = {
  field: 'leaseDocumentExists',
  answer: { data: { exists: true } },
};

it('ends at once when there is no lease, with the tasks as they are now', async () => {
  const noLease = { success: false, reason: 'no_document' };
  expect(await check(3000, 1000)).toEqual({ result: noLease, polls: 1 });
  // Either question may get lost: nothing has gone wrong yet.
  for (const field of ['leaseDocumentExists', 'onboardingFlowSteps']) {
    await sandbox.answer({ field, answer: { none: 'before' }, times: 1 });
  }
  expect((await check()).result).toEqual(noLease);
});

it.each<PreparedAnswer['answer']>([{ none: 'before' }, { problem: 'GenericProblem' }])(
  'finds the lease after questions that bring nothing: %j',
  async (answer) => {
    await offer('WaitingForSigners');
    await sandbox.answer({ field: 'leaseDocumentExists', answer });
    await sandbox.answer({ field: 'onboardingFlowSteps', answer, times: 2 });
    expect((await check()).result).toMatchObject({ success: true, leaseDocumentId: id });
  },
);

it('waits for a lease that is still being written', async () => {
  await sandbox.answer(existing);
  setTimeout(() => void offer('WaitingForSigners'), 200);
  const { result, polls } = await check();
  expect(result).toMatchObject({ success: true, leaseDocumentId: id });
  expect(polls).toBeGreaterThan(1);
});

it('gives up after its time', async () => {
  await sandbox.answer(existing);
  await sandbox.answer({ field: 'onboardingFlowSteps', delay: 2000 });
  expect((await check(200)).result).toEqual({ success: false, reason: 'timeout' });
});

it.each<[string, PreparedAnswer['answer'], Partial<LeaseDocumentCheckResult>]>([
  ['a lease that can’t be signed', undefined, { reason: 'wrong_status', status: 'Finalized' }],
  [
    'tasks that stay unknown',
    { problem: 'GenericProblem', message: 'Not now' },
    { reason: 'error', error: 'Not now' },
  ],
])('says why it ends: %s', async (_why, answer, result) => {
  await offer('Finalized');
  if (answer) await sandbox.answer({ field: 'onboardingFlowSteps', answer });
  expect((await check(500)).result).toMatchObject({ success: false, ...result });
});
