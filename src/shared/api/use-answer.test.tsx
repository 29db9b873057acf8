import { act, waitFor } from '@testing-library/react-native';
import { Stack } from 'expo-router';
import { renderRouter, testRouter } from 'expo-router/testing-library';
import type { TadaDocumentNode } from 'gql.tada';
import { AppState } from 'react-native';
import { Provider } from 'urql';
import { Datadog } from '@/shared/monitoring/datadog';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { testSandbox } from '../../../sandbox/testing/test-sandbox';
import { hearNews } from './answer-age';
import { provideCacheEntries } from './cache-entries';
import { graphql } from './graphql';
import { createOutdatedAnswers, OutdatedAnswersContext } from './outdated-answers';
import { useAnswer } from './use-answer';

let reconnect = () => {};
jest.mock('@/shared/platform/connection', () => ({
  onReconnect: (listener: () => void) => {
    reconnect = listener;
    return () => (reconnect = () => {});
  },
}));

const homeQuery = graphql(`
  query AnswerTestHome($residencyId: ID!) {
    residency(residencyId: $residencyId) {
      __typename
      ... on Residency {
        id
        companySetting {
          __typename
          ... on CompanySetting {
            id
            enableOnlineWorkOrders
          }
        }
      }
      ... on Problem {
        message
      }
    }
  }
`);
const balanceQuery = graphql(`
  query AnswerTestBalance($residencyId: ID!) {
    paymentSettings(residencyId: $residencyId) {
      __typename
    }
    openChargeBalance(residencyId: $residencyId) {
      __typename
      ... on OpenChargeBalance {
        hasPastDueCharges
      }
    }
  }
`);
const settingsQuery = graphql(`
  query AnswerTestSettings($residencyId: ID!) {
    paymentSettings(residencyId: $residencyId) {
      __typename
      ... on PaymentSettings {
        paymentsEnabled
      }
    }
  }
`);
const statusMutation = graphql(`
  mutation AnswerTestStatus($input: UpdateResidencyOnboardingStatusInput!) {
    updateResidencyOnboardingStatus(input: $input) {
      __typename
    }
  }
`);
const residencyId = 'residency-living-in';

const sandbox = testSandbox();
afterEach(() => jest.restoreAllMocks());
beforeAll(() => {
  AppState.currentState = 'active';
});

async function openScreen<Data, InParts extends boolean = false>(
  query: TadaDocumentNode<Data, { residencyId: string }>,
  inParts?: InParts,
) {
  const { client, requestsFor } = await signedInClient(sandbox);
  const answers: ReturnType<typeof useHome>[] = [];
  const useHome = () => useAnswer({ query, variables: { residencyId }, inParts });
  function Screen() {
    answers.push(useHome());
    return null;
  }
  const outdated = createOutdatedAnswers();
  await renderRouter({
    _layout: () => (
      <Provider value={client}>
        <OutdatedAnswersContext value={outdated}>
          <Stack />
        </OutdatedAnswersContext>
      </Provider>
    ),
    index: Screen,
    other: () => null,
  });
  jest.useRealTimers(); // The router's test library sets fake ones.
  return {
    client,
    requestsFor,
    answers,
    now: () => answers.at(-1)!,
    isOutdated: () => outdated.getState() > 0,
    count: async () => (await requestsFor('residency')).length,
  };
}

const unavailable = {
  id: residencyId,
  companySetting: { __typename: 'ServiceUnavailableProblem' },
};

test.each([
  ['no network', { none: 'before' } as const],
  ['an error', { error: 'UNKNOWN_ERROR' }],
  ['a problem', { problem: 'GenericProblem' }],
  ['a problem inside the answer', { data: unavailable }],
])('what is known stays when a refresh brings %s', async (_name, answer) => {
  const { now, count } = await openScreen(homeQuery);
  await waitFor(() => expect(now().isCurrent).toBe(true));
  const known = now().data;
  expect(known?.residency.companySetting).toMatchObject({ enableOnlineWorkOrders: true });

  await sandbox.answer({ field: 'residency', answer, times: 1 });
  await act(() => now().refresh());
  expect(now()).toMatchObject({ data: known, failure: undefined, isLoading: false });

  // It is asked for again by itself: at the next focus, or when the network is back.
  const asked = await count();
  await testRouter.push('/other');
  await testRouter.back();
  await waitFor(async () => expect(await count()).toBe(asked + 1));
  await waitFor(() => expect(now().isCurrent).toBe(true));
});

test('a problem without words leaves them to the screen', async () => {
  const { now } = await openScreen(settingsQuery);
  await waitFor(() => expect(now().isCurrent).toBe(true));
  const field = 'paymentSettings';
  await sandbox.answer({ field, answer: { problem: 'GenericProblem' }, times: 1 });
  await act(() => now().refresh());
  expect(now().latestFailure).toMatchObject({ problem: { message: '' } });
});

