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
  prod: 'https://collector.hearthlane.example',
});
export const ENABLED = ENDPOINT !== '';
export const POST_PATH = '/io.quorel.snowplow/1-0-0';
export const ROOT_NAMESPACE = 'root-hearthlane-tracker';
export const APP_ID = 'hearthlane';

const MOBILE_APP_UPDATE_GLOBAL_CONTEXT = {
  [MOBILE_APP_UPDATE_CONTEXT_TAG]: generateMobileAppUpdateContext(runningUpdate),
};

/** Makes the app's one tracker. Until it is there, events are reported as lost, not kept. */
export async function startTracker() {
  if (!ENABLED) return;
  try {
    const tracker = await startAnalytics({
      endpoint: ENDPOINT,
      postPath: POST_PATH,
      namespace: ROOT_NAMESPACE,
      appId: APP_ID,
      globalContexts: MOBILE_APP_UPDATE_GLOBAL_CONTEXT,
      onSession: (sessionId) => snowplowTrackerStore.setState({ sessionId }),
    });
    snowplowTrackerStore.setState({
      tracker: {
        addGlobalContexts: (contexts) => tracker.addGlobalContexts(contexts),
        removeGlobalContexts: (tags) => tracker.removeGlobalContexts(tags),
        trackPageViewEvent: (event) => tracker.trackPageViewEvent(event),
        setUserId: (id) => tracker.setUserId(id),
        trackSelfDescribingEvent: (event, own) => tracker.trackSelfDescribingEvent(event, own),
        dispatchTrackingEvent: (record) => dispatchTrackingEvent(tracker, record),
      },
    });
  } catch (error) {
    Datadog.logWarn('Analytics: Failed to start the tracker', { error });
  }
}
