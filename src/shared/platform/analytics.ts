import { newTracker } from '@snowplow/react-native-tracker';
import type { AnalyticsService } from './analytics-service';

/** The collector's own tracker: it keeps the session and sends what is left when there is network again. */
export const startAnalytics: AnalyticsService = async ({
  endpoint,
  postPath,
  namespace,
  appId,
  globalContexts,
}) => {
  const tracker = await newTracker({
    endpoint,
    postPath,
    namespace,
    appId,
    sessionContext: true,
  });
  tracker.addGlobalContexts(globalContexts);
  return { tracker, sessionId: await tracker.getSessionId() };
};
