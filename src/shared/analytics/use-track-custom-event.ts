import { useTracking } from 'design-system';
import type { TrackingRecord } from '@/shared/monitoring/tracker-store';

export function useTrackCustomEvent() {
  const { trackEvent } = useTracking();
  return {
    trackCustomEvent: (record: TrackingRecord & { customEventName: string }) =>
      trackEvent({ ...record, action: 'custom' }),
  };
}
