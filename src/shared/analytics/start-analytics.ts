import build from '@/shared/configuration/build.json';
import { configValueFor } from '@/shared/configuration/config-value-for';
import { Datadog } from '@/shared/monitoring/datadog';
import { snowplowTrackerStore } from '@/shared/monitoring/tracker-store';
import { startAnalytics } from '@/shared/platform/analytics';
import { runningUpdate } from '@/shared/platform/over-the-air-updates';
import { generateMobileAppUpdateContext, MOBILE_APP_UPDATE_CONTEXT_TAG } from './contexts';
import { dispatchTrackingEvent } from './dispatch-tracking-event';

/** An empty text switches analytics off. */
export const ENDPOINT = configValueFor({
  env: 'EXPO_PUBLIC_COLLECTOR_URL',
  prod: build.addresses.analytics,
});
export const ENABLED = ENDPOINT !== '';
export const POST_PATH = '/io.quorel.snowplow/1-0-0';
export const ROOT_NAMESPACE = 'root-hearthlane-tracker';
export const APP_ID = 'hearthlane';

/** Makes the app's one tracker. What happens before it is there isn't sent. */
export async function startTracker() {
  if (!ENABLED) return;
  try {
    const collector = await startAnalytics({
      endpoint: ENDPOINT,
      postPath: POST_PATH,
      namespace: ROOT_NAMESPACE,
      appId: APP_ID,
      globalContexts: {
        [MOBILE_APP_UPDATE_CONTEXT_TAG]: generateMobileAppUpdateContext(runningUpdate),
      },
      onSession: (sessionId) => snowplowTrackerStore.setState({ sessionId }),
    });
    snowplowTrackerStore.setState({
      tracker: {
        ...collector,
        dispatchTrackingEvent: (record) => dispatchTrackingEvent(collector, record),
      },
    });
  } catch (error) {
    Datadog.logWarn('Analytics: Failed to start the tracker', { error });
  }
}
