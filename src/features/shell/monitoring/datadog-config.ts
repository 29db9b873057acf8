import build from '@/shared/configuration/build.json';
import { Constants } from '@/shared/configuration/constants';
import { getApplicationId } from '@/shared/platform/device';
import { getIsEmbeddedInIframe } from '@/shared/platform/page-frame';
import { datadogEnvDefault, readDatadogEnvOverride } from './datadog-env';
import { errorEventMapper } from './error-event-mapper';

export function createDatadogConfig() {
  const envOverride = readDatadogEnvOverride();
  const { api, qaApi } = build.addresses;
  const sessionPersistence = getIsEmbeddedInIframe() ? 'local-storage' : 'cookie';
  return {
    envOverride,
    shared: {
      ...build.monitoring,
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
        // The second is missing where there is no such server.
        firstPartyHosts: [api, qaApi]
          .filter((address) => URL.canParse(address))
          .map((address) => new URL(address).hostname),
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
