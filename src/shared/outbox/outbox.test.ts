/*
 * Runs the outbox against a sandbox server whose answers can be refused, delayed or lost. A post
 * puts a parcel into outboxStore, and its kind says how to send it and how to find out later
 * whether it arrived. The tests then follow the parcel's status from "sending" to "arrived" or
 * "failed" and count the requests that really went out. Store and ResidentStorer outlive a single
 * test, so both have to be emptied in between.
 */
import { ResidentStorer } from '@/shared/storage/resident-storer';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { askServer } from '@/shared/api/ask-server';
import { graphql } from '@/shared/api/graphql';
import { onUnseenChange } from '@/shared/api/unseen-change';
import { testSandbox } from '../../../sandbox/testing/test-sandbox';
import { lookAfter, post } from './outbox';
import { outboxStore, remove, type Parcel } from './parcels';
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

/**
 * With a limit of 500 ms, lookUntilKnown pauses for min(3000, 500 / 5) = 100 ms between two looks,
 * so a test sees several of them before the time is over.
 */
const finishing: Sending<Status, { id: string }> = {
  name: 'onboarding-status',
  takesAtMostMs: 500,
  async send(status, { client, inTime }) {
    const input = { residencyId, status };
    const result = await client.mutation(statusMutation, { input }, inTime).toPromise();
    return readOutcome(result, result.data?.updateResidencyOnboardingStatus, 'Residency');
  },
  // Undefined means "not there yet" and becomes a refusal once the time is over; an error means
  // that nobody could tell, and the app asks on. The record starts as "Complete", so tests that
  // depend on this look send "InProgress", which can't be mistaken for the old value.
  async find(status, { client }) {
    const { residency } = await askServer(client, statusQuery, { residencyId });
    if (residency.__typename !== 'Residency') throw new Error('No residency');
    return residency.onboardingStatus === status ? residency : undefined;
  },
};

const sandbox = testSandbox();
// Clearing the storer also takes the parcels out of the store, so each test begins with an empty
// outbox.
beforeEach(() => ResidentStorer.clear());

const all = () => outboxStore().getState().parcels;
const now = (): Parcel | undefined => all()[0];
/**
 * Checks once by itself after subscribing, because the state may already be as wanted and no
 * further change would come.
 */
const until = (isSo: () => boolean | undefined) =>
  new Promise<void>((resolve) => {
    const check = () => {
      if (isSo()) resolve();
    };
    outboxStore().subscribe(check);
    check();
  });
/**
 * This also holds when there is no parcel at all, so await it only after a send that was accepted.
 */
const isSettled = () => until(() => now()?.status !== 'sending');

let lastId = 0;
async function open(sending: Sending<Status, { id: string }> = finishing) {
  const { client, requestsFor } = await signedInClient(sandbox);
  const api = { client, residencyId };
  return {
    api,
    // Each call without an id gets the next number, so that two presses differ in their ids and
    // only the shared scope can hold the second one back.
    send: (content: Status, id: string = `${(lastId += 1)}`) =>
      post(sending, { id, scope, content, sender: 'screen' }, api),
    count: async () => (await requestsFor('updateResidencyOnboardingStatus')).length,
  };
}
/**
 * Only the first mutation gets the scripted answer; a second try reaches the sandbox's normal
 * behaviour.
 */
const sent = { field: 'updateResidencyOnboardingStatus', times: 1 } as const;

/** As the next start of the app finds it. */
const startAnew = (kept = ResidentStorer.getItem('outbox') ?? '[]') =>
  outboxStore().setState({ parcels: JSON.parse(kept) });

it('sends once for two presses, and again only after a refusal', async () => {
  const { send, count } = await open();
  await sandbox.answer({ ...sent, answer: { problem: 'GenericProblem', message: 'Not yet.' } });
  expect([send('Complete'), send('Complete')]).toEqual([true, false]);
  await isSettled();
  expect(now()).toMatchObject({ status: 'failed' });
  expect(now()?.error?.message).toContain('Not yet.');
  expect(send('Complete', 'again')).toBe(true);
  await isSettled();
  expect(now()).toMatchObject({ id: 'again', status: 'arrived', answer: { id: residencyId } });
  expect(await count()).toBe(2);
});

