import { configValueFor } from '@/shared/configuration/config-value-for';
import { Constants } from '@/shared/configuration/constants';
import { getApplicationId } from '@/shared/platform/device';
import { getIsEmbeddedInIframe } from '@/shared/platform/page-frame';
import { datadogEnvDefault, readDatadogEnvOverride } from './datadog-env';
import { errorEventMapper } from './error-event-mapper';

/** The settings with which monitoring starts. */
export function createDatadogConfig() {
  const envOverride = readDatadogEnvOverride();
  const sessionPersistence = getIsEmbeddedInIframe() ? 'local-storage' : 'cookie';
  return {
    envOverride,
    shared: {
      applicationId: configValueFor({
        env: 'EXPO_PUBLIC_MONITORING_APPLICATION_ID',
        prod: '00000000-0000-4000-8000-000000000000',
      }),
      clientToken: configValueFor({
        env: 'EXPO_PUBLIC_MONITORING_CLIENT_TOKEN',
        prod: `pub${'0'.repeat(32)}`,
      }),
      env: envOverride ?? datadogEnvDefault,
      version: Constants.VERSION_NUMBER,
      serviceName: getApplicationId(),
    },
    platform: {
      rumNative: {
        sessionSamplingRate: 100,
        telemetrySampleRate: 20,
        trackErrors: true,
        trackResources: true,
        resourceTracingSamplingRate: 25,
        firstPartyHosts: ['resident.hearthlane.example', 'resident.qa.hearthlane.example'],
        errorEventMapper,
      },
      rumWeb: {
        sessionSampleRate: 100,
        sessionReplaySampleRate: 0,
        sessionPersistence,
        telemetrySampleRate: 20,
        trackUserInteractions: true,
        trackResources: true,
      },
      logsWeb: { sessionPersistence },
    },
  };
}
