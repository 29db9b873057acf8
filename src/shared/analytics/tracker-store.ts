import { create } from 'zustand';

/** What happened to a control or in a feature, with the data of all scopes around it. */
export type TrackingRecord = { action?: string; trackingId?: string; [field: string]: unknown };

export type SelfDescribingJson = { schema: string; data: Record<string, unknown> };

export type Tracker = {
  addGlobalContexts(contexts: Record<string, SelfDescribingJson>): void;
  removeGlobalContexts(tags: string[]): void;
  trackPageViewEvent(event: { pageUrl: string; referrer?: string }): void;
  /** The empty text clears the user. */
  setUserId(id: string): void;
  trackSelfDescribingEvent(event: SelfDescribingJson, contexts: SelfDescribingJson[]): void;
  dispatchTrackingEvent(record: TrackingRecord): void;
};

type TrackerState = { tracker?: Tracker; sessionId?: string };

/** The app's one analytics tracker, absent until it has started. */
export const snowplowTrackerStore = create<TrackerState>(() => ({}));

export const useSnowplowTrackerStore = snowplowTrackerStore;
export const useSnowplowTracker = () => snowplowTrackerStore((state) => state.tracker);
