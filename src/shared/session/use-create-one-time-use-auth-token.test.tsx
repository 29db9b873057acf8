import { act, renderHook } from '@testing-library/react-native';
import { Component, type ReactNode } from 'react';
import { Provider } from 'urql';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { testSandbox } from '../../../sandbox/testing/test-sandbox';
import { useCreateOneTimeUseAuthToken } from './use-create-one-time-use-auth-token';

const sandbox = testSandbox();

it('gives a new token each time, and hands a failure to the error boundary', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const { client } = await signedInClient(sandbox);
  const messages: string[] = [];
  class Boundary extends Component<{ children?: ReactNode }> {
    override state = { hasFailed: false };
    static getDerivedStateFromError = () => ({ hasFailed: true });
    override componentDidCatch({ message }: Error) {
      messages.push(message);
    }
    override render() {
      if (this.state.hasFailed) return null;
      return <Provider value={client}>{this.props.children}</Provider>;
    }
  }
  const ask = async () => {
    const { result } = await renderHook(useCreateOneTimeUseAuthToken, { wrapper: Boundary });
    return act(() => result.current('utility_concierge'));
  };

  const tokens = [await ask(), await ask()];
  expect(tokens).toEqual([expect.any(String), expect.any(String)]);
  expect(new Set(tokens).size).toBe(2);

  const answers = [{ problem: 'GenericProblem', message: 'No.' }, { error: 'UNKNOWN_ERROR' }];
  for (const answer of answers) {
    await sandbox.answer({ field: 'createOneTimeUseAuthToken', answer, times: 1 });
    expect(await ask()).toBeUndefined();
  }
  expect(messages).toEqual([
    'useCreateOneTimeUseAuthToken GraphQL problem: No.',
    'useCreateOneTimeUseAuthToken GraphQL error',
  ]);
});
