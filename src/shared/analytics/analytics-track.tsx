import { useTracking } from 'design-system';
import { useLayoutEffect, type ReactNode } from 'react';
import { AnalyticsError } from '@/shared/errors/errors';
import { useWhen } from '@/shared/hooks/use-when';
import { Datadog } from '@/shared/monitoring/datadog';
import {
  snowplowTrackerStore,
  useSnowplowTracker,
  useSnowplowTrackerStore,
  type TrackingRecord,
} from '@/shared/monitoring/tracker-store';
import { getSupportId } from '@/shared/platform/device';
import { generateSupportIdContext } from './contexts';
import { ENABLED } from './start-analytics';

function dispatch(record: TrackingRecord) {
  if (record.action === 'press' && record.trackingId) Datadog.addPress(record.trackingId);
  const { tracker } = snowplowTrackerStore.getState();
  if (tracker) return tracker.dispatchTrackingEvent(record);
  if (!ENABLED) return;
  Datadog.addError(new AnalyticsError('Attempted to send event with undefined snowplow tracker'), {
    data: record,
  });
}

/** The outermost tracking scope: every tracked event of the app ends here. */
export function AnalyticsTrack({ children }: { children: ReactNode }) {
  const { Track } = useTracking({}, { dispatch });
  useTrackSupportId();
  useTrackSessionIdInDatadog();
  return <Track>{children}</Track>;
}

function useTrackSupportId() {
  const tracker = useSnowplowTracker();
  // Before the effects of the screens inside, which send the first events.
  useLayoutEffect(
    () => tracker?.addGlobalContexts(generateSupportIdContext(getSupportId())),
    [tracker],
  );
}

function useTrackSessionIdInDatadog() {
  const sessionId = useSnowplowTrackerStore((state) => state.sessionId);
  useWhen(sessionId, () => Datadog.setGlobalAttribute('snowplow-session-id', sessionId));
}
