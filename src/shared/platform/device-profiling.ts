import { requireNativeModule } from 'expo';

type ProfilingModule = {
  performProfiling(sessionId: string, orgId: string, fpServer: string): Promise<string>;
};

/** What the risk service learns of this device, as JSON. Builds without its module fail here. */
export const profileDevice: ProfilingModule['performProfiling'] = async (...settings) =>
  requireNativeModule<ProfilingModule>('Threatmetrix').performProfiling(...settings);
