import { useEffect, useState } from 'react';
import { Constants } from '@/shared/configuration/constants';
import { DeviceInfoError } from '@/shared/errors/errors';
import { Datadog } from '@/shared/monitoring/datadog';
import { getWebViewUserAgent } from '@/shared/platform/device';
import { capabilities, serializeCapabilities } from './capabilities';
import { appName } from './portal-hosts';

/** Tells the portal what this app is and can do. Undefined until the phone has said the web view's own. */
export function useUserAgent(): string | undefined {
  const [deviceUserAgent, setDeviceUserAgent] = useState<string>();
  useEffect(() => {
    void getWebViewUserAgent()
      .catch((error: Error) => {
        Datadog.addError(new DeviceInfoError(error.message), { error });
        return 'unknown';
      })
      .then(setDeviceUserAgent);
  }, []);
  const app = `OstrelMobileApp-${appName}/android/${Constants.BUILD_NUMBER}`;
  return deviceUserAgent && `${deviceUserAgent} ${serializeCapabilities(capabilities)} (${app})`;
}
