import { newTracker } from '@snowplow/react-native-tracker';
import type { AnalyticsService } from './analytics-service';

/** The collector's own tracker: it keeps the session and sends what is left when there is network again. */
export const startAnalytics: AnalyticsService = async ({
  globalContexts,
  onSession,
  ...settings
}) => {
  const reportSession = () => void tracker.getSessionId().then((id) => id && onSession(id));
  const tracker = await newTracker({
    ...settings,
    // They wait for a network in one row, and the phone reads none above 2 MB.
    maxEventStoreSize: 200,
    // Only pages and presses are reported, not when the app goes to the background.
    lifecycleAutotracking: false,
    // The first event after a long pause begins another session.
    plugins: [{ afterTrack: reportSession }],
  });
  tracker.addGlobalContexts(globalContexts);
  reportSession();
  return tracker;
};
