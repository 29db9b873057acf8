import { useLocalSearchParams, usePreventRemove, useRouter, type Href } from 'expo-router';
import {
  forgetTyping,
  mayLeavePortalPage,
  useIsTextTyped,
} from '@/features/residesk/portal/typed-text';
import { WebView } from '@/features/residesk/portal/web-view';
import { isValidRelativeUrl } from '@/shared/session/landing-route';

/** The router's actions for the phone's Back and a browser's. Who causes any other has asked already. */
const goingBack = ['GO_BACK', 'POP', 'RESET'];

/** The portal over the move-in's screens. Its own links lead back by themselves; this is the way out beside them. */
export function WebViewRoute() {
  const router = useRouter();
  const { dismissToPath = '' } = useLocalSearchParams<{ dismissToPath?: string }>();
  const pathname = isValidRelativeUrl(dismissToPath) ? dismissToPath : '/onboarding';
  usePreventRemove(useIsTextTyped(), async ({ data: { action }, repeat }) => {
    if (goingBack.includes(action.type) && !(await mayLeavePortalPage())) return;
    forgetTyping();
    repeat();
  });
  return (
    <WebView
      showCloseButton
      onClose={() => router.dismissTo({ pathname, params: { refetchData: 'true' } } as Href)}
    />
  );
}
