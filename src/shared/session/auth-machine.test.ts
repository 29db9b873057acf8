import { AppState } from 'react-native';
import { createActor, waitFor } from 'xstate';
import { graphqlClientStore } from '@/shared/api/graphql-client-store';
import { Datadog } from '@/shared/monitoring/datadog';
import { secureStore } from '@/shared/platform/secure-store';
import { DeviceStorer } from '@/shared/storage/device-storer';
import type { PreparedAnswer } from '../../../sandbox/answers';
import type { ResidentName } from '../../../sandbox/seed/resident-names';
import type { ResidentState } from '../../../sandbox/seed/residents';
import type { Patch } from '../../../sandbox/testing/sandbox-client';
import { testSandbox } from '../../../sandbox/testing/test-sandbox';
import { authMachine } from './auth-machine';
import type { AuthActor, SessionSnapshot } from './auth-types';
import { getAccessToken } from './get-access-token';
import {
  currentUnitSelector,
  isAwaitingSignInSelector,
  isLoggedInSelector,
  isRefreshingSelector,
  isWaitingForServiceSelector,
} from './selectors';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory refer to outer variables only if
 * their names begin with `mock`. The functions below touch the map when they are called, not when
 * the factory runs, as it has no value yet at that time.
 */
const mockStore = new Map<string, string>();
/**
 * Keeps each value ever stored, also after it was overwritten or deleted and across tests, for the
 * last test to search for.
 */
const mockSecrets: string[] = [];
jest.mock('@/shared/platform/secure-store', () => ({
  secureStore: {
    getItem: (key: string) => mockStore.get(key) ?? null,
    setItem: (key: string, value: string) => {
      mockSecrets.push(value);
      mockStore.set(key, value);
    },
    deleteItem: async (key: string) => void mockStore.delete(key),
  },
}));

// The phone's browser, in which the resident picks a name on the identity service's page.
let mockBrowser: (url: string) => Promise<{ type: string; url?: string }>;
// Calls `mockBrowser` through a function of its own, because each test assigns another one long
// after this factory has run.
jest.mock('expo-web-browser', () => ({
  getCustomTabsSupportingBrowsersAsync: async () => ({ servicePackages: ['browser'] }),
  openAuthSessionAsync: (url: string) => mockBrowser(url),
}));
/**
 * Stands for the resident's choice on the page. With `manual` the redirect is not followed; its
 * `location` is what the browser would hand back to the app.
 */
const pickResident = (resident: string) => async (url: string) => {
  const body = new URLSearchParams({ resident }).toString();
  const answer = await fetch(url, { method: 'POST', body, redirect: 'manual' });
  return { type: 'success', url: answer.headers.get('location') ?? undefined };
};

const sandbox = testSandbox();
let actor: AuthActor;
/**
 * `reports` holds what the current test has told monitoring, `allReports` what the tests before it
 * did.
 */
const reports: string[] = [];
const allReports: string[] = [];

beforeAll(() => {
  jest.spyOn(console, 'log').mockImplementation();
  const note = (message: string, context?: unknown) =>
    void reports.push(`${message} ${JSON.stringify(context)}`);
  jest
    .spyOn(Datadog, 'addError')
    .mockImplementation((error, context) => note(String(error), context));
  for (const level of ['logError', 'logWarn', 'logInfo', 'logDebug'] as const) {
    jest.spyOn(Datadog, level).mockImplementation(note);
  }
});

// The order of tests doesn't matter for what is stored: tokens and the chosen home are cleared,
// and the app is pointed at the sandbox. `setImmediate` stays real because `until` needs it to let
// the network have its turn.
beforeEach(() => {
  // Only the app's own waiting is skipped; the network keeps its time.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  mockStore.clear();
  DeviceStorer.removeItem('user-selected-units');
  DeviceStorer.setItem('auth-storage', JSON.stringify({ baseUrl: sandbox.url }));
  // `splice` empties `reports` and hands over its entries, so a test can expect an empty list
  // while nothing is lost for the last one.
  allReports.push(...reports.splice(0));
});
afterEach(() => actor.stop?.());

/**
 * A second call in one test is a restart of the app: the new machine shares nothing with the old
 * one but the stores. Stop the old one first, or both would work on them.
 */
function launch() {
  actor = createActor(authMachine) as unknown as AuthActor;
  actor.start();
}
/** As an earlier run of the app left it. */
async function storeSession(resident: ResidentName, state: Patch<ResidentState> = {}) {
  // The state comes before the sign-in, so that the tokens are issued under it. Patching
  // `accessTokenSeconds` again afterwards gives a short-lived stored token whose renewal lasts
  // longer.
  await sandbox.patchState(resident, state);
  for (const [key, value] of Object.entries(await sandbox.signIn(resident))) {
    secureStore.setItem(key, value);
  }
}
/**
 * Advancing by 0 ms lets pending promises and timers that are already due finish. Signed out means
 * both: no tokens in the context and nothing in the secure store.
 */
