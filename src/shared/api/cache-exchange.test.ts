import { setTimeout as sleep } from 'node:timers/promises';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { testSandbox } from '../../../sandbox/testing/test-sandbox';
import { provideCacheEntries } from './cache-entries';
import { graphql } from './graphql';

const flagsQuery = graphql(`
  query CacheTestFlags($residencyId: ID!) {
    features(residencyId: $residencyId) {
      __typename
      ... on Features {
        features {
          id
          enabled
        }
      }
      ... on Problem {
        message
      }
    }
  }
`);
const unitsQuery = graphql(`
  query CacheTestUnits {
    units {
      __typename
      ... on Units {
        units {
          id
        }
      }
    }
  }
`);
const picturesQuery = graphql(`
  query CacheTestPictures($residencyId: ID!) {
    inboxMessages(residencyId: $residencyId, conversationId: "a") {
      __typename
      ... on InboxMessages {
        messages {
          nodes {
            id
            ... on InboxAttachmentMessage {
              attachments {
                id
              }
            }
          }
        }
      }
    }
  }
`);
const residenciesQuery = graphql(`
  query CacheTestResidencies {
    residencies {
      __typename
      ... on Residencies {
        residencies {
          id
          status
          unitAddress {
            ... on Address {
              city
            }
          }
        }
      }
    }
  }
`);
const residencyQuery = graphql(`
  query CacheTestResidency($residencyId: ID!) {
    residency(residencyId: $residencyId) {
      __typename
      ... on Residency {
        id
        status
        unitAddress {
          ... on Address {
            city
          }
        }
      }
      ... on Problem {
        message
      }
    }
  }
`);
const onboardingQuery = graphql(`
  query CacheTestOnboardingStatus($residencyId: ID!) {
    residency(residencyId: $residencyId) {
      __typename
      ... on Residency {
        id
        onboardingStatus
      }
    }
  }
`);
const onboardingMutation = graphql(`
  mutation CacheTestOnboarding($input: UpdateResidencyOnboardingStatusInput!) {
    updateResidencyOnboardingStatus(input: $input) {
      __typename
      ... on Residency {
        id
        onboardingStatus
      }
    }
  }
`);

const sandbox = testSandbox();
afterEach(() => provideCacheEntries(() => []));

it('keeps the flags of two homes apart, and the messages of two problems', async () => {
  const { client } = await signedInClient(sandbox, 'Every kind of home');
  const answers = {
    one: { features: [{ id: 'wallet', enabled: true }] },
    two: { features: [{ id: 'wallet', enabled: false }] },
    three: { __typename: 'GenericProblem', message: 'First' },
    four: { __typename: 'GenericProblem', message: 'Second' },
  };
  const read = (residencyId: string) => client.query(flagsQuery, { residencyId }).toPromise();
  for (const [home, data] of Object.entries(answers)) {
    await sandbox.answer({ field: 'features', answer: { data }, times: 1 });
    await read(home);
  }
  for (const [residencyId, answer] of Object.entries(answers)) {
    const cached = client.readQuery(flagsQuery, { residencyId }, { requestPolicy: 'cache-only' });
    expect(cached?.data?.features).toMatchObject(answer);
  }
});

it('answers for one residency with what the list of all has brought', async () => {
  const { client, requestsFor } = await signedInClient(sandbox, 'Every kind of home');
  const variables = { residencyId: 'residency-every-kind-next' };
  const context = { requestPolicy: 'cache-only', skipUpgrade: true } as const;
  const read = () => client.readQuery(residencyQuery, variables, context)?.data?.residency;
  expect(read()).toBeUndefined();
  await client.query(residenciesQuery, {}).toPromise();
  expect(read()).toMatchObject({ status: 'Future', unitAddress: { city: 'Portland' } });
  expect(await requestsFor('residency')).toHaveLength(0);

  const problem = { problem: 'NotFoundProblem', message: 'It is gone.' };
  await sandbox.answer({ field: 'residency', answer: problem });
  const asked = await client
    .query(residencyQuery, variables, { requestPolicy: 'network-only' })
    .toPromise();
  expect(asked.error?.message).toContain('It is gone.');
  expect(read()).toMatchObject({ status: 'Future' });
});

