import { useLocalSearchParams, useRouter, type Href } from 'expo-router';
import { WebView } from '@/features/residesk/portal/web-view';
import { isValidRelativeUrl } from '@/shared/session/landing-route';

/** The portal over the move-in's screens. Its own links lead back by themselves; this is the way out beside them. */
export function WebViewRoute() {
  const router = useRouter();
  const { dismissToPath = '' } = useLocalSearchParams<{ dismissToPath?: string }>();
  const pathname = isValidRelativeUrl(dismissToPath) ? dismissToPath : '/onboarding';
  return (
    <WebView
      showCloseButton
      onClose={() => router.dismissTo({ pathname, params: { refetchData: 'true' } } as Href)}
    />
  );
}