async function expectSignedOut() {
  await jest.advanceTimersByTimeAsync(0);
  expect(actor.getSnapshot().context.keycloakTokens).toBeNull();
  expect(mockStore.size).toBe(0);
}
/**
 * `waitFor` looks at the current snapshot first, so this resolves at once if the machine is
 * already there. To see a state for the second time, wait for it to be left in between.
 */
const reach = (isReached: (snapshot: SessionSnapshot) => boolean) => waitFor(actor, isReached);
/**
 * Polls in real time without moving the fake clock. It has no limit of its own: a condition that
 * never comes true ends with the test's timeout.
 */
async function until(isTrue: () => boolean | Promise<boolean>) {
  while (!(await isTrue())) await new Promise(setImmediate);
}
/**
 * Matches only the `idle` child of `awaitSignIn`, so waiting for it sits out whatever the machine
 * does in that state's other children.
 */
const isIdle = (snapshot: SessionSnapshot) =>
  snapshot.matches({ running: { awaitSignIn: 'idle' } });
/** As the phone tells it. */
const returnToApp = () => jest.mocked(AppState.addEventListener).mock.lastCall?.[1]('active');

/**
 * Both the exchange of a code and a refresh go to the same path, so the form field `grant_type`
 * has to tell them apart. A request without a body becomes an empty object and drops out. Tests
 * compare the counts with fixed numbers, which needs a log that starts empty for each.
 */
const tokenRequests = async (grantType: string) =>
  (await sandbox.requests())
    .filter(({ path }) => path === '/identity/token')
    .map((request) =>
      'body' in request ? Object.fromEntries(new URLSearchParams(String(request.body))) : {},
    )
    .filter((fields) => fields.grant_type === grantType);
const countRequests = async (path: string) =>
  (await sandbox.requests()).filter((request) => request.path === path).length;
const countRefreshes = async () => (await tokenRequests('refresh_token')).length;

test('a resident signs in, is resumed at the next launch, and signs out for good', async () => {
  launch();
  await reach(isAwaitingSignInSelector);
  actor.send({ type: 'UPDATE_INITIAL_ROUTE', initialRoute: '/payments' });

  mockBrowser = pickResident('Living in');
  actor.send({ type: 'SIGN_IN' });
  await reach(isLoggedInSelector);
  const [exchange] = await tokenRequests('authorization_code');
  // Comparing the list of keys fixes their order too, and fails on any field that is added.
  expect(Object.keys(exchange ?? {})).toEqual([
    'code',
    'redirect_uri',
    'code_verifier',
    'grant_type',
    'client_id',
    'scopes',
  ]);

  actor.stop?.();
  launch();
  const { context } = await reach(isLoggedInSelector);
  expect(context.keycloakTokens?.accessToken).toBe(secureStore.getItem('accessToken'));

  actor.send({ type: 'LOGOUT', redirectToKeycloak: true });
  // The route set before the sign-in must be gone, or the next resident would be taken to it.
  expect((await reach(isAwaitingSignInSelector)).context.initialRoute).toBeNull();
  expect(mockStore.size).toBe(0);
  expect(graphqlClientStore.getState().client).toBeNull();
  // `at(-1)` also shows that nothing was sent after the session was ended.
  const ended = (await sandbox.requests()).at(-1);
  expect(ended).toMatchObject({ path: '/identity/end-session', answered: { status: 204 } });
});

test('a sign-in page that was left for another app still signs in, also when the app has ended', async () => {
  const pages: string[] = [];
  mockBrowser = async (url) => {
    pages.push(url);
    return { type: 'dismiss' };
  };
  launch();
  await reach(isAwaitingSignInSelector);
  actor.send({ type: 'SIGN_IN' });
  const { context: afterLeaving } = await reach(isAwaitingSignInSelector);
  expect(afterLeaving.authError).toBeNull();
  expect(reports).toEqual([]);

  actor.stop?.();
  launch();
  await reach(isAwaitingSignInSelector);
  actor.send({ type: 'SIGN_IN' });
  await reach(isAwaitingSignInSelector);
  // The phone brings back the page as it was left: a new request would refuse its answer.
  expect(pages[1]).toBe(pages[0]);

  // Finishes the first page outside the app and passes the resulting address in with the event.
  // This works only if the restarted machine still has what belongs to that page.
  const { url: returned } = await pickResident('Living in')(pages[0]!);
  actor.send({ type: 'SIGN_IN', returned });
  await reach(isLoggedInSelector);
  actor.send({ type: 'LOGOUT', redirectToKeycloak: true });
  await reach(isAwaitingSignInSelector);
  actor.send({ type: 'SIGN_IN' });
  await reach(isAwaitingSignInSelector);
  // The completed sign-in has used up the kept request, so the page after it must be a new one.
  expect(pages[2]).not.toBe(pages[0]);
});

