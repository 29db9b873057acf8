import { CombinedError } from '@urql/core';
import { judgeAnswer } from './judge-answer';

const wallet = { __typename: 'Wallet' };
const problem = { __typename: 'GenericProblem', message: 'Not today' };
const down = (part: string, code?: string) =>
  new CombinedError({ graphQLErrors: [{ message: 'Down', path: [part], extensions: { code } }] });
const lost = new CombinedError({ networkError: new Error('Lost') });

test.each([
  { data: { wallet, fee: null }, isShown: true },
  { data: { wallet, fee: null }, error: down('fee'), isShown: false, fault: 'Down' },
  { data: { wallet, fee: null }, error: down('fee'), inParts: true, isShown: true, fault: 'Down' },
  // Null is an answer, too, where the error is about something else.
  { data: { wallet, fee: null }, error: down('wallet'), isShown: true, fault: 'Down' },
  { data: { wallet: problem }, isShown: false, fault: 'Not today' },
  { data: { wallet: problem }, inParts: true, isShown: true },
  // A problem that came in place of what was known.
  { data: { wallet }, error: down('wallet', 'OldProblem'), isShown: true, fault: 'OldProblem' },
  { data: undefined, error: lost, isShown: false, fault: 'Lost' },
])('%j', ({ data, error, inParts, isShown, fault }) => {
  const judged = judgeAnswer(data, error, inParts);
  expect(judged.shown).toBe(isShown ? data : undefined);
  expect(judged.fault?.message ?? '').toContain(fault ?? '');
  expect(judged.fault === undefined).toBe(fault === undefined);
});
