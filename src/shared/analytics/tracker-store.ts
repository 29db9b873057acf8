import { create } from 'zustand';
import type { CollectorTracker } from '@/shared/platform/analytics-service';

/** What happened to a control or in a feature, with the data of all scopes around it. */
export type TrackingRecord = { action?: string; trackingId?: string; [field: string]: unknown };

export type SelfDescribingJson = { schema: string; data: Record<string, unknown> };

export type Tracker = CollectorTracker & {
  dispatchTrackingEvent(record: TrackingRecord): void;
};

type TrackerState = { tracker?: Tracker; sessionId?: string };

/** The app's one analytics tracker, absent until it has started. */
export const snowplowTrackerStore = create<TrackerState>(() => ({}));

export const useSnowplowTrackerStore = snowplowTrackerStore;
export const useSnowplowTracker = () => snowplowTrackerStore((state) => state.tracker);
