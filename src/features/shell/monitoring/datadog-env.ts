import build from '@/shared/configuration/build.json';
import { Constants } from '@/shared/configuration/constants';
import { Datadog } from '@/shared/monitoring/datadog';
import { DeviceStorer } from '@/shared/storage/device-storer';

export type DatadogEnv = 'production' | 'qa' | 'development';

export const datadogEnvDefault: DatadogEnv = 'production';
const STORAGE_KEY = 'datadogEnvOverride';
const qaDomainSuffix = `.qa.${build.platformWebDomain}`;

/** The environment that an earlier run left for this one. */
export function readDatadogEnvOverride(): DatadogEnv | undefined {
  try {
    return (DeviceStorer.getItem(STORAGE_KEY) ?? undefined) as DatadogEnv | undefined;
  } catch (error) {
    Datadog.addError(new Error('Failed to read datadogEnvOverride'), { error });
    return undefined;
  }
}

export function writeDatadogEnvOverride(env: DatadogEnv): void {
  try {
    DeviceStorer.setItem(STORAGE_KEY, env);
  } catch (error) {
    Datadog.addError(new Error('Failed to set datadogEnvOverride', { cause: error }), { error });
  }
}

export function computeDatadogEnvOverride(baseUrl: string): DatadogEnv {
  try {
    const host = new URL(baseUrl).hostname;
    if (host === new URL(Constants.PROD_BASE_URL).hostname) return 'production';
    return host.endsWith(qaDomainSuffix) ? 'qa' : 'development';
  } catch (error) {
    Datadog.addError(new Error('Failed to compute datadogEnvOverride', { cause: error }), {
      error,
      baseUrl,
    });
    return 'production';
  }
}