it('asks on for what the server finishes long after the connection broke, and lets nothing else out', async () => {
  const { send, count } = await open();
  // The connection breaks first and the server finishes 250 ms later. That is within the 500 ms,
  // so one of the looks finds the new status and no second request is needed.
  await sandbox.answer({ ...sent, answer: { none: 'long before' }, delay: 250 });
  send('InProgress');
  await until(() => now()?.isInDoubt);
  expect(send('Complete')).toBe(false);
  await isSettled();
  expect(now()).toMatchObject({ status: 'arrived', isInDoubt: undefined });
  expect(await count()).toBe(1);
});

it('says that it failed once the server can’t take it any more', async () => {
  const { send, count } = await open();
  await sandbox.answer({ ...sent, answer: { none: 'before' } });
  const pressedAt = Date.now();
  send('InProgress');
  await isSettled();
  // A failed parcel without isOverAt is settled: it can't arrive any more. One that keeps the time
  // may still have arrived.
  expect(now()).toMatchObject({ status: 'failed', isOverAt: undefined });
  expect(Date.now() - pressedAt).toBeGreaterThanOrEqual(500);
  expect(send('InProgress', 'again')).toBe(true);
  await isSettled();
  expect(await count()).toBe(2);
});

it('has screens read again what may have changed', async () => {
  const { send } = await open({ ...finishing, isIdempotent: true });
  // Without `times`, no try ever gets its answer, so the parcel ends as failed although the record
  // may have changed. Listeners must hear of that once, not once per try.
  await sandbox.answer({ field: sent.field, answer: { none: 'after' } });
  const hear = jest.fn();
  const stopHearing = onUnseenChange(hear);
  send('InProgress');
  await isSettled();
  stopHearing();
  expect(now()).toMatchObject({ status: 'failed' });
  expect(hear).toHaveBeenCalledTimes(1);
});

/**
 * A minute is far longer than these tests wait, so a parcel that fails with this kind did so
 * because of the answer and not because its time ran out.
 */
const minute = { ...finishing, takesAtMostMs: 60_000 };
const atOnce = { ...finishing, takesAtMostMs: undefined };

it.each([
  ['the server only saves a record, and has failed', atOnce, { status: 500 }],
  ['the server only saves a record, and says why not', atOnce, { error: 'INTERNAL_SERVER_ERROR' }],
  ['the server only saves, and answers null', atOnce, { data: null }],
  ['the server couldn’t read the request', minute, { status: 400 }],
  ['the API takes no such values', minute, { error: 'BAD_USER_INPUT' }],
])('says so at once where nothing more can come: %s', async (_why, sending, answer) => {
  const { send } = await open(sending);
  await sandbox.answer({ ...sent, answer });
  send('InProgress');
  await isSettled();
  expect(now()).toMatchObject({ status: 'failed', isOverAt: undefined });
});

// The same answers are final for a kind without takesAtMostMs. Here they prove nothing, since the
// work may go on for up to a minute after them.
it.each([{ error: 'INTERNAL_SERVER_ERROR' }, { data: null }])(
  'goes on asking after %o while somebody may be at work',
  async (answer) => {
    const { send } = await open(minute);
    await sandbox.answer({ ...sent, answer });
    send('InProgress');
    await until(() => now()?.isInDoubt);
    expect(now()).toMatchObject({ status: 'sending' });
    expect(send('InProgress')).toBe(false);
  },
);

it('waits for an answer that is slow to come', async () => {
  const { send, count } = await open(atOnce);
  await sandbox.answer({ ...sent, delay: 500 });
  // Looking is made impossible, so "arrived" can only come from the slow answer itself.
  await sandbox.answer({ field: 'residency', answer: { none: 'before' } });
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
  send('InProgress');
  // The clock may move only once the request is under way. 19 seconds must not end the wait; in
  // the next test 21 seconds do.
  while ((await count()) === 0);
  jest.advanceTimersByTime(19_000);
  jest.useRealTimers();
  await isSettled();
  expect(now()).toMatchObject({ status: 'arrived' });
});

