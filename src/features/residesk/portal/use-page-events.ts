import { useRef } from 'react';
import { Datadog } from '@/shared/monitoring/datadog';
import { isOffline } from '@/shared/platform/connection';
import { finishHearthlaneLogoutAfterResideskLogout } from '@/shared/session/logout';
import type { NavigationRule } from '@/shared/web-page/page-rules';
import type { PageFailure, PageMessage, PageState } from '@/shared/web-page/web-page';
import { debouncedOpenURL } from '../actions/debounced-open-url';
import { handlePageMessage } from '../actions/handle-page-message';
import type { InternalVhost } from './portal-hosts';
import { appScheme, decidePortalNavigation, isRedirectPage } from './portal-pages';
import { ErrorScreenKind, type usePortalLoads } from './use-portal-loads';
import { WebViewError } from './web-view-error';

/** With these a server sends a form back, filled in, with the mistakes that it has found. */
const formStatuses = [400, 409, 422];

/** What the portal's page says and does, and what follows. */
export function usePageEvents(
  vhost: InternalVhost,
  { loadAnew, fail, noteProgress }: ReturnType<typeof usePortalLoads>,
) {
  const previousUrl = useRef('');

  const hear = async (said: Parameters<typeof handlePageMessage>[0]) => {
    const action = await handlePageMessage(said, vhost);
    if (action?.type === 'SESSION_TIMED_OUT') loadAnew('reactive');
  };
  const onMessage = ({ data, origin, answer }: PageMessage) =>
    void hear({ text: data, origin, answer });

  const decide: NavigationRule = (navigation) => {
    const { address, origin } = navigation;
    const message = 'WebView onShouldStartLoadWithRequest called';
    // An action of the page is written into the address, whole.
    Datadog.logInfo(message, { url: address.startsWith(appScheme) ? appScheme : address });

    const decision = decidePortalNavigation(navigation, { vhost, isOffline: isOffline() });
    switch (decision) {
      case 'load':
        return 'load';
      case 'openByPhone':
        return 'openOutside';
      case 'openOutside':
        debouncedOpenURL(address);
        break;
      case 'act':
        void hear({ text: address, origin });
        break;
      case 'signOut':
        finishHearthlaneLogoutAfterResideskLogout();
        break;
      case 'signIn':
        Datadog.addError(new WebViewError('Webview navigating to Talmery'), {
          webView: { previousUrl: previousUrl.current },
        });
        fail(ErrorScreenKind.GENERIC);
    }
    return 'refuse';
  };

  const onChange = ({ address, progress }: PageState) => {
    previousUrl.current = address;
    if (!isRedirectPage(address, vhost)) noteProgress(progress);
  };

  const onFail = (failure: PageFailure) => {
    const { kind, status = 0, address, stays } = failure;
    const isRedirect = isRedirectPage(address, vhost);
    const report = { webViewError: failure };
    if (kind === 'processGone') {
      Datadog.logWarn('WebView content process was terminated', report);
      loadAnew('proactive');
    } else if (kind !== 'status') {
      const message = 'Error with webview';
      Datadog.logWarn(message, { error: new WebViewError(message), ...report });
      fail(ErrorScreenKind.NO_INTERNET);
    } else if (isRedirect && status === 401) {
      const message = 'Auth: WebView received 401 from redirect URI, attempting token refresh';
      Datadog.logWarn(message, report);
      loadAnew('reactive', failure);
    } else if (isRedirect) {
      const message =
        'Critical Server Issue: OAuth Redirect UI returning unexpected HTTP error code';
      Datadog.addError(new WebViewError(message), report);
      fail(ErrorScreenKind.GENERIC);
    } else {
      const message =
        status === 401
          ? 'Server responding 401 despite successful oauth redirect and valid tokens'
          : 'Error status code received in webview';
      Datadog.logError(message, { error: new WebViewError(message), ...report });
      if (!stays || !formStatuses.includes(status)) fail(ErrorScreenKind.GENERIC);
    }
  };

  return { onMessage, decide, onChange, onFail };
}