test('nobody waits for the user info, and its refusal ends no session that has just been renewed', async () => {
  await storeSession('Living in');
  // The first refusal leads to the one refresh counted below. The second meets the renewed token
  // and must lead neither to another refresh nor to a sign-out. With both used up, the next launch
  // gets its user info.
  await sandbox.answer({ field: '/identity/user-info', answer: { status: 401 }, times: 2 });
  launch();
  await reach(isLoggedInSelector);
  await until(() => reports.join().includes('Failed to fetch user info'));
  expect(await countRefreshes()).toBe(1);
  expect(isLoggedInSelector(actor.getSnapshot())).toBe(true);

  actor.stop?.();
  launch();
  const { context } = await reach(({ context: { userInfo } }) => userInfo !== null);
  expect(context.userInfo).toMatchObject({ sub: expect.any(String) });
});

test('over a network that loses every second request, a launch asks again only for what it lacks', async () => {
  // The stored token lasts 2 s, so the launch has to renew it; the renewed one lasts 300 s, so no
  // further renewal mixes into the list of requests.
  await storeSession('Living in', { accessTokenSeconds: 2 });
  await sandbox.patchState('Living in', { accessTokenSeconds: 300 });
  const send = globalThis.fetch;
  const sent: string[] = [];
  const weak = jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => {
    const path = String(url).slice(sandbox.url.length);
    // Nobody waits for it.
    if (path === '/identity/user-info') return send(url, init);
    sent.push(path);
    // Requests 1, 3 and 5 are lost, 2, 4 and 6 get through. User info was let past before the
    // count, as its timing would shift which ones fail.
    if (sent.length % 2 === 1) throw new TypeError('Network request failed');
    return send(url, init);
  });
  launch();
  // One round for each lost request: discovery fails and comes after 5 s, then the token, then the
  // units. Had an attempt begun from the start, discovery would turn up more than twice in `sent`.
  for (let tries = 0; tries < 3; tries += 1) {
    await reach(isWaitingForServiceSelector);
    await jest.advanceTimersByTimeAsync(5_000);
    await reach((snapshot) => !isWaitingForServiceSelector(snapshot));
  }
  await reach(isLoggedInSelector);
  weak.mockRestore();
  const [discovery, token, units] = [
    '/.well-known/openid-configuration',
    '/identity/token',
    '/graphql',
  ];
  expect(sent).toEqual([discovery, discovery, token, token, units, units]);
});

type Field = PreparedAnswer['field'];
// Failures of the network and the service, and the answers of a firewall or a hotel's network.
const outages: PreparedAnswer['answer'][] = [
  { none: 'before' },
  { status: 503 },
  { status: 403 },
  { status: 200 },
];
const fieldsOfALaunch: Field[] = [
  '/.well-known/openid-configuration',
  '/identity/token',
  '/graphql',
  'units',
];

