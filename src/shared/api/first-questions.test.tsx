import { renderHook, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { FeaturesQuery } from '@/shared/residency/use-features';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { withClient } from '@/shared/session/testing/with-client';
import { testSandbox } from '../../../sandbox/testing/test-sandbox';
import { askFirstQuestions, provideFirstQuestions } from './first-questions';
import { useAnswer } from './use-answer';
import { useQuery } from './use-query';

const sandbox = testSandbox();
const question = { query: FeaturesQuery, variables: { residencyId: 'residency-living-in' } };

const openPage = async () => {
  AppState.currentState = 'active';
  const { client, requestsFor } = await signedInClient(sandbox);
  provideFirstQuestions(() => [question.query]);
  askFirstQuestions(client, question.variables.residencyId);
  await client.query(question.query, question.variables).toPromise();
  const page = await renderHook(() => useAnswer({ ...question, asksOnFocus: true }), {
    wrapper: withClient(client).Wrapper,
  });
  const count = async () => (await requestsFor('features')).length;
  return { answer: page.result, count };
};

test('a page has what was asked before it opened at once, and asks no second time', async () => {
  const { answer, count } = await openPage();
  expect(answer.current.data).toBeDefined();
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(await count()).toBe(1);
});

test.each([
  ['an error', { error: 'UNKNOWN_ERROR' }],
  ['a problem', { problem: 'GenericProblem' }],
])('%s of before the page opened is never shown, and asked for again', async (_name, failure) => {
  await sandbox.answer({ field: 'features', answer: failure, times: 1 });
  const { answer, count } = await openPage();
  expect(answer.current.failure).toBeUndefined();
  await waitFor(() => expect(answer.current.data).toBeDefined());
  expect(await count()).toBe(2);
});

test('a page whose parts ask the same is drawn once', async () => {
  const { client } = await signedInClient(sandbox);
  await client.query(question.query, question.variables).toPromise();
  const draw = jest.fn(() => [useQuery(question), useQuery(question), useQuery(question)]);
  const { result } = await renderHook(draw, { wrapper: withClient(client).Wrapper });
  for (const { data } of result.current) expect(data).toBeDefined();
  expect(draw).toHaveBeenCalledTimes(1);
});
