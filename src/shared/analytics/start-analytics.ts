import build from '@/shared/configuration/build.json';
import { configValueFor } from '@/shared/configuration/config-value-for';
import { Datadog } from '@/shared/monitoring/datadog';
import { snowplowTrackerStore } from '@/shared/monitoring/tracker-store';
import { startAnalytics } from '@/shared/platform/analytics';
import type { CollectorTracker } from '@/shared/platform/analytics-service';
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

type Use = (collector: CollectorTracker) => void;

let collector: CollectorTracker | undefined;
/** What was tracked before the library had loaded, in its order. */
let early: Use[] = [];

function use(run: Use) {
  if (collector) run(collector);
  else early.push(run);
}

/** Makes the app's one tracker. It takes everything from now on, and sends it after `startTracker`. */
export function provideTracker() {
  if (!ENABLED) return;
  snowplowTrackerStore.setState({
    tracker: {
      addGlobalContexts: (contexts) => use((to) => to.addGlobalContexts(contexts)),
      removeGlobalContexts: (tags) => use((to) => to.removeGlobalContexts(tags)),
      trackPageViewEvent: (event) => use((to) => to.trackPageViewEvent(event)),
      setUserId: (id) => use((to) => to.setUserId(id)),
      trackSelfDescribingEvent: (event, own) =>
        use((to) => to.trackSelfDescribingEvent(event, own)),
      dispatchTrackingEvent: (record) => use((to) => dispatchTrackingEvent(to, record)),
    },
  });
}

/** Loads the tracker's library, which no page needs to show. */
export async function startTracker() {
  if (!snowplowTrackerStore.getState().tracker) return;
  try {
    const started = await startAnalytics({
      endpoint: ENDPOINT,
      postPath: POST_PATH,
      namespace: ROOT_NAMESPACE,
      appId: APP_ID,
      globalContexts: {
        [MOBILE_APP_UPDATE_CONTEXT_TAG]: generateMobileAppUpdateContext(runningUpdate),
      },
      onSession: (sessionId) => snowplowTrackerStore.setState({ sessionId }),
    });
    collector = started;
    for (const run of early) run(started);
  } catch (error) {
    // Without a tracker, events are reported as lost.
    snowplowTrackerStore.setState({ tracker: undefined });
    Datadog.logWarn('Analytics: Failed to start the tracker', { error });
  }
  early = [];
}