describe('only a refusal signs anybody out', () => {
  // Four fields with four outages each make 16 cases; the two added ones, in which the API itself
  // answers with a problem or an error, make 18.
  test.each([
    ...fieldsOfALaunch.flatMap((field) => outages.map((answer) => ({ field, answer }))),
    { field: 'units', answer: { problem: 'GenericProblem' } },
    { field: 'units', answer: { error: 'INTERNAL_ERROR' } },
  ])(
    'a launch during an outage keeps the session and resumes it: $field $answer',
    async ({ field, answer }) => {
      // A launch asks for a token only if the stored one is about to expire. With 300 s the answer
      // prepared for `/identity/token` would never be used, and the case would prove nothing.
      await storeSession('Living in', {
        accessTokenSeconds: field === '/identity/token' ? 2 : 300,
      });
      await sandbox.answer({ field, answer, times: 1 });
      launch();
      const { context } = await reach(isAwaitingSignInSelector);
      expect(context.keycloakTokens).not.toBeNull();
      // The three entries are the access, the ID and the refresh token.
      expect(mockStore.size).toBe(3);

      await jest.advanceTimersByTimeAsync(5_000);
      await reach(isLoggedInSelector);
    },
  );

  test('a server that stays silent is given up after 10 s, and has more time when it is asked again', async () => {
    await storeSession('Living in');
    // The delay is 1 s of real time, while the app's 10 s pass in a moment on the fake clock. For
    // the app the server is therefore silent for longer than its limit.
    await sandbox.answer({ field: 'units', delay: 1_000 });
    const sent = jest.spyOn(globalThis, 'fetch');
    const isAsked = () => sent.mock.calls.some(([url]) => String(url).endsWith('/graphql'));
    launch();
    // The request must be out before the clock moves, or its time limit might not be running yet.
    await until(isAsked);
    await jest.advanceTimersByTimeAsync(10_000);
    await reach(isAwaitingSignInSelector);
    // Otherwise a few silent answers would take all connections that a phone opens to the server.
    const [, request] = sent.mock.calls.find(([url]) => String(url).endsWith('/graphql')) ?? [];
    expect(request?.signal?.aborted).toBe(true);
    // Forgets the first request, so that `isAsked` waits for the one that the return to the app
    // sets off.
    sent.mockClear();
    returnToApp();
    await until(isAsked);
    // 14 s are more than the 10 s after which the first attempt was given up, yet this one must
    // still be waiting for its answer.
    await jest.advanceTimersByTimeAsync(14_000);
    expect(currentUnitSelector(await reach(isLoggedInSelector))).not.toBeNull();
    sent.mockRestore();
  });

  test('a refused refresh, an ended session and a resident without a home end on the sign-in screen', async () => {
    await storeSession('Living in', { accessTokenSeconds: 2 });
    // The access token is about to expire, so the launch has to use this refresh token, which the
    // server doesn't know.
    secureStore.setItem('refreshToken', 'of an ended session');
    launch();
    await reach(isAwaitingSignInSelector);
    await expectSignedOut();

    await storeSession('Living in');
    const ended = { client_id: 'hearthlane-client', refresh_token: mockStore.get('refreshToken')! };
    const body = new URLSearchParams(ended).toString();
    // Ends the session directly at the server: the stored tokens stay as they are, and the launch
    // learns of it only from the server.
    await fetch(`${sandbox.url}/identity/end-session`, { method: 'POST', body });
    launch();
    await reach(isAwaitingSignInSelector);
    await expectSignedOut();

    await storeSession('No home');
    launch();
    const { context } = await reach(isAwaitingSignInSelector);
    await expectSignedOut();
    expect(context.authError).toBe('auth.noEligibleUnitsError');
  });

  test('a slow clock signs nobody out: a token that only looks good is renewed', async () => {
    await storeSession('Living in', { accessTokenSeconds: -1 });
    await sandbox.patchState('Living in', { accessTokenSeconds: 300 });
    // The token ran out 1 s before it was issued. With the phone's clock 600 s behind, it seems to
    // have 599 s left, so only the server's refusal can show that it has to be renewed.
    jest.setSystemTime(Date.now() - 600_000);
    launch();
    const { context } = await reach(isLoggedInSelector);
    expect(context.keycloakTokens?.refreshToken).toBe(secureStore.getItem('refreshToken'));
  });

  test('the sign-in screen stays in place while no token can be renewed', async () => {
    await storeSession('Living in', { accessTokenSeconds: -1 });
    await sandbox.answer({ field: '/identity/token', answer: { status: 503 } });
    launch();
    await reach(isAwaitingSignInSelector);
    // Notes for each snapshot whether it still belongs to the sign-in screen. A single false would
    // mean that the screen disappears during a retry.
    const states: boolean[] = [];
    actor.subscribe((snapshot) => void states.push(isAwaitingSignInSelector(snapshot)));
    await jest.advanceTimersByTimeAsync(5_000);
    // The second request proves that a retry took place; without it the list of states could be
    // free of false because nothing happened.
    await until(async () => (await countRequests('/identity/token')) === 2);
    expect(states).not.toContain(false);
  });

  test('whoever signs in while a session waits for its servers takes its place whole', async () => {
    await storeSession('Living in');
    await sandbox.answer({ field: 'units', answer: { status: 503 }, times: 1 });
    launch();
    await reach(isAwaitingSignInSelector);
    // The second attempt fails too, but 200 ms late, so the sign-in below begins while that
    // request is under way.
    await sandbox.answer({ field: 'units', answer: { status: 503 }, delay: 200, times: 1 });
    await jest.advanceTimersByTimeAsync(5_000);
    await until(async () => (await countRequests('/graphql')) === 2);

    const { accessToken, idToken } = await sandbox.signIn('Moving in');
    // These tokens come without a refresh token. If the new session were merely written over the
    // old one, the refresh token of the first resident would remain, and the comparison of the
    // whole store below would find it.
    const data = { access_token: accessToken, id_token: idToken };
    await sandbox.answer({ field: '/identity/token', answer: { data }, times: 1 });
    mockBrowser = pickResident('Moving in');
    actor.send({ type: 'SIGN_IN' });
    await reach(isLoggedInSelector);
    expect(Object.fromEntries(mockStore)).toEqual({ accessToken, idToken });
    // Nothing asks for the other session any more.
    await until(() => jest.getTimerCount() === 0);
  });

  test('the homes that a waiting session has brought are not for whoever signs in then', async () => {
    await storeSession('Living in', { accessTokenSeconds: 60 });
    await sandbox.answer({ field: 'units', answer: { status: 503 }, times: 1 });
    launch();
    await reach(isAwaitingSignInSelector);
    await sandbox.answer({ field: 'units', delay: 200, times: 1 });
    await sandbox.answer({ field: '/identity/token', answer: { status: 503 }, times: 1 });
    await jest.advanceTimersByTimeAsync(5_000);
    await until(async () => (await countRequests('/graphql')) === 2);
    // The token lasts 60 s, so it has run out by the time the delayed homes arrive, and its
    // renewal is answered with 503. That leaves a session with homes in its context which is still
    // not signed in. `setSystemTime` changes the time without firing timers.
    jest.setSystemTime(Date.now() + 60_000);
    await reach((snapshot) => isIdle(snapshot) && snapshot.context.units.length > 0);

    mockBrowser = pickResident('Moving in');
    actor.send({ type: 'SIGN_IN' });
    const home = currentUnitSelector(await reach(isLoggedInSelector));
    expect(home?.category).toBe('Onboarding');
  });

  test('while nobody can be resumed, another server can be chosen, and the tokens stay behind', async () => {
    await storeSession('Living in');
    await sandbox.answer({ field: 'units', answer: { status: 503 } });
    launch();
    await reach(isAwaitingSignInSelector);
    // Choosing the server already in use keeps the tokens.
    actor.send({ type: 'UPDATE_BASE_URL', baseUrl: sandbox.url });
    expect(actor.getSnapshot().context.keycloakTokens).not.toBeNull();
    await reach(isIdle);
    // The added slash alone makes this another server, although the same sandbox answers. Tokens
    // belong to the server that issued them, so they are dropped, and the new choice is stored.
    actor.send({ type: 'UPDATE_BASE_URL', baseUrl: `${sandbox.url}/` });
    await reach(isIdle);
    await expectSignedOut();
    expect(DeviceStorer.getItem('auth-storage')).toBe(
      JSON.stringify({ baseUrl: `${sandbox.url}/` }),
    );
  });

  test('without stored tokens the sign-in gets ready by itself once the service answers', async () => {
    await sandbox.answer({
      field: '/.well-known/openid-configuration',
      answer: { status: 502 },
      times: 1,
    });
    launch();
    expect((await reach(isAwaitingSignInSelector)).context.discovery).toBeNull();
    // Without the discovery document the event is only reported. The 5 s below then bring the
    // document with no further event.
    actor.send({ type: 'SIGN_IN' });
    expect(reports.at(-1)).toContain('No discovery document ready for fresh login');
    await jest.advanceTimersByTimeAsync(5_000);
    await reach(({ context }) => Boolean(context.discovery));
  });
});

