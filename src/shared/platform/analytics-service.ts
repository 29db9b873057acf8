export type SelfDescribingJson = { schema: string; data: Record<string, unknown> };

type Configuration = {
  endpoint: string;
  postPath: string;
  namespace: string;
  appId: string;
  /** Contexts that every event carries from the first on, by their tags. */
  globalContexts: Record<string, SelfDescribingJson>;
  /** Hears the session's id, and again when a long pause has ended that session. */
  onSession: (id: string) => void;
};

export type CollectorTracker = {
  addGlobalContexts(contexts: Record<string, SelfDescribingJson>): void;
  removeGlobalContexts(tags: string[]): void;
  trackPageViewEvent(event: { pageUrl: string; referrer?: string }): void;
  setUserId(id: string): void;
  trackSelfDescribingEvent(event: SelfDescribingJson, contexts: SelfDescribingJson[]): void;
};

export type AnalyticsService = (configuration: Configuration) => Promise<CollectorTracker>;
