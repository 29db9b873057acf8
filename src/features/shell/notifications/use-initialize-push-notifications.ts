import { useEffect } from 'react';
import { whenIdle } from '@/shared/platform/when-idle';
import { AuthContext } from '@/shared/session/auth-context';
import { isLoggedInSelector } from '@/shared/session/selectors';
import { useBaseUrl, useUserInfo } from '@/shared/session/session-hooks';
import { handleInitialNotification } from './notification-handler';
import { initPushNotifications, stopPushNotifications } from './push-registration';

export function useInitializePushNotifications() {
  const actor = AuthContext.useActorRef();
  const baseUrl = useBaseUrl();
  const userId = useUserInfo()?.userId;
  const isLoggedIn = AuthContext.useSelector(isLoggedInSelector);

  useEffect(() => {
    if (!userId) return undefined;
    let isOver = false;
    // Nobody waits for it, but everybody for the first page.
    whenIdle(() => {
      if (isOver) return;
      void initPushNotifications(baseUrl, userId);
      // Until here, nobody was told of a tap.
      void handleInitialNotification(actor);
    });
    return () => {
      isOver = true;
      stopPushNotifications();
    };
  }, [baseUrl, userId, actor]);

  useEffect(() => {
    if (isLoggedIn) void handleInitialNotification(actor);
  }, [isLoggedIn, actor]);
}