it('says as soon as an answer hasn’t come in time that it goes on asking', async () => {
  const { send, count } = await open({ ...atOnce, isIdempotent: true, find: undefined });
  for (const field of [sent.field, 'residency']) await sandbox.answer({ field, delay: 60_000 });
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
  send('InProgress');
  while ((await count()) === 0);
  jest.advanceTimersByTime(21_000);
  await until(() => now()?.isInDoubt);
  jest.useRealTimers();
  expect(now()).toMatchObject({ status: 'sending' });
  // Both answers are held back for a minute. Taking the parcel away ends its sending now, instead
  // of leaving it to run into the next test.
  ResidentStorer.clear();
});

it('doubts for as long as the server can’t be asked', async () => {
  const { send } = await open();
  await sandbox.answer({ ...sent, answer: { none: 'after' } });
  await sandbox.answer({ field: 'residency', answer: { none: 'before' } });
  send('InProgress');
  // After 700 ms the limit of 500 ms is over, yet each look has thrown. Without an answer from the
  // server the parcel may be called neither arrived nor failed.
  await new Promise((resolve) => setTimeout(resolve, 700));
  expect(now()).toMatchObject({ status: 'sending', isInDoubt: true });
});

describe('what is idempotent', () => {
  // Without `find` there is nothing to ask, so sending again is the only way to get an answer.
  const setting = { ...finishing, find: undefined, isIdempotent: true };
  const statusOnRecord = async () =>
    (await sandbox.patchState('Living in', {})).residencies[residencyId]?.onboardingStatus;

  it('is sent again after a lost answer, and what is newer comes after it', async () => {
    const { send, count } = await open(setting);
    await sandbox.answer({ ...sent, answer: { none: 'long before' }, delay: 300 });
    send('InProgress');
    await isSettled();
    expect(now()).toMatchObject({ status: 'arrived' });
    expect(await count()).toBe(2);
    // The first try reaches the record only now.
    send('Complete');
    await isSettled();
    expect(now()).toMatchObject({ status: 'arrived', content: 'Complete' });
    // Had "Complete" gone out at once, the late first try would have overwritten it with
    // "InProgress".
    expect(await statusOnRecord()).toBe('Complete');
  });

  it('is sent again when there is a network, but only the newest, and only on the same day', async () => {
    const { api, send, count } = await open(setting);
    await sandbox.answer({ field: sent.field, answer: { none: 'before' } });
    for (const status of ['InProgress', 'Complete'] as const) {
      expect(send(status)).toBe(true);
      await isSettled();
    }
    const mayHaveArrived = { status: 'failed', content: 'Complete', isOverAt: expect.any(Number) };
    expect(all()).toMatchObject([mayHaveArrived]);

    // Ends the scripted failures and starts the count of requests at zero again.
    await sandbox.reset();
    const kept = now()!;
    // 86,400,000 ms are 24 hours: a parcel whose time ended a day earlier is left as it is, and
    // nothing is sent.
    outboxStore().setState({ parcels: [{ ...kept, isOverAt: kept.isOverAt! - 86_400_000 }] });
    await lookAfter(setting, scope, api);
    expect(now()).toMatchObject(mayHaveArrived);
    expect(await count()).toBe(0);

    outboxStore().setState({ parcels: [kept] });
    await lookAfter(setting, scope, api);
    expect(now()).toMatchObject({ status: 'arrived' });
    expect(await count()).toBe(1);
  });
});

