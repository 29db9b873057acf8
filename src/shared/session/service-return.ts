import { AppState } from 'react-native';
import { createGraphQLClient } from '@/shared/api/create-client';
import { joinUrl } from '@/shared/configuration/join-url';
import type { DiscoveryDocument } from './auth-types';
import { getUnits } from './fetch-units';
import { checkTokenEndpoint, fetchDiscovery, fetchUserInfo, isRefusal } from './identity-service';

const RETRY_MS = 5_000;

/**
 * Asks again and again, and when the app comes back to the foreground, until all servers that a session needs
 * answer. A refusal of the access token is an answer too: the session deals with it.
 */
export async function untilServiceAnswers(
  { baseUrl, accessToken }: { baseUrl: string; accessToken?: string },
  signal: AbortSignal,
): Promise<DiscoveryDocument> {
  for (;;) {
    await nextTry(signal);
    try {
      const discovery = await fetchDiscovery(baseUrl);
      if (accessToken) await checkSession(baseUrl, accessToken, discovery);
      return discovery;
    } catch (error) {
      if (signal.aborted) throw error;
    }
  }
}

async function checkSession(baseUrl: string, accessToken: string, discovery: DiscoveryDocument) {
  try {
    await fetchUserInfo({ accessToken, discovery });
  } catch (error) {
    if (!isRefusal(error)) throw error;
    // The token has run out: the session asks for a new one first.
    return checkTokenEndpoint(discovery);
  }
  let isRevoked = false;
  const client = createGraphQLClient({
    url: joinUrl(baseUrl, '/graphql'),
    getAccessToken: async () => accessToken,
    isTokenExpired: () => false,
    onSessionRevoked: () => (isRevoked = true),
  });
  await getUnits(client).catch((error: unknown) => {
    if (!isRevoked) throw error;
  });
}

function nextTry(signal: AbortSignal): Promise<void> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(done, RETRY_MS);
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') done();
    });
    signal.addEventListener('abort', stop);

    function done() {
      clean();
      resolve();
    }
    function stop() {
      clean();
      reject(signal.reason);
    }
    function clean() {
      clearTimeout(timer);
      subscription.remove();
      signal.removeEventListener('abort', stop);
    }
  });
}