it('changes nothing after a mutation but what its feature says', async () => {
  const { client, requestsFor } = await signedInClient(sandbox);
  const residencyId = 'residency-living-in';
  const complete = () =>
    client.mutation(onboardingMutation, { input: { residencyId, status: 'Complete' } }).toPromise();
  const asked = async () => {
    await client.query(flagsQuery, { residencyId }).toPromise();
    await client.query(residenciesQuery, {}).toPromise();
    return [(await requestsFor('features')).length, (await requestsFor('residencies')).length];
  };
  expect(await asked()).toEqual([1, 1]);
  const data = { id: 'a-new-one', onboardingStatus: 'Complete' };
  await sandbox.answer({ field: 'updateResidencyOnboardingStatus', answer: { data }, times: 1 });
  await complete();
  expect(await asked()).toEqual([1, 1]);

  // The same by name of type, for records that have no key and live inside a query's field.
  provideCacheEntries(() => [
    {
      updates: {
        updateResidencyOnboardingStatus: (_result, _args, cache) => cache.invalidate('Features'),
      },
    },
  ]);
  const other = await signedInClient(sandbox);
  const names: unknown[] = [];
  const variables = { residencyId };
  await other.client.query(flagsQuery, variables).toPromise();
  const { unsubscribe } = other.client
    .query(flagsQuery, variables)
    .subscribe((result) => names.push(result.data?.features.__typename));
  await sandbox.reset();
  await other.client
    .mutation(onboardingMutation, { input: { residencyId, status: 'Complete' } })
    .toPromise();
  await other.client.query(flagsQuery, variables).toPromise();
  unsubscribe();
  expect(await requestsFor('features')).not.toHaveLength(0);
  expect(new Set(names)).toEqual(new Set(['Features']));
});

it('tells whoever asks next what a mutation has changed, while others follow the same question', async () => {
  const { client } = await signedInClient(sandbox);
  const variables = { residencyId: 'residency-living-in' };
  const read = () => client.readQuery(onboardingQuery, variables)?.data?.residency;
  await client.query(onboardingQuery, variables).toPromise();
  const { unsubscribe } = client.query(onboardingQuery, variables).subscribe(() => {});
  expect(read()).toMatchObject({ onboardingStatus: 'Complete' });
  expect(read()).toBe(read());
  await client
    .mutation(onboardingMutation, { input: { ...variables, status: 'Bypassed' } })
    .toPromise();
  expect(read()).toMatchObject({ onboardingStatus: 'Bypassed' });
  unsubscribe();
});

it.each([
  ['a problem of a new kind', { problem: 'BrandNewProblem', message: 'Not today.' }, 'Not today.'],
  ['nothing at all', { data: null }, 'no data or error'],
])('takes %s for a failure, and keeps what is known', async (_what, answer, message) => {
  const { client } = await signedInClient(sandbox);
  const variables = { residencyId: 'residency-living-in' };
  const ask = () =>
    client.query(flagsQuery, variables, { requestPolicy: 'network-only' }).toPromise();
  await sandbox.answer({ field: 'features', answer, times: 1 });
  const first = await ask();
  expect(JSON.stringify(first.data) + first.error?.message).toContain(message);

  const { data: known } = await ask();
  expect(known?.features.__typename).toBe('Features');
  await sandbox.answer({ field: 'features', answer, times: 1 });
  const later = await ask();
  expect(later.data).toEqual(known);
  expect(later.error?.message).toContain(message);
});

const wallet = { __typename: 'Feature', id: 'wallet', enabled: true };