describe('one refresh at a time serves all who wait', () => {
  test('several callers, and those who come while the session still resumes', async () => {
    await storeSession('Living in', { accessTokenSeconds: 2 });
    await sandbox.patchState('Living in', { accessTokenSeconds: 300 });
    launch();
    await reach(isRefreshingSelector);
    // Asked for during the launch's own refresh, this joins it, hence the single refresh counted
    // below.
    const early = getAccessToken(actor);
    await reach(isLoggedInSelector);
    expect(await countRefreshes()).toBe(1);

    // Of 300 s about 4 are left, few enough for a renewal ahead of time. Both callers share it,
    // which makes two refreshes in all and two different tokens: the early one and the one these
    // two get.
    jest.setSystemTime(Date.now() + 296_000);
    const tokens = await Promise.all([getAccessToken(actor), getAccessToken(actor, 'reactive')]);
    expect(await countRefreshes()).toBe(2);
    expect(new Set([await early, ...tokens]).size).toBe(2);
    expect(secureStore.getItem('accessToken')).toBe(tokens[0]);
  });

  test('what comes after everybody stopped waiting is kept: the old token is used up', async () => {
    await storeSession('Living in');
    launch();
    await reach(isLoggedInSelector);
    const held = await getAccessToken(actor);

    await sandbox.answer({ field: '/identity/token', delay: 300, times: 1 });
    // Each caller gives up after 10 s on the app's clock, while the answer takes 300 ms of real
    // time. The second finds the refresh of the first still running and waits for that one, so
    // only one is counted.
    for (const _ of ['the first', 'the next']) {
      const waiting = Promise.allSettled([getAccessToken(actor, 'reactive')]);
      await reach(isRefreshingSelector);
      await jest.advanceTimersByTimeAsync(10_000);
      expect((await waiting)[0].status).toBe('rejected');
    }
    await until(() => mockStore.get('accessToken') !== held);
    expect(await getAccessToken(actor)).toBe(mockStore.get('accessToken'));
    expect(await countRefreshes()).toBe(1);
    // A further refresh succeeds only with the refresh token from the late answer, so this shows
    // that the whole answer was kept.
    expect(await getAccessToken(actor, 'reactive')).not.toBe(held);
  });

  test('a launch with a slow renewal waits on the sign-in screen and goes on by itself', async () => {
    await storeSession('Living in', { accessTokenSeconds: 2 });
    await sandbox.patchState('Living in', { accessTokenSeconds: 300 });
    await sandbox.answer({ field: '/identity/token', delay: 300, times: 1 });
    launch();
    await reach(isRefreshingSelector);
    await jest.advanceTimersByTimeAsync(10_000);
    await reach(isAwaitingSignInSelector);
    // The late answer itself completes the launch; the count below shows that no second refresh
    // was needed.
    await reach(isLoggedInSelector);
    expect(await countRefreshes()).toBe(1);
  });

  test('after a sleep, when every timer is due, an answer still finds who waits for it', async () => {
    await storeSession('Living in');
    launch();
    await reach(isLoggedInSelector);
    await sandbox.answer({ field: '/identity/token', delay: 100, times: 1 });
    const waiting = getAccessToken(actor, 'reactive');
    await reach(isRefreshingSelector);
    jest.setSystemTime(Date.now() + 3_600_000);
    // Fires the timers pending at this moment, the limit on waiting among them, before the answer
    // has had its 100 ms of real time. The caller must get the token all the same.
    await jest.runOnlyPendingTimersAsync();
    expect(await waiting).toBe(mockStore.get('accessToken'));
  });

  const ways: ('before' | 'after')[] = ['before', 'after'];
  test.each(ways)('one cut off fails them all, the next caller gets tokens: %s', async (none) => {
    await storeSession('Living in');
    launch();
    await reach(isLoggedInSelector);
    const held = await getAccessToken(actor);

    await sandbox.answer({ field: '/identity/token', answer: { none }, times: 1 });
    const waiting = [getAccessToken(actor, 'reactive'), getAccessToken(actor, 'reactive')];
    // A refresh without an answer rejects each waiting caller, but it is no refusal: the session
    // stays, and the next call starts a new refresh.
    for (const result of await Promise.allSettled(waiting)) {
      expect(result).toMatchObject({ status: 'rejected', reason: { name: 'AuthError' } });
    }
    expect(isLoggedInSelector(actor.getSnapshot())).toBe(true);
    expect(await getAccessToken(actor, 'reactive')).not.toBe(held);
  });

  test('a token that another window of the browser has used up signs nobody out', async () => {
    await storeSession('Living in');
    launch();
    await reach(isLoggedInSelector);
    // Writes new tokens to the store while the machine still holds the earlier ones in its
    // context. When the server then refuses the refresh, the stored tokens must be used in place
    // of a sign-out.
    await storeSession('Living in');
    await sandbox.answer({
      field: '/identity/token',
      answer: { error: 'invalid_grant' },
      times: 1,
    });
    expect(await getAccessToken(actor, 'reactive')).toBe(mockStore.get('accessToken'));
  });

  test("nobody gets the next resident's token", async () => {
    await storeSession('Living in');
    launch();
    await reach(isLoggedInSelector);
    await sandbox.answer({ field: '/identity/token', delay: 300 });
    const waiting = getAccessToken(actor, 'reactive');
    await reach(isRefreshingSelector);
    actor.send({ type: 'LOGOUT', redirectToKeycloak: true });
    await expect(waiting).rejects.toThrow('Not signed in');
    await expect(getAccessToken(actor, 'reactive')).rejects.toThrow('Not signed in');
    await reach(isAwaitingSignInSelector);
    // The answer still comes; it must not bring the tokens back.
    await until(() => jest.getTimerCount() === 0);
    await expectSignedOut();
  });

  test('a request that outlives its session neither uses nor ends the next one', async () => {
    await storeSession('Living in');
    launch();
    await reach(isLoggedInSelector);
    // Keeps the first session's client, as a request still under way would, and uses it after the
    // next resident has signed in.
    const { client } = graphqlClientStore.getState();
    actor.send({ type: 'LOGOUT', redirectToKeycloak: true });
    await reach(isAwaitingSignInSelector);
    mockBrowser = pickResident('Moving in');
    actor.send({ type: 'SIGN_IN' });
    await reach(isLoggedInSelector);

    const unitsSent = async () =>
      (await sandbox.requests()).filter(({ path }) => path === '/graphql').length;
    const sentBefore = await unitsSent();
    for (const code of ['FORBIDDEN', 'SESSION_REVOKED']) {
      const data = { data: null, errors: [{ message: 'No.', extensions: { code } }] };
      await sandbox.answer({ field: '/graphql', answer: { data }, times: 1 });
      const context = { requestPolicy: 'network-only' } as const;
      await client?.query('{ units { __typename } }', {}, context).toPromise();
    }
    // Two queries, two requests: neither was sent again with the new resident's token.
    // `network-only` rules out an answer from the cache.
    expect(await unitsSent()).toBe(sentBefore + 2);
    expect(isLoggedInSelector(actor.getSnapshot())).toBe(true);
  });

  test('three early ones in a row stop them until the API itself asks for a new token', async () => {
    await storeSession('Living in', { accessTokenSeconds: 20 });
    launch();
    await reach(isLoggedInSelector);
    // From now on each new token is about to expire.
    jest.setSystemTime(Date.now() + 16_000);
    // Tells how many refreshes one call causes.
    const sent = async (mode?: 'reactive') => {
      const before = await countRefreshes();
      await getAccessToken(actor, mode);
      return (await countRefreshes()) - before;
    };
    // Tokens last 20 s and the phone's clock is 16 s ahead, so each new one has about 4 s left and
    // calls for the next renewal at once. After three the fourth call gets the token at hand;
    // without this limit every request would cause a refresh.
    expect([await sent(), await sent(), await sent(), await sent()]).toEqual([1, 1, 1, 0]);
    // A reactive call refreshes in spite of the limit and lifts it, so an early refresh is
    // possible again.
    expect([await sent('reactive'), await sent()]).toEqual([1, 1]);
    jest.setSystemTime(Date.now() + 60_000);
    // The clock is now 76 s ahead, so a token of 20 s seems to have expired 56 s ago. The limit
    // holds back none of these, though with the early one before them they make four in a row.
    expect([await sent(), await sent(), await sent()]).toEqual([1, 1, 1]);
  });
});

