import { Datadog } from '@/shared/monitoring/datadog';
import { authActor } from '@/shared/session/auth-actor';
import { logout } from '@/shared/session/logout';
import type { CreateActionHandler } from './portal-action';

/** The session's part: whoever leaves the portal leaves the app. */
export const webviewActionHandler: CreateActionHandler = () => async (action) => {
  switch (action.type) {
    case 'LOGOUT':
      logout();
      return true;
    case 'LOGGED_OUT':
      Datadog.logWarn('Webview: User was forced logged out');
      logout();
      return true;
    case 'SESSION_TIMED_OUT':
      // The web view signs in again with what this brings.
      Datadog.logWarn('Webview: Session timed out');
      authActor.send({ type: 'REFRESH_TOKEN_REACTIVE' });
      return true;
    case 'SWITCH_UNIT':
      // The home that the page shows is its own matter. The app's stays selected.
      return true;
    default:
      return false;
  }
};
