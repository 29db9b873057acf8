import { act, renderHook, waitFor } from '@testing-library/react-native';
import { HearthlaneBaseError } from '@/shared/errors/errors';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { withClient } from '@/shared/session/testing/with-client';
import { testSandbox } from '../../../sandbox/testing/test-sandbox';
import { graphql } from './graphql';
import { useAnswer } from './use-answer';

const contactQuery = graphql(`
  query QueryTestContact {
    user {
      __typename
      ... on User {
        id
        firstName
        phoneNumber
      }
    }
  }
`);
const nameQuery = graphql(`
  query QueryTestName {
    user {
      __typename
      ... on User {
        id
        firstName
      }
    }
  }
`);
const phoneQuery = graphql(`
  query QueryTestPhone {
    user {
      __typename
      ... on User {
        id
        phoneNumber
      }
    }
  }
`);
const sandbox = testSandbox();

test('an answer is whole once another has brought the rest, also where that is empty', async () => {
  await sandbox.patchState('Living in', { user: { phoneNumber: null } });
  const { client } = await signedInClient(sandbox);
  await client.query(nameQuery, {}).toPromise();
  const fromCache = { requestPolicy: 'cache-only', context: { skipUpgrade: true } } as const;
  const question = { query: contactQuery, variables: {}, ...fromCache };
  const { result } = await renderHook(() => useAnswer({ ...question, isUrgent: false }), {
    wrapper: withClient(client).Wrapper,
  });
  expect(result.current.data).toBeUndefined();
  await act(() => client.query(phoneQuery, {}).toPromise());
  expect(result.current.data?.user).toMatchObject({ firstName: 'Daniel', phoneNumber: null });
});

test.each([{ error: 'UNKNOWN_ERROR' }, { problem: 'GenericProblem' }])(
  'a page that opens waits for a new answer, where all that another page has is %j',
  async (answer) => {
    await sandbox.answer({ field: 'user', answer, times: 1 });
    const { client } = await signedInClient(sandbox);
    const other = client.query(nameQuery, {}).subscribe(() => {});
    await client.query(nameQuery, {}).toPromise();
    const { Wrapper, errors } = withClient(client);
    const question = { query: nameQuery, variables: {}, orThrow: HearthlaneBaseError };
    const { result } = await renderHook(() => useAnswer(question), { wrapper: Wrapper });
    await waitFor(() => expect(result.current?.data).toBeDefined());
    expect(errors).toEqual([]);
    other.unsubscribe();
  },
);
