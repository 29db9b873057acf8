/*
 * Tests how useKickflipMove combines the partner's answer with the call noted on the phone. `open`
 * plays one visit: it mounts the hook, waits until it is initialized, and returns the last result
 * with the number of requests made. Between visits a test changes what the sandbox answers, while
 * the phone's storage is kept until the next test.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { ResidentStorer } from '@/shared/storage/resident-storer';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { withClient } from '@/shared/session/testing/with-client';
import { testSandbox } from '../../../../sandbox/testing/test-sandbox';
import { rememberCall } from './remembered-call';
import { useKickflipMove } from './use-kickflip-move';

const residencyId = 'residency-every-kind-next';
// Jest lifts this call above the constants, so the factory repeats the id instead of reading
// residencyId.
jest.mock('@/shared/session/session-hooks', () => ({
  useResidencyId: () => 'residency-every-kind-next',
}));

const sandbox = testSandbox();
beforeEach(() => ResidentStorer.clear());

const open = async () => {
  const { client, requestsFor } = await signedInClient(sandbox, 'Every kind of home');
  const { Wrapper: wrapper } = withClient(client);
  const { result, unmount } = await renderHook(() => useKickflipMove(), { wrapper });
  await waitFor(() => expect(result.current.initialized).toBe(true));
  const requests = await act(() => requestsFor('createKickflipMove'));
  // The next visit mounts the hook afresh, with no status known from this one.
  await unmount();
  return { ...result.current, asked: requests.length };
};
const says = (status: string) =>
  sandbox.patchState('Every kind of home', { utilities: { [residencyId]: { move: { status } } } });

it('asks the partner whether a call is booked, once', async () => {
  expect(await open()).toMatchObject({ enabled: true, hasKickflipScheduled: false, asked: 1 });
  await says('CallCompleted');
  expect(await open()).toMatchObject({ hasKickflipScheduled: true });
  // The new hook has neither an answer nor a note to go by, so its status falls back to "Unknown",
  // which doesn't count as booked.
  await sandbox.answer({ field: 'createKickflipMove', answer: { problem: 'GenericProblem' } });
  expect(await open()).toMatchObject({ hasKickflipScheduled: false });
});

it('remembers a call until the partner knows of it, and not for ever', async () => {
  rememberCall(residencyId);
  expect(await open()).toMatchObject({ hasKickflipScheduled: true });
  await says('Scheduled');
  // Opened for its effect alone: on "Scheduled" the hook deletes the note, so that "Pending" is
  // believed on the next visit.
  await open();
  await says('Pending');
  expect(await open()).toMatchObject({ hasKickflipScheduled: false });

  // Only the next reading of the clock, the one in rememberCall, is 25 hours old. The hook then
  // compares it with the real time, and 25 hours exceed the limit of 24.
  jest.spyOn(Date, 'now').mockReturnValueOnce(Date.now() - 25 * 60 * 60 * 1000);
  rememberCall(residencyId);
  expect(await open()).toMatchObject({ hasKickflipScheduled: false });
});

it('asks nobody where there is no partner', async () => {
  await sandbox.patchState('Every kind of home', {
    features: { utility_concierge_kickflip: false },
  });
  expect(await open()).toMatchObject({ enabled: false, asked: 0 });
});
