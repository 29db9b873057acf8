import { Datadog } from '@/shared/monitoring/datadog';
import { secureStore } from '@/shared/platform/secure-store';

/**
 * What is needed to read the answer of a sign-in page. It is stored because the phone may end the app while
 * the resident fetches a code from their mail: the page then still signs them in.
 */
type UnfinishedSignIn = { url: string; state: string; codeVerifier?: string };

const key = 'unfinishedSignIn';

export function getUnfinishedSignIn(): UnfinishedSignIn | null {
  try {
    return JSON.parse(secureStore.getItem(key) ?? 'null');
  } catch (error) {
    Datadog.logError('Auth: Failed to read the unfinished sign-in', { error });
    return null;
  }
}

/** When this fails, the sign-in goes on: it is needed only if the phone ends the app meanwhile. */
export function keepUnfinishedSignIn(signIn: UnfinishedSignIn) {
  try {
    secureStore.setItem(key, JSON.stringify(signIn));
  } catch (error) {
    Datadog.logError('Auth: Failed to keep the unfinished sign-in', { error });
  }
}

export const forgetUnfinishedSignIn = (): Promise<void> =>
  secureStore.deleteItem(key).catch((error: unknown) => {
    Datadog.logError('Auth: Failed to forget the unfinished sign-in', { error });
  });
