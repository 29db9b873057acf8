import type { SessionAccess } from '@/shared/api/auth-exchange';
import { createGraphQLClient } from '@/shared/api/create-client';
import { isTokenExpired } from '@/shared/session/tokens';
import type { TestSandbox } from '../../../../sandbox/testing/sandbox-client';

type Session = Partial<Pick<SessionAccess, 'isTokenExpired'>> & {
  getAccessToken?: jest.Mock<Promise<string>, ['proactive' | 'reactive']>;
};

/**
 * The app's own client for a resident of the stand-in servers. Tests of a feature's cache entries call
 * `provideCacheEntries` first, then write with a mutation, read back and compare.
 */
export async function signedInClient(
  sandbox: TestSandbox,
  resident: Parameters<TestSandbox['signIn']>[0] = 'Living in',
  session: Session = {},
) {
  let { accessToken } = await sandbox.signIn(resident);
  const access = {
    isTokenExpired,
    onSessionRevoked: jest.fn(),
    getAccessToken: jest.fn(async (mode: 'proactive' | 'reactive') => {
      if (mode === 'reactive' || isTokenExpired(accessToken, 5)) {
        ({ accessToken } = await sandbox.signIn(resident));
      }
      return accessToken;
    }),
    ...session,
  };
  const consoleLog = jest.spyOn(console, 'log').mockImplementation(() => {});
  const client = createGraphQLClient({ url: `${sandbox.url}/graphql`, ...access });
  consoleLog.mockRestore();

  return {
    client,
    ...access,
    requestsFor: sandbox.requestsFor,
  };
}
