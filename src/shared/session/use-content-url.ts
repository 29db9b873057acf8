import { buildVariables } from '@/shared/configuration/build-variables';
import { Constants } from '@/shared/configuration/constants';
import { joinUrl } from '@/shared/configuration/join-url';
import { useBaseUrl } from './session-hooks';

/** Where one of the app's public pictures or animations lies. The stand-in servers have them too. */
export function useContentUrl(path: string): string {
  const baseUrl = useBaseUrl();
  const host = buildVariables.EXPO_PUBLIC_STAND_IN_SERVERS ? baseUrl : Constants.CONTENT_URL;
  return joinUrl(host, path);
}
