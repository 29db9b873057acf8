import { Datadog } from '@/shared/monitoring/datadog';
import { secureStore } from '@/shared/platform/secure-store';

/**
 * What the answer of a sign-in page is good with. Residents leave that page, to fetch a code from their
 * mail, and the phone may end the app meanwhile: the page still leads to a sign-in when it is finished.
 */
export type UnfinishedSignIn = { url: string; state: string; codeVerifier?: string };

const key = 'unfinishedSignIn';

export function getUnfinishedSignIn(): UnfinishedSignIn | null {
  try {
    return JSON.parse(secureStore.getItem(key) ?? 'null');
  } catch (error) {
    Datadog.logError('Auth: Failed to read the unfinished sign-in', { error });
    return null;
  }
}

/** Without it only the page that is open now leads to a sign-in: no reason to stop. */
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
