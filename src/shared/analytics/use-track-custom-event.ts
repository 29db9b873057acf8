import { useTracking } from 'design-system';
import type { TrackingRecord } from '@/shared/monitoring/tracker-store';

/** Reports a moment that a feature names itself. */
export function useTrackCustomEvent() {
  const { trackEvent } = useTracking();
  return {
    trackCustomEvent: (record: TrackingRecord & { customEventName: string }) =>
      trackEvent({ ...record, action: 'custom' }),
  };
}
