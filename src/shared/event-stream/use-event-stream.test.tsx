import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'urql';
import { Datadog } from '@/shared/monitoring/datadog';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { testSandbox } from '../../../sandbox/testing/test-sandbox';
import { useEventStream } from './use-event-stream';

jest.mock('@/shared/session/session-hooks', () => ({ useResidencyId: () => '' }));

const sandbox = testSandbox();

it('says whether the server has recorded the event, and reports only what is odd', async () => {
  const { client, requestsFor } = await signedInClient(sandbox);
  const wrapper = ({ children }: { children?: ReactNode }) => (
    <Provider value={client}>{children}</Provider>
  );
  const { result } = await renderHook(useEventStream, { wrapper });
  const addError = jest.spyOn(Datadog, 'addError').mockImplementation(() => {});
  const send = () => act(() => result.current({ eventName: 'rated', eventData: { rating: 5 } }));
  const errors = [{ message: 'Slow', extensions: {} }];
  const event = { __typename: 'EventStream', eventName: 'rated', eventData: '' };
  const recorded = { createEventStreamEvent: event };
  const nothing = { createEventStreamEvent: null };

  expect(await send()).toBe(true);
  const [{ variables } = {}] = await requestsFor('createEventStreamEvent');
  const input = { eventName: 'rated', eventData: '{"rating":5}', residencyId: '' };
  expect(variables).toEqual({ input });

  const cases = [
    [{ problem: 'GenericProblem' }, false, []],
    [{ none: 'before' }, false, []],
    [{ data: { data: recorded, errors } }, true, ['useEventStream: GraphQL error(s) occurred']],
    [{ data: { data: nothing } }, false, ['useEventStream']],
  ] as const;
  for (const [answer, isRecorded, reports] of cases) {
    const field = 'problem' in answer ? 'createEventStreamEvent' : '/graphql';
    await sandbox.answer({ field, answer, times: 1 });
    addError.mockClear();
    expect(await send()).toBe(isRecorded);
    expect(addError.mock.calls.map(([error]) => (error as Error).message)).toEqual(reports);
  }
});
