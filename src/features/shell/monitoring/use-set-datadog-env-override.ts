import { useEffect, useMemo, useRef } from 'react';
import { Datadog } from '@/shared/monitoring/datadog';
import { getSupportId } from '@/shared/platform/device';
import { useBaseUrl } from '@/shared/session/session-hooks';
import {
  computeDatadogEnvOverride,
  datadogEnvDefault,
  readDatadogEnvOverride,
  writeDatadogEnvOverride,
  type DatadogEnv,
} from './datadog-env';

/**
 * Keeps monitoring in step with the API's address: its attributes at once, its environment from the
 * next start on.
 */
export function useSetDatadogEnvOverride() {
  const baseUrl = useBaseUrl();
  const stored = useRef<DatadogEnv>(undefined);
  // An address that can't be read is reported each time it is computed.
  const env = useMemo(() => computeDatadogEnvOverride(baseUrl), [baseUrl]);

  useEffect(() => {
    stored.current ??= readDatadogEnvOverride() ?? datadogEnvDefault;
    if (env === stored.current) return;
    writeDatadogEnvOverride(env);
    stored.current = env;
  }, [env]);
  useEffect(() => Datadog.setGlobalAttribute('backendEnv', env), [env]);
  useEffect(() => Datadog.setGlobalAttribute('backendUrl', baseUrl), [baseUrl]);
  useEffect(() => Datadog.setGlobalAttribute('supportId', getSupportId()), []);
}
