import { Datadog } from '@/shared/monitoring/datadog';
import type { TrackingRecord } from '@/shared/monitoring/tracker-store';
import type { CollectorTracker } from '@/shared/platform/analytics-service';
import { withoutQueries } from '@/shared/platform/without-queries';
import { generateBlobContext } from './contexts';

/** Sends a tracking record as the event that fits it. */
export function dispatchTrackingEvent(tracker: CollectorTracker, data: TrackingRecord) {
  const { targetUrl } = data;
  const record =
    typeof targetUrl === 'string' ? { ...data, targetUrl: withoutQueries(targetUrl) } : data;
  if (!record.action) {
    Datadog.addError(new Error('[analytics] trackEvent called without action field'), {
      data: record,
    });
  }
  if (record.action === 'custom') trackCustomAction(tracker, record);
  else trackCommonAction(tracker, record);
}

/** A control was used. */
export function trackCommonAction(tracker: CollectorTracker, record: TrackingRecord) {
  const { trackingId, targetUrl, content } = record;
  tracker.trackSelfDescribingEvent(
    {
      schema: 'iglu:com.snowplowanalytics.snowplow/link_click/jsonschema/1-0-1',
      data: {
        elementId: trackingId,
        targetUrl: targetUrl || 'N/A',
        ...(content !== undefined && { elementContent: content }),
      },
    },
    [generateBlobContext(record)],
  );
}

/** A feature reports a moment of its own; its name and fields travel in the context. */
export function trackCustomAction(tracker: CollectorTracker, record: TrackingRecord) {
  tracker.trackSelfDescribingEvent(
    { schema: 'iglu:com.snowplowanalytics.snowplow/custom_event/jsonschema/1-0-0', data: {} },
    [generateBlobContext(record)],
  );
}
