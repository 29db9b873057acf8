import { Constants } from '@/shared/configuration/constants';
import { DeviceInfoError } from '@/shared/errors/errors';
import { Datadog } from '@/shared/monitoring/datadog';
import { followConnection } from '@/shared/platform/connection';
import { getWebViewUserAgent } from '@/shared/platform/device';
import { rootStore, type RootStore } from '../store/root-store';
import { capabilities, serializeCapabilities } from './capabilities';
import { appName } from './portal-hosts';

const change = (news: Partial<RootStore['networkState']>) =>
  rootStore.setState(({ networkState }) => ({ networkState: { ...networkState, ...news } }));

followConnection(({ isConnected = false }) => change({ isConnected, isReported: true }));
getWebViewUserAgent()
  .catch((error: Error) => {
    Datadog.addError(new DeviceInfoError(error.message), { error });
    return 'unknown';
  })
  .then((deviceUserAgent) => change({ deviceUserAgent }));

export const isOffline = ({ networkState }: RootStore): boolean =>
  networkState.isReported && !networkState.isConnected;

/** Tells the portal what this app is and can do. */
const userAgentSuffix = () => {
  const app = `OstrelMobileApp-${appName}/android/${Constants.BUILD_NUMBER}`;
  return `${serializeCapabilities(capabilities)} (${app})`;
};

export const userAgentOf = ({ networkState }: RootStore): string | undefined =>
  networkState.deviceUserAgent && `${networkState.deviceUserAgent} ${userAgentSuffix()}`;
