import { useEffect } from 'react';
import { useSnowplowTracker } from '@/shared/monitoring/tracker-store';
import { useUserInfo } from '@/shared/session/session-hooks';

/** Events carry the signed-in resident's id, and none after the sign-out. */
export function useTrackUserId() {
  const tracker = useSnowplowTracker();
  const userId = useUserInfo()?.userId ?? '';
  useEffect(() => {
    tracker?.setUserId(userId);
    return () => tracker?.setUserId('');
  }, [tracker, userId]);
}
