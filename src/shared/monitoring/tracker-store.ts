import { create } from 'zustand';
import type { CollectorTracker } from '@/shared/platform/analytics-service';

/** What happened to a control or in a feature, with the data of all scopes around it. */
export type TrackingRecord = { action?: string; trackingId?: string; [field: string]: unknown };

export type Tracker = CollectorTracker & {
  dispatchTrackingEvent(record: TrackingRecord): void;
};

type TrackerState = { tracker?: Tracker; sessionId?: string };

/** The app's one analytics tracker, absent until it has started. */
export const snowplowTrackerStore = create<TrackerState>(() => ({}));

// As a hook a store is called by a name that says so: the compiler caches any other call.
export const useSnowplowTrackerStore = snowplowTrackerStore;
export const useSnowplowTracker = () => useSnowplowTrackerStore((state) => state.tracker);
