import { Datadog } from '@/shared/monitoring/datadog';
import { authActor } from '@/shared/session/auth-actor';
import { followForcedLogout, logout } from '@/shared/session/logout';
import type { CreateActionHandler, PortalAction } from './portal-action';

/** The session's part: whoever leaves the portal leaves the app. */
export const webviewActionHandler: CreateActionHandler = (root) => async (action) => {
  switch (action.type) {
    case 'LOGOUT':
      if (root.fileDownloadCollectionStore.isTransferring) root.logoutQuestion.ask();
      else logout();
      return true;
    case 'LOGGED_OUT':
      Datadog.logWarn('Webview: User was forced logged out');
      followForcedLogout();
      return true;
    case 'SESSION_TIMED_OUT':
      // The web view signs in again with what this brings.
      Datadog.logWarn('Webview: Session timed out');
      authActor.send({ type: 'REFRESH_TOKEN_REACTIVE' });
      return true;
    case 'SWITCH_UNIT':
      // The app's home stays selected. Only what the resident downloads follows the page.
      if (root.networkState.isConnected) {
        root.fileDownloadCollectionStore.setSelectedUnitUrl(readUnitUrl(action));
      }
      return true;
    default:
      return false;
  }
};

function readUnitUrl({ payload }: PortalAction): string {
  const unitUrl = payload?.unitUrl;
  if (typeof unitUrl !== 'string') throw new Error('SWITCH_UNIT names no home');
  return unitUrl;
}
