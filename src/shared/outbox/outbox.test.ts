import { ResidentStorer } from '@/shared/storage/resident-storer';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { askServer } from '@/shared/api/ask-server';
import { graphql } from '@/shared/api/graphql';
import { startTestSandbox, type TestSandbox } from '../../../sandbox/testing/sandbox-client';
import { carry, lookAfter, outboxStore, post, remove, type Parcel } from './outbox';
import { readOutcome, type Sending } from './sending';

const statusMutation = graphql(`
  mutation OutboxTestStatus($input: UpdateResidencyOnboardingStatusInput!) {
    updateResidencyOnboardingStatus(input: $input) {
      __typename
      ... on Residency {
        id
      }
      ... on Problem {
        message
      }
    }
  }
`);
const statusQuery = graphql(`
  query OutboxTestResidency($residencyId: ID!) {
    residency(residencyId: $residencyId) {
      __typename
      ... on Residency {
        id
        onboardingStatus
      }
    }
  }
`);

type Status = 'Complete' | 'InProgress';
const residencyId = 'residency-living-in';
const scope = `resident/${residencyId}/status/`;

const finishing: Sending<Status, { id: string }> = {
  name: 'status',
  isKept: true,
  async send(status, { client }) {
    const input = { residencyId, status };
    const result = await client.mutation(statusMutation, { input }).toPromise();
    return readOutcome(result, result.data?.updateResidencyOnboardingStatus, 'Residency');
  },
  async find(status, { client }) {
    const { residency } = await askServer(client, statusQuery, { residencyId });
    if (residency.__typename !== 'Residency') throw new Error('No residency');
    return residency.onboardingStatus === status ? residency : undefined;
  },
};

let sandbox: TestSandbox;
beforeAll(async () => {
  sandbox = await startTestSandbox();
});
afterAll(() => sandbox.stop());
beforeEach(async () => {
  await sandbox.reset();
  ResidentStorer.clear();
});

const now = (): Parcel | undefined => outboxStore().getState().parcels[0];
const isSettled = () =>
  new Promise<void>((resolve) => {
    const check = () => {
      if (now()?.status !== 'sending') resolve();
    };
    outboxStore().subscribe(check);
    check();
  });

async function open() {
  const { client, requestsFor } = await signedInClient(sandbox);
  const api = { client, residencyId };
  return {
    api,
    send: (content: Status, id: string = content) =>
      post(finishing, { id, scope, content, sender: 'screen' }, api),
    count: async () => (await requestsFor('updateResidencyOnboardingStatus')).length,
  };
}
const lost = { field: 'updateResidencyOnboardingStatus', times: 1 } as const;

it('sends once for two presses, and again only after a refusal', async () => {
  const { send, count } = await open();
  await sandbox.answer({ ...lost, answer: { problem: 'GenericProblem', message: 'Not yet.' } });
  expect([send('Complete'), send('Complete', 'again')]).toEqual([true, false]);
  await isSettled();
  expect(now()).toMatchObject({ id: 'Complete', status: 'failed', doubt: undefined });
  expect(now()?.error?.message).toContain('Not yet.');
  expect(send('Complete', 'again')).toBe(true);
  await isSettled();
  expect(now()).toMatchObject({ id: 'again', status: 'arrived', answer: { id: residencyId } });
  expect(await count()).toBe(2);
});

it('finds what has arrived although its answer was lost', async () => {
  const { send, count } = await open();
  await sandbox.answer({ ...lost, answer: { none: 'after' } });
  send('Complete');
  await isSettled();
  expect(now()).toMatchObject({ status: 'arrived' });
  expect(await count()).toBe(1);
});

it('says that it failed while the server can’t be asked, and looks before it sends again', async () => {
  const { api, send, count } = await open();
  await sandbox.answer({ ...lost, answer: { none: 'after' } });
  await sandbox.answer({ field: 'residency', answer: { none: 'before' }, times: 2 });
  send('Complete');
  await isSettled();
  expect(now()).toMatchObject({ status: 'failed', doubt: 'Complete' });

  // Also when something else is wished for by then.
  send('InProgress');
  await isSettled();
  expect(now()).toMatchObject({ status: 'failed', content: 'InProgress', doubt: 'Complete' });
  await carry(finishing, { id: 'InProgress', sender: 'screen' }, api);
  expect(now()).toMatchObject({ status: 'arrived' });
  expect(await count()).toBe(1);
});