test.each([{ status: 500 }, { none: 'before' as const }])(
  'signing out takes the stored tokens at once, also when the service fails: %p',
  async (answer) => {
    await storeSession('Living in');
    launch();
    await reach(isLoggedInSelector);
    await sandbox.answer({ field: '/identity/end-session', answer, delay: 100 });
    actor.send({ type: 'LOGOUT', redirectToKeycloak: true });
    // No time passes on the app's clock and the answer is still 100 ms away, so the store has to
    // be emptied before the service has said anything.
    await jest.advanceTimersByTimeAsync(0);
    expect(mockStore.size).toBe(0);
    await reach(isAwaitingSignInSelector);
    await expectSignedOut();
  },
);

test('signing out during a renewal ends the session with the newest tokens', async () => {
  await storeSession('Living in');
  launch();
  await reach(isLoggedInSelector);
  await sandbox.answer({ field: '/identity/token', delay: 100, times: 1 });
  const waiting = Promise.allSettled([getAccessToken(actor, 'reactive')]);
  await reach(isRefreshingSelector);
  actor.send({ type: 'LOGOUT', redirectToKeycloak: true });
  await waiting;
  await reach(isAwaitingSignInSelector);
  // The last two requests have to be the renewal and then the end of the session. Ending it sooner
  // would send the old refresh token. The token is searched for as it is in the form body, so it
  // must not contain characters that the encoding changes.
  const [renewal, ended] = (await sandbox.requests()).slice(-2);
  const renewed = renewal?.answered?.body as Record<string, string> | undefined;
  expect(ended).toMatchObject({ path: '/identity/end-session', answered: { status: 204 } });
  expect(ended).toHaveProperty('body', expect.stringContaining(String(renewed?.refresh_token)));
  await expectSignedOut();
});

