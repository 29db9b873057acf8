import { buildVariables } from '@/shared/configuration/build-variables';
import { Constants } from '@/shared/configuration/constants';
import { joinUrl } from '@/shared/configuration/join-url';
import { keyValueStore } from './key-value-store';

/**
 * In a browser, monitoring and analytics have no service of their own: they post to the stand-in
 * servers, which run beside the API that the app uses now. Without those servers nothing is sent.
 */
export async function postToStandIn(path: string, body: Record<string, unknown>) {
  if (!buildVariables.EXPO_PUBLIC_STAND_IN_SERVERS) return;
  const { baseUrl } = JSON.parse(keyValueStore().getItem('auth-storage') ?? '{}');
  await fetch(joinUrl(baseUrl || Constants.defaultBaseUrl, path), {
    method: 'POST',
    keepalive: true,
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  });
}
