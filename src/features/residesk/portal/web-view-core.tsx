import { randomUUID } from 'expo-crypto';
import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Constants } from '@/shared/configuration/constants';
import { Datadog } from '@/shared/monitoring/datadog';
import { useWhenInFront } from '@/shared/navigation/use-when-in-front';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { onBackKey } from '@/shared/platform/back-key';
import { onReconnect } from '@/shared/platform/connection';
import { getDeviceModel, getOS, getSystemVersion } from '@/shared/platform/device';
import { finishHearthlaneLogoutAfterResideskLogout } from '@/shared/session/logout';
import { useUserInfo } from '@/shared/session/session-hooks';
import type { Unit } from '@/shared/session/units';
import type { NavigationRule } from '@/shared/web-page/page-rules';
import {
  WebPage,
  type PageFailure,
  type PageState,
  type WebPageHandle,
} from '@/shared/web-page/web-page';
import { debouncedOpenURL } from '../actions/debounced-open-url';
import { handlePageMessage } from '../actions/handle-page-message';
import { rootStore, useStores } from '../store/root-store';
import { GenericError } from './generic-error';
import { blockFormsOffline } from './block-forms-offline';
import { isOffline, userAgentOf } from './network-state';
import { NetworkStateManager } from './network-state-manager';
import { createVhost, getHomePageUri } from './portal-hosts';
import { appScheme, decidePortalNavigation, isRedirectPage } from './portal-pages';
import { ErrorScreenKind, judgeFailure, USABLE_MS } from './portal-steps';
import { interactiveProgress, ProgressBar } from './progress-bar';
import { tellTyping } from './tell-typing';
import { forgetTyping, hearTyping, isTextTyped, letPass } from './typed-text';
import { usePortalSession } from './use-portal-session';
import { useSessionRenewal } from './use-session-renewal';
import { WebViewError } from './web-view-error';

const hasNoNetwork = () => isOffline(rootStore.getState());

type WebViewCoreProps = {
  unit: Unit;
  /** Of the portal, with query and fragment; its start when left out. */
  path?: string;
  /** The cookies of earlier sessions are deleted: before that, nothing may load. */
  isClean: boolean;
  /** From an error screen to where the resident starts. */
  onHome: () => void;
};

