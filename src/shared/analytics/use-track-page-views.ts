import { usePathname, useSegments } from 'expo-router';
import { useEffect, useRef } from 'react';
import { useSnowplowTracker } from '@/shared/monitoring/tracker-store';
import { AuthContext } from '@/shared/session/auth-context';
import { isSignedOutSelector } from '@/shared/session/selectors';
import { generatePageContext } from './contexts';

/** One page view for every change of path. */
export function useTrackPageViews() {
  const tracker = useSnowplowTracker();
  const path = usePathname();
  const previousPath = useRef<string>(undefined);
  // After a sign-out the router passes the home page on its way to the sign-in page.
  const isSignedOut = AuthContext.useSelector(isSignedOutSelector);
  const isPassing = useSegments()[0] === '(app)' && isSignedOut;
  useEffect(() => {
    if (isPassing) return;
    const referrer = previousPath.current;
    tracker?.addGlobalContexts(generatePageContext({ path, referrer }));
    tracker?.trackPageViewEvent({ pageUrl: path, referrer });
    previousPath.current = path;
  }, [path, tracker, isPassing]);
}