test('nobody waits longer than 3 s for a service that stays silent at a sign-out', async () => {
  await storeSession('Living in');
  launch();
  await reach(isLoggedInSelector);
  await sandbox.answer({ field: '/identity/end-session', delay: 1_000 });
  actor.send({ type: 'LOGOUT', redirectToKeycloak: true });
  await jest.advanceTimersByTimeAsync(3_000);
  // Reads the snapshot without waiting, so a sign-out that took longer than 3 s would fail here.
  expect(isAwaitingSignInSelector(actor.getSnapshot())).toBe(true);
  await expectSignedOut();
});

test.each([{ none: 'after' as const }, { status: 502 }])(
  'a sign-in whose code brings no tokens can be begun again: %p',
  async (answer) => {
    launch();
    await reach(isAwaitingSignInSelector);
    await sandbox.answer({ field: '/identity/token', answer, times: 1 });
    mockBrowser = pickResident('Living in');
    actor.send({ type: 'SIGN_IN' });
    // Waits until the screen has been left; otherwise the next line could match the screen from
    // before the sign-in.
    await reach((snapshot) => !isAwaitingSignInSelector(snapshot));
    expect((await reach(isAwaitingSignInSelector)).context.authError).toBeNull();
    actor.send({ type: 'SIGN_IN' });
    await reach(isLoggedInSelector);
  },
);

