import {
  makeErrorResult,
  makeOperation,
  type Exchange,
  type Operation,
  type OperationResult,
} from '@urql/core';
import { filter, makeSubject, map, merge, pipe } from 'wonka';

/** What the client needs of the session, handed in so that neither imports the other. */
export type SessionAccess = {
  /** "proactive" gives the stored token while it is good, "reactive" always asks for a new one. */
  getAccessToken: (mode: 'proactive' | 'reactive') => Promise<string>;
  isTokenExpired: (token: string, skewSeconds: number) => boolean;
  onSessionRevoked: () => void;
};

const withToken = (operation: Operation, token: string, hasNewToken = false) => {
  const { headers } = operation.context.fetchOptions as { headers: Record<string, string> };
  return makeOperation(operation.kind, operation, {
    ...operation.context,
    hasNewToken,
    fetchOptions: { headers: { ...headers, Authorization: `Bearer ${token}` } },
  });
};

/** A mutation that brought data has been carried out: sent again, it would be carried out twice. */
const canBeSentAgain = ({ operation, data }: OperationResult) =>
  operation.kind === 'query' || Object.values(data ?? {}).every((answer) => answer == null);

/**
 * Adds the access token. Operations wait while it is renewed. When the API forbids one, the token is renewed
 * and the operation sent once more.
 */
export const createAuthExchange =
  ({ getAccessToken, isTokenExpired, onSessionRevoked }: SessionAccess): Exchange =>
  ({ forward }) =>
  (operations$) => {
    const resumed = makeSubject<Operation>();
    const failed = makeSubject<OperationResult>();
    let waiting: Operation[] = [];
    let token: string | undefined;
    let isRefreshing = false;

    const stopWaiting = ({ key }: Operation) => {
      waiting = waiting.filter((other) => other.key !== key);
    };
    const waitForToken = (operation: Operation, mode: 'proactive' | 'reactive') => {
      // A query that already waits isn't sent twice. Equal mutations have different keys, so each is sent.
      stopWaiting(operation);
      waiting.push(operation);
      if (!isRefreshing) void refresh(mode);
    };

    async function refresh(mode: 'proactive' | 'reactive') {
      isRefreshing = true;
      const tokenBefore = token;
      let answer: (operation: Operation) => void;
      try {
        const fresh = await getAccessToken(mode);
        token = fresh;
        // With proactive renewal switched off, the token is still the old one: then a forbidden
        // operation hasn't had its one chance with a new token yet.
        const isNew = mode === 'reactive' || (tokenBefore !== undefined && fresh !== tokenBefore);
        answer = (operation) => resumed.next(withToken(operation, fresh, isNew));
      } catch (cause) {
        const error = cause instanceof Error ? cause : new Error(String(cause));
        answer = (operation) => failed.next(makeErrorResult(operation, error));
      }
      isRefreshing = false;
      const operations = waiting;
      waiting = [];
      operations.forEach(answer);
    }

    const isReady = (operation: Operation) => {
      if (operation.kind === 'teardown') {
        stopWaiting(operation);
        return true;
      }
      if (token && !isRefreshing && !isTokenExpired(token, 5)) return true;
      waitForToken(operation, 'proactive');
      return false;
    };

    const isForCaller = (result: OperationResult) => {
      const codes = result.error?.graphQLErrors.map(({ extensions }) => extensions?.code) ?? [];
      if (codes.includes('SESSION_REVOKED')) onSessionRevoked();
      else if (
        codes.includes('FORBIDDEN') &&
        !result.operation.context.hasNewToken &&
        canBeSentAgain(result)
      ) {
        waitForToken(result.operation, 'reactive');
        return false;
      }
      return true;
    };

    void refresh('proactive');
    const ready$ = pipe(
      operations$,
      filter(isReady),
      map((operation) =>
        operation.kind === 'teardown' || !token ? operation : withToken(operation, token),
      ),
    );
    const answered$ = pipe(merge([ready$, resumed.source]), forward, filter(isForCaller));
    return merge([answered$, failed.source]);
  };
