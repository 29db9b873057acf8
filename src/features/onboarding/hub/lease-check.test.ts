/*
 * Runs checkAndPollLeaseDocument with a signed-in client against a sandbox whose state and answers
 * each test prepares first. `offer` puts a lease into the state, and `check` returns the result
 * together with the number of task requests, which are the polls.
 */
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import type { PreparedAnswer } from '../../../../sandbox/answers';
import { testSandbox } from '../../../../sandbox/testing/test-sandbox';
import { checkAndPollLeaseDocument } from './lease-check';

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

/**
 * The short default interval lets several polls fit into the limit: 3000 / 60 gives up to 50.
 */
async function check(limitMs = 3000, intervalMs = 60) {
  const { client, requestsFor } = await signedInClient(sandbox, 'Moving in');
  const result = await checkAndPollLeaseDocument(client, residencyId, intervalMs, limitMs);
  return { result, polls: (await requestsFor('onboardingFlowSteps')).length };
}

const existing: PreparedAnswer = {
  field: 'leaseDocumentExists',
  answer: { data: { exists: true } },
};

// With 1000 ms between polls, the answer that no lease exists ends the check before the first
// poll, hence 0.
it('ends at once when there is no lease', async () => {
  expect(await check(3000, 1000)).toEqual({
    result: { success: false, reason: 'no_document' },
    polls: 0,
  });
});

it('waits for a lease that is still being written', async () => {
  await sandbox.answer(existing);
  const checking = check(15_000);
  const polls = () => sandbox.requestsFor('onboardingFlowSteps');
  // Holds the lease back until a poll has been answered without one, so success has to come from a
  // later poll.
  while (!(await polls()).some(({ answered }) => answered));
  await offer('WaitingForSigners');
  expect((await checking).result).toMatchObject({ success: true, leaseDocumentId: id });
});

it('gives up after its time', async () => {
  await sandbox.answer(existing);
  // Answers take 2000 ms and the limit is 200 ms, so the timer ends the check first.
  await sandbox.answer({ field: 'onboardingFlowSteps', delay: 2000 });
  expect((await check(200)).result).toEqual({ success: false, reason: 'timeout' });
});

it('says why it ends', async () => {
  await offer('Finalized');
  const wrong = { success: false, reason: 'wrong_status', status: 'Finalized' };
  expect((await check()).result).toEqual(wrong);
  for (const field of ['onboardingFlowSteps', 'leaseDocumentExists']) {
    await sandbox.answer({ field, answer: { problem: 'GenericProblem', message: 'Not now' } });
    expect((await check()).result).toEqual({ success: false, reason: 'error', error: 'Not now' });
  }
});