test('a session that waits for its servers can be signed out too', async () => {
  await storeSession('Living in');
  // Without `times` the outage doesn't end, so the sign-out has to work with no discovery document
  // at all.
  await sandbox.answer({ field: '/.well-known/openid-configuration', answer: { none: 'before' } });
  launch();
  expect((await reach(isAwaitingSignInSelector)).context.keycloakTokens).not.toBeNull();
  actor.send({ type: 'LOGOUT', redirectToKeycloak: true });
  await reach(isAwaitingSignInSelector);
  await expectSignedOut();
});

test('a unit that the resident does not have changes nothing', async () => {
  await storeSession('Every kind of home');
  launch();
  const before = await reach(isLoggedInSelector);
  actor.send({ type: 'SET_UNIT', uuid: 'unit-of-somebody-else' });
  actor.send({ type: 'OVERRIDE_UNITS', units: [] });
  expect(actor.getSnapshot().context).toEqual(before.context);
  // One report for each of the two refused events.
  expect(reports.filter((report) => report.includes('Invariant: '))).toHaveLength(2);

  const other = before.context.units.find((unit) => unit !== currentUnitSelector(before));
  actor.send({ type: 'SET_UNIT', uuid: other?.uuid ?? '' });
  expect(currentUnitSelector(actor.getSnapshot())).toBe(other);
  expect(DeviceStorer.getItem('user-selected-units')).toContain(other?.uuid);
});

test('a resident whose last home is gone is asked which one to open', async () => {
  await storeSession('Every kind of home');
  launch();
  const { units, selectedUnitUuid: last } = (await reach(isLoggedInSelector)).context;
  actor.stop?.();

  // Null removes the home that was selected last, so the stored choice points to nothing at the
  // next launch.
  await sandbox.patchState('Every kind of home', { units: { [String(last)]: null } });
  launch();
  const { context } = await reach(isLoggedInSelector);
  expect(context.units).toHaveLength(units.length - 1);
  expect(context.showUnitSelector).toBe(true);
  // A remaining home is already selected and stored while the resident is being asked.
  expect(DeviceStorer.getItem('user-selected-units')).toContain(context.selectedUnitUuid);
});

test('a damaged entry costs no session, unreadable tokens do', async () => {
  await storeSession('Living in');
  DeviceStorer.setItem('auth-storage', '{"baseUrl');
  // The damaged entry held the sandbox's address. Every request is made to fail, so that none goes
  // to whichever server the app uses without it.
  const offline = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('No network'));
  launch();
  expect((await reach(isAwaitingSignInSelector)).context.keycloakTokens).not.toBeNull();
  actor.stop?.();

  // One unreadable token is enough to drop the whole session, unlike the damaged setting above.
  mockStore.set('idToken', 'damaged');
  launch();
  expect((await reach(isAwaitingSignInSelector)).context.keycloakTokens).toBeNull();
  expect(reports.join()).toContain('Failed to rehydrate auth storage');
  offline.mockRestore();
});

test('monitoring was never told a token', () => {
  const text = allReports.join();
  // With nothing reported the search below would succeed without proving anything. The test
  // therefore needs the others to have run before it and fails when run alone.
  expect(allReports.length).toBeGreaterThan(20);
  expect(mockSecrets.filter((secret) => text.includes(secret))).toEqual([]);
});