it.each([
  ['with a record that can’t be read', [null, wallet], [], { features: [{ id: 'wallet' }] }],
  ['that is missing', null, [], { features: [] }],
  // Whether it is empty, nobody knows.
  ['that has failed', null, [{ message: 'Down', path: ['features', 'features'] }], null],
  ['that a row took along', null, [{ message: 'Down', path: ['features', 'features', 3] }], null],
])('reads a list %s', async (_what, features, errors, shown) => {
  const { client } = await signedInClient(sandbox);
  const answer = { data: { features: { __typename: 'Features', features } }, errors };
  const fetch = async () => new Response(JSON.stringify(answer));
  const variables = { residencyId: 'residency-living-in' };
  const { data, error } = await client.query(flagsQuery, variables, { fetch }).toPromise();
  expect({ features: data?.features ?? null }).toMatchObject({ features: shown });
  expect(error?.graphQLErrors ?? []).toHaveLength(errors.length);
  // To the next part of the page that asks, null would be an answer.
  expect(client.readQuery(flagsQuery, variables)?.data?.features).not.toBeNull();
});

it('shows all messages where the pictures of one can’t be told', async () => {
  const { client } = await signedInClient(sandbox);
  const nodes = [null, [{ __typename: 'InboxFileAttachment', id: 'sink' }]].map(
    (attachments, place) => ({ __typename: 'InboxAttachmentMessage', id: place, attachments }),
  );
  const messages = { __typename: 'InboxMessageConnection', nodes };
  const path = ['inboxMessages', 'messages', 'nodes', 0, 'attachments'];
  const answer = {
    data: { inboxMessages: { __typename: 'InboxMessages', messages } },
    errors: [{ message: 'Down', path }],
  };
  const fetch = async () => new Response(JSON.stringify(answer));
  const variables = { residencyId: 'residency-living-in' };
  const { data } = await client.query(picturesQuery, variables, { fetch }).toPromise();
  expect(data?.inboxMessages).toMatchObject({
    messages: { nodes: [{ attachments: [] }, { attachments: [{ id: 'sink' }] }] },
  });
});

it('doesn’t take a resident without a list of homes for one without a home', async () => {
  const { client } = await signedInClient(sandbox);
  const answer = { data: { units: { __typename: 'Units', units: null } } };
  const fetch = async () => new Response(JSON.stringify(answer));
  expect((await client.query(unitsQuery, {}, { fetch }).toPromise()).error).toBeDefined();
});

it('answers with a failure where a feature’s share in the cache throws', async () => {
  const fail = () => {
    throw new Error('A fault');
  };
  provideCacheEntries(() => [
    {
      resolvers: { Residency: { status: fail } },
      updates: { updateResidencyOnboardingStatus: fail },
    },
  ]);
  const { client } = await signedInClient(sandbox);
  const residencyId = 'residency-living-in';
  const change = () =>
    client.mutation(onboardingMutation, { input: { residencyId, status: 'Complete' } }).toPromise();
  const read = () => client.query(residencyQuery, { residencyId }).toPromise();
  for (const ask of [change, read, change, read]) {
    expect((await ask()).error?.message).toContain('A fault');
  }
  // Others still get theirs.
  const { data } = await client.query(onboardingQuery, { residencyId }).toPromise();
  expect(data?.residency).toMatchObject({ onboardingStatus: 'Complete' });
});