/** The portal site of a home, with its resident signed in. */
export function WebViewCore({ unit, path, isClean, onHome }: WebViewCoreProps) {
  const { t } = useTranslation('common');
  const { state, send } = usePortalSession();
  const userAgent = useStores(userAgentOf);
  const [progress, setProgress] = useState(0);
  const latestAddress = useRef('');
  const loadedAt = useRef(0);
  const page = useRef<WebPageHandle>(null);
  const headers = usePortalHeaders(state.token);
  const vhost = createVhost(unit.vhostUrl);
  const { isRenewing, renew } = useSessionRenewal(unit);
  useMountLogs();
  const hasPage = state.step !== 'failed';
  useEffect(() => forgetTyping, [hasPage]);
  // Each of its starts shows the home that is open in the app, whichever the page before had.
  useEffect(() => rootStore.setState({ selectedUnitUrl: null, openUnitUid: null }), [state.token]);
  const isOpen = state.step === 'open';
  useEffect(() => {
    if (isOpen) rootStore.setState({ openUnitUid: unit.uuid });
  }, [isOpen, unit.uuid]);

  const hear = async (said: Parameters<typeof handlePageMessage>[0]) => {
    const action = await handlePageMessage(said, vhost);
    if (action?.type !== 'SESSION_TIMED_OUT') return;
    // A page that says so at once has nothing else to show; on any other, a form may be half filled.
    const isInUse =
      state.step === 'open' && (isTextTyped() || Date.now() - loadedAt.current > USABLE_MS);
    if (isInUse) renew();
    else send({ type: 'refused', at: Date.now() });
  };

  const decide: NavigationRule = (navigation) => {
    const { address, origin } = navigation;
    const message = 'WebView onShouldStartLoadWithRequest called';
    // An action of the page is written into the address, whole.
    Datadog.logInfo(message, { url: address.startsWith(appScheme) ? appScheme : address });

    const decision = decidePortalNavigation(navigation, { vhost, isOffline: hasNoNetwork() });
    if (decision === 'load') return 'load';
    if (decision === 'openByPhone') {
      letPass(address);
      return 'openOutside';
    }
    if (decision === 'signOut') finishHearthlaneLogoutAfterResideskLogout();
    if (decision === 'openOutside') debouncedOpenURL(address);
    if (decision === 'act') void hear({ text: address, origin });
    if (decision === 'signIn') {
      Datadog.addError(new WebViewError('Webview navigating to Talmery'), {
        webView: { previousUrl: latestAddress.current },
      });
      const pageLeft = state.step === 'open' ? 'beneath' : undefined;
      if (pageLeft) renew();
      send({ type: 'failed', error: ErrorScreenKind.GENERIC, pageLeft });
    }
    return 'refuse';
  };

  const follow = ({ address, progress: loaded }: PageState) => {
    latestAddress.current = address;
    if (loaded < 1) loadedAt.current = Date.now();
    if (isRedirectPage(address, vhost)) return;
    setProgress(loaded);
    if (loaded >= interactiveProgress) send({ type: 'opened', at: Date.now() });
  };

  const fail = (failure: PageFailure) => {
    const isRedirect = isRedirectPage(failure.address, vhost);
    const { then, report, message } = judgeFailure(failure, {
      isRedirect,
      isOffline: hasNoNetwork(),
    });
    const error = new WebViewError(message);
    const context = { webViewError: failure };
    if (report === 'error') Datadog.addError(error, context);
    else Datadog[report](message, { error, ...context });

    if (then === 'refused') send({ type: then, at: Date.now(), refusal: failure });
    else if (then === 'processGone') send({ type: then, at: Date.now() });
    else if (then !== 'shown') {
      // Or the page that the resident goes back to would be refused again.
      if (failure.stays && failure.status === 401) renew();
      send({ type: 'failed', error: then, pageLeft: failure.stays && 'one step back' });
    }
  };

  const goBack = () => {
    if (state.pageLeft === 'one step back') page.current?.goBack();
    send({ type: 'wentBack' });
  };
  const isInterrupted = state.step === 'interrupted';
  useBackWithNetwork(isInterrupted, goBack);

  if (!hasPage && state.error) return <GenericError kind={state.error} onHome={onHome} />;
  return (
    <View style={styles.fill}>
      <NetworkStateManager />
      <View style={styles.fill} aria-hidden={isInterrupted}>
        {headers && isClean && userAgent && (
          <WebPage
            ref={page}
            title={t('navigation.home')}
            address={getHomePageUri(vhost, { url: path, unit_uid: unit.uuid })}
            headers={headers}
            userAgent={userAgent}
            script={blockFormsOffline + tellTyping}
            // All messages come through, so that those without a right to act are reported.
            trusts={() => true}
            onMessage={({ data, origin, answer }) =>
              hearTyping(data) || void hear({ text: data, origin, answer })
            }
            decide={decide}
            onChange={follow}
            onFail={fail}
            keepsPageBefore
            loadingSign={null}
          />
        )}
        {state.step === 'open' ? (
          <ProgressBar navProgress={progress} />
        ) : (
          <LoadingSpinner style={StyleSheet.absoluteFill} />
        )}
      </View>
      {isInterrupted && state.error && (
        <View style={StyleSheet.absoluteFill}>
          <GenericError
            kind={state.error}
            onGoBack={goBack}
            isGettingReady={isRenewing}
            onHome={onHome}
          />
        </View>
      )}
    </View>
  );
}

/** When an error screen has covered a page in use, the phone's Back and the next network lead back to it. */
function useBackWithNetwork(isInterrupted: boolean, onGoBack: () => void) {
  const goBack = useEffectEvent(onGoBack);
  // Only when this screen is in front: in a browser, going back would close the page above it.
  const whenInFront = useWhenInFront();
  useEffect(() => {
    if (!isInterrupted) return undefined;
    const stop = onReconnect(() => {
      stop();
      whenInFront(() => goBack());
    });
    return stop;
  }, [isInterrupted, whenInFront]);
  const isFocused = useIsFocused();
  const isInFront = isInterrupted && isFocused;
  useEffect(() => (isInFront ? onBackKey(() => goBack()) : undefined), [isInFront]);
}

/** The headers that sign the resident in; undefined until there is a token. */
function usePortalHeaders(token: string | undefined): Record<string, string> | undefined {
  const email = useUserInfo()?.email;
  if (!token) return undefined;
  return {
    Authorization: `Bearer ${token}`,
    'X-Device-Model': getDeviceModel(),
    'X-OS-Type': getOS(),
    'X-OS-Version': getSystemVersion(),
    'X-Package-Hash': Constants.VERSION_NUMBER,
    ...(email && { 'X-User-Email': email }),
  };
}

function useMountLogs() {
  useEffect(() => {
    const id = randomUUID();
    Datadog.logDebug(`WebViewCore mounted: ${id}`);
    return () => Datadog.logDebug(`WebViewCore unmounted: ${id}`);
  }, []);
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