it('looks once more before the next try: what was not there may have arrived since', async () => {
  const { api, send, count } = await open();
  await sandbox.answer({ ...lost, answer: { none: 'before' } });
  send('InProgress');
  await isSettled();
  expect(now()).toMatchObject({ status: 'failed', doubt: 'InProgress' });
  await sandbox.patchState('Living in', {
    residencies: { [residencyId]: { onboardingStatus: 'InProgress' } },
  });
  await carry(finishing, { id: 'InProgress', sender: 'another screen' }, api);
  expect(now()).toMatchObject({ status: 'arrived', sender: 'another screen' });
  expect(await count()).toBe(1);
});

it('sends what corrects the last one also when that has arrived after all', async () => {
  const { api, send, count } = await open();
  await sandbox.answer({ ...lost, answer: { none: 'after' } });
  await sandbox.answer({ field: 'residency', answer: { none: 'before' }, times: 1 });
  send('InProgress');
  await isSettled();
  const corrected = { id: 'corrected', scope, content: 'Complete', sender: 'screen' } as const;
  post({ ...finishing, isCorrection: true }, corrected, api);
  await isSettled();
  expect(now()).toMatchObject({ status: 'arrived', content: 'Complete' });
  expect(await count()).toBe(2);
});

it('is kept until the server is known to have it, also when the app ends, but not after "Logout"', async () => {
  const { api, send } = await open();
  await sandbox.answer({ ...lost, delay: 50 });
  send('Complete');
  await new Promise((resolve) => setTimeout(resolve, 10));
  const kept = ResidentStorer.getItem('outbox')!;
  expect(JSON.parse(kept)).toMatchObject([{ content: 'Complete', status: 'sending' }]);
  await isSettled();
  expect(ResidentStorer.getItem('outbox')).toBeUndefined();

  // As the next start finds it.
  outboxStore().setState({ parcels: JSON.parse(kept) });
  await lookAfter(finishing, scope, api);
  expect(now()).toMatchObject({ status: 'arrived' });

  await sandbox.answer({ ...lost, answer: { problem: 'GenericProblem' }, delay: 50 });
  send('InProgress');
  ResidentStorer.clear();
  await new Promise((resolve) => setTimeout(resolve, 150));
  expect(now()).toBeUndefined();
  expect(ResidentStorer.getItem('outbox')).toBeUndefined();
});

type Payment = { status: Status; card: string };
const paying: Sending<Payment, { id: string }, { status: Status; before: string | null }> = {
  name: 'payment',
  isKept: true,
  note: async ({ status }, { client }, earlier) => {
    const { residency } = await askServer(client, statusQuery, { residencyId });
    if (residency.__typename !== 'Residency') throw new Error('No residency');
    return { status, before: earlier?.before ?? residency.onboardingStatus };
  },
  send: ({ status }, api) => finishing.send(status, api),
  find: ({ status }, api) => finishing.find!(status, api),
};

it('keeps only a note of a payment, until somebody has shown what came of it', async () => {
  const { api, count } = await open(); // The status is "Complete".
  const pay = (id: string) =>
    post(paying, { id, scope, content: { status: 'InProgress', card: '4242' }, sender: '' }, api);
  const kept = () => ResidentStorer.getItem('outbox') ?? '';

  await sandbox.answer({ field: 'residency', answer: { none: 'before' }, times: 1 });
  pay('without a note');
  expect(kept()).toContain('sending');
  await isSettled();
  expect(now()).toMatchObject({ status: 'failed', doubt: undefined });
  expect(await count()).toBe(0);

  await sandbox.answer({ ...lost, answer: { none: 'before' } });
  pay('lost');
  await isSettled();
  const doubt = { status: 'InProgress', before: 'Complete' };
  expect(now()).toMatchObject({ status: 'failed', doubt });
  expect(kept()).not.toContain('4242');

  // As the next start finds it. What was on its way has come through by then.
  outboxStore().setState({ parcels: JSON.parse(kept()) });
  await finishing.send('InProgress', api);
  await lookAfter(paying, scope, api);
  expect(now()).toMatchObject({ status: 'arrived' });
  expect(JSON.parse(kept())).toMatchObject([{ answer: { id: residencyId } }]);
  expect(pay('once more')).toBe(false);
  remove('lost');
  expect(kept()).toBe('');
});

it('sends nothing any more once the resident has signed out', async () => {
  const { api, count } = await open();
  await sandbox.answer({ field: 'residency', delay: 50, times: 1 });
  const content = { status: 'InProgress', card: '4242' } as const;
  post(paying, { id: 'late', scope, content, sender: '' }, api);
  ResidentStorer.clear();
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(await count()).toBe(0);
});