test('what is some minutes old is asked for again in front, and counts as outdated until then', async () => {
  const { now, count, isOutdated } = await openScreen(homeQuery);
  await waitFor(() => expect(now().isCurrent).toBe(true));
  const lookElsewhere = async () => {
    await testRouter.push('/other');
    await testRouter.back();
  };
  await lookElsewhere();
  expect(now().isAsking).toBe(false);
  expect(isOutdated()).toBe(false);
  expect(await count()).toBe(1);

  const later = Date.now() + 301_000;
  jest.spyOn(Date, 'now').mockImplementation(() => later);
  await sandbox.answer({ field: 'residency', answer: { none: 'before' }, times: 1 });
  await lookElsewhere();
  await waitFor(async () => expect(await count()).toBe(2));
  await waitFor(() => expect(now().isAsking).toBe(false));
  expect(now().data?.residency.id).toBe(residencyId);
  expect(isOutdated()).toBe(true);
  await act(async () => reconnect());
  await waitFor(() => expect(now().isCurrent && !isOutdated()).toBe(true));
  expect(await count()).toBe(3);

  // Whatever the server has told the resident, no earlier answer knows it.
  await sandbox.answer({ field: 'residency', delay: 200, times: 1 });
  jest.mocked(Date.now).mockImplementation(() => later + 1);
  await act(async () => hearNews());
  expect(isOutdated()).toBe(true);
  await waitFor(() => expect(now().isCurrent && !isOutdated()).toBe(true));
  expect(await count()).toBe(4);
});

test('an answer that comes too late to show leaves what shows outdated', async () => {
  const { client, now, count, isOutdated } = await openScreen(homeQuery);
  await waitFor(() => expect(now().isCurrent).toBe(true));
  const later = Date.now() + 301_000;
  jest.spyOn(Date, 'now').mockImplementation(() => later);

  let bringLate = () => {};
  let loseNext = () => {};
  const areBrought = [
    new Promise<boolean>((resolve) => (bringLate = () => resolve(true))),
    new Promise<boolean>((resolve) => (loseNext = () => resolve(false))),
  ];
  const realFetch = globalThis.fetch;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, init) => {
    const answer = await realFetch(address, init);
    const isHeld = String(init?.body).includes('AnswerTestHome');
    if (isHeld && (await areBrought.shift()) === false) throw new TypeError('No network');
    return answer;
  });
  await testRouter.push('/other');
  await testRouter.back();
  await waitFor(async () => expect(await count()).toBe(2));
  expect(isOutdated()).toBe(true);
  const input = { residencyId, status: 'Complete' } as const;
  await act(() => client.mutation(statusMutation, { input }).toPromise());
  await act(async () => void now().refresh());
  await waitFor(async () => expect(await count()).toBe(3));

  const heard = jest.spyOn(Datadog, 'logInfo');
  await act(async () => bringLate());
  await waitFor(() => expect(heard).toHaveBeenCalled());
  await act(async () => loseNext());
  await waitFor(() => expect(now().isAsking).toBe(false));
  expect(isOutdated()).toBe(true);
});

test('a first answer that fails says so, and comes once the network is back', async () => {
  await sandbox.answer({ field: 'residency', answer: { none: 'before' }, times: 1 });
  const { now } = await openScreen(homeQuery);
  await waitFor(() => expect(now().failure).toBeDefined());
  expect(now()).toMatchObject({ data: undefined, isLoading: false });
  // Whoever reports a failure does so once.
  const { failure } = now();
  await sandbox.answer({ field: 'residency', answer: { none: 'before' }, times: 1 });
  await act(() => now().refresh());
  expect(now().failure).toBe(failure);
  await act(async () => reconnect());
  await waitFor(() => expect(now().data?.residency.id).toBe(residencyId));
});

test('an answer that lacks a part is none for a screen that needs the whole', async () => {
  await sandbox.answer({ field: 'openChargeBalance', answer: { error: 'UNKNOWN_ERROR' } });
  const { now } = await openScreen(balanceQuery);
  await waitFor(() => expect(now().failure).toBeDefined());
  expect(now()).toMatchObject({ data: undefined, isLoading: false });
});

test('a part that fails says so also when another screen refreshes the rest', async () => {
  await sandbox.answer({ field: 'openChargeBalance', answer: { error: 'UNKNOWN_ERROR' } });
  const { client, answers, now } = await openScreen(balanceQuery, true);
  await waitFor(() => expect(now().failure).toBeDefined());
  const known = answers.length;
  await act(() =>
    client.query(settingsQuery, { residencyId }, { requestPolicy: 'network-only' }).toPromise(),
  );
  await waitFor(() => expect(answers.length).toBeGreaterThan(known));
  await waitFor(() => expect(now().isAsking).toBe(false));
  for (const { failure } of answers.slice(known)) expect(failure).toBeDefined();
});

test('what a saved change has made void stays until its new state comes, which is soon', async () => {
  const field = 'openChargeBalance';
  provideCacheEntries(() => [
    {
      updates: {
        updateResidencyOnboardingStatus: (_result, _args, cache) =>
          cache.invalidate('Query', field, { residencyId }),
      },
    },
  ]);
  const { client, answers, now, requestsFor } = await openScreen(balanceQuery);
  await waitFor(() => expect(now().isCurrent).toBe(true));
  const known = now().data;
  expect(known).toMatchObject({ [field]: { hasPastDueCharges: expect.any(Boolean) } });

  await sandbox.answer({ field, answer: { none: 'before' }, times: 1 });
  const input = { residencyId, status: 'Complete' } as const;
  await act(() => client.mutation(statusMutation, { input }).toPromise());
  await waitFor(async () => expect(await requestsFor(field)).toHaveLength(2));
  await waitFor(() => expect(now().isAsking).toBe(false));
  expect(now()).toMatchObject({ data: known, failure: undefined, isCurrent: false });
  await waitFor(() => expect(now().isCurrent).toBe(true), { timeout: 7_000 });
  for (const { data } of answers) expect([undefined, known]).toContainEqual(data);
}, 15_000);
