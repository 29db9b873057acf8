import { randomUUID } from 'expo-crypto';
import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Constants } from '@/shared/configuration/constants';
import { Datadog } from '@/shared/monitoring/datadog';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { onBackKey } from '@/shared/platform/back-key';
import { isOffline } from '@/shared/platform/connection';
import { getDeviceModel, getOS, getSystemVersion } from '@/shared/platform/device';
import { useUserInfo } from '@/shared/session/session-hooks';
import type { Unit } from '@/shared/session/units';
import type { PageViewHandle } from '@/shared/web-page/page-view';
import { WebPage } from '@/shared/web-page/web-page';
import { GenericError } from './generic-error';
import { blockFormsOffline } from './block-forms-offline';
import { NetworkStateManager } from './network-state-manager';
import { createVhost, getHomePageUri } from './portal-hosts';
import { ProgressBar } from './progress-bar';
import { tellTyping } from './tell-typing';
import { forgetTyping, mayLeavePortalPage } from './typed-text';
import { usePageEvents } from './use-page-events';
import { usePortalSteps } from './use-portal-steps';
import { useUserAgent } from './use-user-agent';

type WebViewCoreProps = {
  unit: Unit;
  /** Of the portal, with query and fragment; its start when left out. */
  path?: string;
  /** From an error screen to where the resident starts. */
  onHome: () => void;
  onLogOut: () => void;
};

/** The portal site of a home, with its resident signed in. */
export function WebViewCore({ unit, path, onHome, onLogOut }: WebViewCoreProps) {
  const { t } = useTranslation('common');
  const page = useRef<PageViewHandle>(null);
  const vhost = createVhost(unit.vhostUrl);
  const { state, send } = usePortalSteps(page);
  const isCovered = state.error !== undefined;
  const { progress, canGoBack, handlers } = usePageEvents(vhost, isCovered, send);
  const userAgent = useUserAgent();
  const headers = usePortalHeaders(state.token);
  useMountLogs();
  const hasPage = state.step !== 'failed';
  const takesBack = hasPage && (isCovered || canGoBack);
  useFocusEffect(() => {
    if (!takesBack) return;
    return onBackKey(async () => {
      if (isCovered) return send({ type: 'goesBack' });
      // Nothing leads forward again, to what was typed. Without a network, the page before wouldn't come.
      if (isOffline() || !(await mayLeavePortalPage())) return;
      page.current?.goBack();
      send({ type: 'wentBack' });
    });
  }, [takesBack, isCovered, send]);
  useEffect(() => forgetTyping, [hasPage]);

  const errorScreen = state.error && (
    <GenericError
      kind={state.error}
      onGoBack={hasPage ? () => send({ type: 'goesBack' }) : undefined}
      onHome={onHome}
      onLogOut={onLogOut}
    />
  );
  if (!hasPage) return errorScreen;
  const isInterrupted = state.step === 'interrupted';
  return (
    <View style={styles.fill}>
      <NetworkStateManager />
      <View style={styles.fill} aria-hidden={isInterrupted}>
        {headers && userAgent && (
          <WebPage
            ref={page}
            title={t('navigation.home')}
            address={getHomePageUri(vhost, { url: path, unit_uid: unit.uuid })}
            headers={headers}
            userAgent={userAgent}
            script={blockFormsOffline + tellTyping}
            // All messages come through, so that those without a right to act are reported.
            trusts={() => true}
            {...handlers}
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
      {isInterrupted && <View style={StyleSheet.absoluteFill}>{errorScreen}</View>}
    </View>
  );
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
