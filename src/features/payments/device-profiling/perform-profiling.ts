import build from '@/shared/configuration/build.json';
import { profileDevice } from '@/shared/platform/device-profiling';

const isProfilingHost = (host: string) => {
  const [name = '', ...domain] = host.split('.');
  return /^[A-Za-z0-9-]+$/.test(name) && domain.join('.') === build.platformWebDomain;
};

/** Has the risk service look at this device, and gives what it found. */
export async function performProfiling(
  sessionId: string,
  orgId: string,
  fpServer: string,
): Promise<unknown> {
  if (!/^[A-Za-z0-9]{8}$/.test(orgId)) throw new Error('Invalid orgId format');
  if (!isProfilingHost(fpServer)) throw new Error('Invalid fpServer format');
  return JSON.parse(await profileDevice(sessionId, orgId, fpServer));
}