it('shows what a mutation will do at once, and takes it back when it fails', async () => {
  provideCacheEntries(() => [
    {
      optimistic: {
        updateResidencyOnboardingStatus: ({ input }) => ({
          __typename: 'Residency',
          id: (input as { residencyId: string }).residencyId,
          onboardingStatus: (input as { status: string }).status,
        }),
      },
    },
  ]);
  const { client } = await signedInClient(sandbox);
  const variables = { residencyId: 'residency-living-in' };
  const shown: unknown[] = [];
  await client.query(onboardingQuery, variables).toPromise();
  const { unsubscribe } = client.query(onboardingQuery, variables).subscribe(({ data }) => {
    const answer = data?.residency;
    shown.push(answer?.__typename === 'Residency' && answer.onboardingStatus);
  });
  const change = (status: 'Bypassed' | 'InProgress') =>
    client.mutation(onboardingMutation, { input: { ...variables, status } }).toPromise();

  const field = 'updateResidencyOnboardingStatus';
  await sandbox.answer({ field, answer: { problem: 'GenericProblem' }, times: 1 });
  await change('Bypassed');
  await Promise.all([change('InProgress'), change('InProgress')]);
  unsubscribe();
  const changes = shown.filter((status, place) => status !== shown[place - 1]);
  expect(changes).toEqual(['Complete', 'Bypassed', 'Complete', 'InProgress']);

  // A first question about the same record meanwhile is answered too.
  await sandbox.answer({ field, delay: 100, times: 1 });
  const changing = change('Bypassed');
  const { data } = await client.query(residencyQuery, variables).toPromise();
  expect(data?.residency).toMatchObject({ status: 'Current' });
  await changing;
});

it.each([
  { what: 'two older answers come after it', before: [500, 700] },
  { what: 'the second of two older answers comes after it', before: [100, 700] },
  { what: 'an older answer comes after the same was asked in vain', before: [700], after: 503 },
])('keeps what a mutation has changed when $what', async ({ before, after }) => {
  const { client, requestsFor } = await signedInClient(sandbox);
  const field = 'residency';
  const variables = { residencyId: 'residency-living-in' };
  const read = () => client.readQuery(onboardingQuery, variables)?.data?.residency;
  await client.query(onboardingQuery, variables).toPromise();
  const { unsubscribe } = client.query(onboardingQuery, variables).subscribe(() => {});
  const ask = async () => {
    const count = (await requestsFor(field)).length;
    void client.query(onboardingQuery, variables, { requestPolicy: 'network-only' }).toPromise();
    while ((await requestsFor(field)).length === count) await sleep(10);
  };
  const data = { __typename: 'Residency', id: variables.residencyId, onboardingStatus: 'Complete' };
  for (const delay of before) {
    await sandbox.answer({ field, answer: { data }, delay, times: 1 });
    await ask();
  }
  await sleep(200);
  await client
    .mutation(onboardingMutation, { input: { ...variables, status: 'Bypassed' } })
    .toPromise();
  if (after) await sandbox.answer({ field, answer: { status: after }, times: 1 });
  if (after) await ask();
  await sleep(800);
  expect(read()).toMatchObject({ onboardingStatus: 'Bypassed' });
  unsubscribe();
});

it('brings what an answer says that came too late to keep what a mutation has changed', async () => {
  const { client, requestsFor } = await signedInClient(sandbox);
  const residencyId = 'residency-living-in';
  const read = () => client.readQuery(residencyQuery, { residencyId })?.data?.residency;
  await client.query(residencyQuery, { residencyId }).toPromise();
  const { unsubscribe } = client.query(residencyQuery, { residencyId }).subscribe(() => {});
  const ask = async (delay: number) => {
    const count = (await requestsFor('residency')).length;
    await sandbox.answer({ field: 'residency', delay, times: 1 });
    const answer = client.query(residencyQuery, { residencyId }, { requestPolicy: 'network-only' });
    const end = answer.toPromise();
    while ((await requestsFor('residency')).length === count) await sleep(10);
    return { end };
  };
  const before = await ask(300);
  await sandbox.patchState('Living in', { residencies: { [residencyId]: { status: 'Past' } } });
  await ask(1500);
  await before.end;
  expect(read()).toMatchObject({ status: 'Current' });
  const input = { residencyId, status: 'Bypassed' as const };
  await client.mutation(onboardingMutation, { input }).toPromise();
  while ((read() as { status?: string }).status !== 'Past') await sleep(10);
  unsubscribe();
});
