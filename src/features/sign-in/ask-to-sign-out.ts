import { waitFor } from 'xstate';
import { i18n } from '@/shared/localization/i18n';
import { showNativeAlert } from '@/shared/platform/native-alert';
import { authActor } from '@/shared/session/auth-actor';
import { logout } from '@/shared/session/logout';
import { isAwaitingSignInSelector, isLoggedInSelector } from '@/shared/session/selectors';

let isAsking = false;

/**
 * A link can sign out, and any app or web page can open a link: so the resident is asked. Gives false when
 * they stay, or when nobody is signed in.
 */
export async function askToSignOut(): Promise<boolean> {
  // A link may have launched the app, whose session is still on its way.
  const snapshot = await waitFor(
    authActor,
    (state) => isLoggedInSelector(state) || isAwaitingSignInSelector(state),
  );
  if (isAsking || !isLoggedInSelector(snapshot)) return false;
  isAsking = true;
  const t = i18n.getFixedT(null, 'common', 'auth.logOutByLink');
  const isSure = await new Promise<boolean>((resolve) =>
    showNativeAlert(t('title'), t('message'), [
      { text: i18n.t('cancel'), onPress: () => resolve(false) },
      { text: t('confirm'), onPress: () => resolve(true) },
    ]),
  );
  isAsking = false;
  // When the session has ended meanwhile, signing out would delete the drafts that wait for the resident.
  if (isSure && isLoggedInSelector(authActor.getSnapshot())) logout();
  return isSure;
}
