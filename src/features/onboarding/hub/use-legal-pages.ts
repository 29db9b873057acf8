import { useBaseUrl } from '@/shared/session/session-hooks';
import { Datadog } from '@/shared/monitoring/datadog';
import { openOutsideApp } from '@/shared/platform/in-app-browser';

/** The ways to the maker's legal pages, which open in a browser of their own. */
export function useLegalPages() {
  const termsOfService = useBaseUrl('/terms');
  const privacyNotice = useBaseUrl('/privacy');
  const open = (url: string) => () =>
    void openOutsideApp(url).catch((error) =>
      Datadog.addError(error, { message: `Error opening ${url}` }),
    );
  return { onTermsOfService: open(termsOfService), onPrivacyNotice: open(privacyNotice) };
}
