import { usePathname } from 'expo-router';
import { useEffect, useRef } from 'react';
import { generatePageContext } from './contexts';
import { useSnowplowTracker } from './tracker-store';

/** One page view for every change of path. */
export function useTrackPageViews() {
  const tracker = useSnowplowTracker();
  const path = usePathname();
  const previousPath = useRef<string>(undefined);
  useEffect(() => {
    const referrer = previousPath.current;
    tracker?.addGlobalContexts(generatePageContext({ path, referrer }));
    tracker?.trackPageViewEvent({ pageUrl: path, referrer });
    previousPath.current = path;
  }, [path, tracker]);
}