it('counts the time also through the app’s end, and finds then what has arrived', async () => {
  const { api, send, count } = await open();
  await sandbox.answer({ ...sent, answer: { none: 'long before' }, delay: 300 });
  send('InProgress');
  await until(() => now()?.isInDoubt);
  const kept = ResidentStorer.getItem('outbox')!;
  ResidentStorer.clear();
  startAnew(kept);
  // The parcel read back from storage still blocks its scope, just as before the restart.
  expect(send('Complete')).toBe(false);
  await lookAfter(finishing, scope, api);
  expect(now()).toMatchObject({ status: 'arrived' });
  expect(ResidentStorer.getItem('outbox')).toBeUndefined();
  expect(await count()).toBe(1);

  // What had not gone out by then never will.
  startAnew(JSON.stringify([{ ...now(), status: 'sending', isOverAt: undefined }]));
  await lookAfter(finishing, scope, api);
  expect(now()).toMatchObject({ status: 'failed' });
});

it('lets a new one wait for the end of the last where its kind allows that', async () => {
  const { send, count } = await open({ ...finishing, canWait: true });
  await sandbox.answer({ ...sent, answer: { none: 'long before' }, delay: 200 });
  // The second press is accepted at once, but goes out only after the first has been settled, so
  // the order of the presses is also the order on the server.
  expect([send('InProgress'), send('Complete')]).toEqual([true, true]);
  await until(() => all().every(({ status }) => status === 'arrived'));
  expect(await count()).toBe(2);
  expect(all().map(({ content }) => content)).toEqual(['InProgress', 'Complete']);
});

type Payment = { status: Status; card: string };
type Note = { status: Status; before: string | null };
const paying: Sending<Payment, { id: string }, Note> = {
  name: 'onboarding-status',
  takesAtMostMs: 500,
  isAlwaysShown: true,
  isSecret: true,
  // The note is what gets stored and what `find` receives later, so it carries the status to look
  // for but not the card.
  note: async ({ status }, { client }) => {
    const { residency } = await askServer(client, statusQuery, { residencyId });
    if (residency.__typename !== 'Residency') throw new Error('No residency');
    return { status, before: residency.onboardingStatus };
  },
  send: ({ status }, api) => finishing.send(status, api),
  find: ({ status }, api) => finishing.find!(status, api),
};

it('keeps only a note of a payment, until somebody has shown what came of it', async () => {
  const { api, count } = await open(); // The status is "Complete".
  const pay = (id: string) =>
    post(paying, { id, scope, content: { status: 'InProgress', card: '4242' }, sender: '' }, api);
  const kept = () => ResidentStorer.getItem('outbox') ?? '';

  // This breaks the query that the note needs. Without a note a lost payment couldn't be looked
  // for, so it fails before anything is sent.
  await sandbox.answer({ field: 'residency', answer: { none: 'before' }, times: 1 });
  pay('without a note');
  await isSettled();
  expect(now()).toMatchObject({ status: 'failed', isOverAt: undefined });
  expect(await count()).toBe(0);

  await sandbox.answer({ ...sent, answer: { none: 'after' } });
  pay('lost');
  await isSettled();
  expect(kept()).not.toContain('4242');
  startAnew();
  expect(now()).toMatchObject({ status: 'arrived', answer: { id: residencyId } });
  // Even an arrived payment blocks the next one until it is removed, or a resident who hasn't seen
  // the result could pay twice.
  expect(pay('once more')).toBe(false);
  remove('lost');
  expect(kept()).toBe('');
});

it('sends and keeps nothing any more once the resident has signed out', async () => {
  const { api, send, count } = await open();
  // Holds up the note for 50 ms, so the sign-out falls between the press and the sending.
  await sandbox.answer({ field: 'residency', delay: 50, times: 1 });
  const content = { status: 'InProgress', card: '4242' } as const;
  post(paying, { id: 'late', scope, content, sender: '' }, api);
  ResidentStorer.clear();
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(await count()).toBe(0);

  await sandbox.answer({ ...sent, answer: { problem: 'GenericProblem' }, delay: 50 });
  send('InProgress');
  ResidentStorer.clear();
  // The refusal comes after 50 ms, when the parcel is gone. It must not bring the parcel back into
  // the store or the storage.
  await new Promise((resolve) => setTimeout(resolve, 150));
  expect(now()).toBeUndefined();
  expect(ResidentStorer.getItem('outbox')).toBeUndefined();
});
