import { randomUUID } from 'expo-crypto';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Constants } from '@/shared/configuration/constants';
import { Datadog } from '@/shared/monitoring/datadog';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { getDeviceModel, getOS, getSystemVersion } from '@/shared/platform/device';
import { useUserInfo } from '@/shared/session/session-hooks';
import type { Unit } from '@/shared/session/units';
import { WebPage } from '@/shared/web-page/web-page';
import { blockFormsOffline } from './block-forms-offline';
import { GenericError } from './generic-error';
import { NetworkStateManager } from './network-state-manager';
import { createVhost, getHomePageUri } from './portal-hosts';
import { ProgressBar } from './progress-bar';
import { usePageEvents } from './use-page-events';
import { usePortalLoads } from './use-portal-loads';
import { useUserAgent } from './use-user-agent';

type WebViewCoreProps = {
  unit: Unit;
  /** Of the portal, with query and fragment; its start when left out. */
  path?: string;
};

/** The portal site of a home, with its resident signed in. */
export function WebViewCore({ unit, path }: WebViewCoreProps) {
  const { t } = useTranslation('common');
  const vhost = createVhost(unit.vhostUrl);
  const loads = usePortalLoads();
  const { load, error } = loads;
  const handlers = usePageEvents(vhost, loads);
  const userAgent = useUserAgent();
  const email = useUserInfo()?.email;
  useMountLogs();

  if (error) return <GenericError kind={error} />;
  return (
    <View style={styles.fill}>
      <NetworkStateManager />
      <View style={styles.fill}>
        {load.token && userAgent && (
          <WebPage
            // A phone's view ignores an address that it shows already.
            key={load.number}
            title={t('navigation.home')}
            address={getHomePageUri(vhost, { url: path, unit_uid: unit.uuid })}
            headers={{
              Authorization: `Bearer ${load.token}`,
              'X-Device-Model': getDeviceModel(),
              'X-OS-Type': getOS(),
              'X-OS-Version': getSystemVersion(),
              'X-Package-Hash': Constants.VERSION_NUMBER,
              ...(email && { 'X-User-Email': email }),
            }}
            userAgent={userAgent}
            script={blockFormsOffline}
            // All messages come through, so that those without a right to act are reported.
            trusts={() => true}
            loadingSign={null}
            {...handlers}
          />
        )}
        {load.openedAt ? (
          <ProgressBar navProgress={load.progress} />
        ) : (
          <LoadingSpinner style={StyleSheet.absoluteFill} />
        )}
      </View>
    </View>
  );
}

function useMountLogs() {
  useEffect(() => {
    const id = randomUUID();
    Datadog.logDebug(`WebViewCore mounted: ${id}`);
    return () => Datadog.logDebug(`WebViewCore unmounted: ${id}`);
  }, []);
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
