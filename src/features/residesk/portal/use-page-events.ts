import { useRef, useState } from 'react';
import { Datadog } from '@/shared/monitoring/datadog';
import { isOffline } from '@/shared/platform/connection';
import { finishHearthlaneLogoutAfterResideskLogout } from '@/shared/session/logout';
import type { NavigationRule } from '@/shared/web-page/page-rules';
import type { PageFailure, PageMessage, PageState } from '@/shared/web-page/web-page';
import { debouncedOpenURL } from '../actions/debounced-open-url';
import { handlePageMessage } from '../actions/handle-page-message';
import type { InternalVhost } from './portal-hosts';
import { appScheme, decidePortalNavigation, isPortalPage, isRedirectPage } from './portal-pages';
import {
  ErrorScreenKind,
  judgeFailure,
  USABLE_MS,
  type PageLeft,
  type PortalEvent,
} from './portal-steps';
import { interactiveProgress } from './progress-bar';
import { TYPED } from './tell-typing';
import { hearTyping, letPass, pageWithText } from './typed-text';
import { WebViewError } from './web-view-error';

/** Turns what the portal's page says and does into steps of the portal. What follows, those decide alone. */
export function usePageEvents(
  vhost: InternalVhost,
  isCovered: boolean,
  send: (event: PortalEvent) => void,
) {
  const [shown, setShown] = useState({ progress: 0, canGoBack: false });
  const latest = useRef({ address: '', isNext: false });
  const loadedAt = useRef(0);

  const fail = (pageLeft: PageLeft) =>
    send({ type: 'failed', error: ErrorScreenKind.GENERIC, pageLeft });

  const hear = async (said: Parameters<typeof handlePageMessage>[0]) => {
    const action = await handlePageMessage(said, vhost);
    if (action?.type !== 'SESSION_TIMED_OUT') return;
    const at = Date.now();
    // A page that says so at once has nothing else to show; on any other, a form may be half filled.
    const isNew = at - loadedAt.current <= USABLE_MS;
    // Until the next page is there, what is typed is that of the page before.
    if (isNew && pageWithText() && latest.current.isNext) fail('one step back');
    else send({ type: 'refused', at, isInUse: !isNew || pageWithText() !== undefined });
  };

  const onMessage = ({ data, origin, answer }: PageMessage) => {
    // Beneath an error screen, nobody types: what counts is the page to go back to.
    if (!isCovered || !data.startsWith(TYPED)) {
      if (!hearTyping(data)) void hear({ text: data, origin, answer });
    } else if (data === TYPED + (pageWithText() ?? '')) {
      // It is there by itself: after a browser's own Back, or a long way.
      send({ type: 'wentBack' });
      send({ type: 'opened', at: Date.now() });
    }
  };

  const decide: NavigationRule = (navigation) => {
    const { address, origin } = navigation;
    const message = 'WebView onShouldStartLoadWithRequest called';
    // An action of the page is written into the address, whole.
    Datadog.logInfo(message, { url: address.startsWith(appScheme) ? appScheme : address });

    const decision = decidePortalNavigation(navigation, { vhost, isOffline: isOffline() });
    // Beneath an error screen, the page to go back to would lie further away.
    if (decision === 'load') return isCovered && navigation.isTopFrame ? 'refuse' : 'load';
    if (decision === 'openByPhone') {
      letPass(address);
      return 'openOutside';
    }
    if (decision === 'signOut') finishHearthlaneLogoutAfterResideskLogout();
    if (decision === 'openOutside') debouncedOpenURL(address);
    if (decision === 'act') void hear({ text: address, origin });
    if (decision === 'signIn') {
      Datadog.addError(new WebViewError('Webview navigating to Talmery'), {
        webView: { previousUrl: latest.current.address },
      });
      fail('beneath');
    }
    return 'refuse';
  };

  const onChange = ({ address, progress, canGoBack }: PageState) => {
    // A page that leads to the next one tells how far that is, too; the next one begins with 0.
    const isNext = progress === 0 || (progress < 1 && latest.current.isNext);
    latest.current = { address, isNext };
    if (progress < 1) loadedAt.current = Date.now();
    if (isRedirectPage(address, vhost)) return;
    // Other pages don't tell by themselves. Of one that has failed, one can go back to what was typed.
    if (progress === 1 && !isCovered && !isPortalPage(address, vhost)) hearTyping(TYPED);
    setShown({ progress, canGoBack });
    if (progress >= interactiveProgress) send({ type: 'opened', at: Date.now() });
  };

  const onFail = (failure: PageFailure) => {
    const isRedirect = isRedirectPage(failure.address, vhost);
    const { then, report, message } = judgeFailure(failure, {
      isRedirect,
      isOffline: isOffline(),
    });
    const error = new WebViewError(message);
    const context = { webViewError: failure };
    if (report === 'error') Datadog.addError(error, context);
    else Datadog[report](message, { error, ...context });

    if (then === 'refused') send({ type: then, at: Date.now(), refusal: failure });
    else if (then === 'processGone') send({ type: then, at: Date.now() });
    else if (then !== 'shown') {
      send({ type: 'failed', error: then, pageLeft: failure.stays && 'one step back' });
    }
  };

  return { ...shown, handlers: { onMessage, decide, onChange, onFail } };
}
