import { Constants } from '@/shared/configuration/constants';
import { DeviceInfoError } from '@/shared/errors/errors';
import { Datadog } from '@/shared/monitoring/datadog';
import { followConnection, type ConnectionReport } from '@/shared/platform/connection';
import { getWebViewUserAgent } from '@/shared/platform/device';
import { appName } from '../portal/portal-hosts';
import type { Capabilities } from './capabilities';
import { change } from './change';

export class NetworkState {
  isConnected = false;
  isReported = false;
  /** The web view's own; undefined until the phone has said it. */
  deviceUserAgent: string | undefined = undefined;

  constructor(private readonly root: { capabilities: Capabilities }) {
    followConnection(this.handleConnectionChange);
    getWebViewUserAgent()
      .catch((error: Error) => {
        Datadog.addError(new DeviceInfoError(error.message), { error });
        return 'unknown';
      })
      .then(this.setDeviceUserAgent);
  }

  /** Until the phone's first report, nobody says that the network is missing. */
  get isOffline(): boolean {
    return this.isReported && !this.isConnected;
  }

  /** Tells the portal what this app is and can do. */
  get userAgentSuffix(): string {
    const app = `OstrelMobileApp-${appName}/android/${Constants.BUILD_NUMBER}`;
    return `${this.root.capabilities.serializedCapabilities} (${app})`;
  }

  get userAgent(): string | undefined {
    return this.deviceUserAgent && `${this.deviceUserAgent} ${this.userAgentSuffix}`;
  }

  handleConnectionChange = ({ isConnected = false }: ConnectionReport) =>
    change<NetworkState>(this, { isConnected, isReported: true });

  setDeviceUserAgent = (deviceUserAgent: string) => change<NetworkState>(this, { deviceUserAgent });
}
