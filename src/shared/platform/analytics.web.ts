import { randomUUID } from 'expo-crypto';
import type { AnalyticsService } from './analytics-service';
import { postToStandIn } from './stand-in-servers';

/** Posts each event as it stands, with the contexts that the collector would see. */
export const startAnalytics: AnalyticsService = async ({
  postPath,
  appId,
  globalContexts,
  onSession,
}) => {
  const contexts = new Map(Object.entries(globalContexts));
  const sessionId = randomUUID();
  let userId = '';
  const send = (event: Record<string, unknown>) =>
    void postToStandIn(`/analytics${postPath}`, {
      ...event,
      appId,
      sessionId,
      userId,
      globalContexts: Object.fromEntries(contexts),
    }).catch(() => {}); // As with the real collector: what can't be sent troubles nobody.
  onSession(sessionId);
  return {
    addGlobalContexts: (added) =>
      Object.entries(added).forEach(([tag, context]) => contexts.set(tag, context)),
    removeGlobalContexts: (tags) => tags.forEach((tag) => contexts.delete(tag)),
    trackPageViewEvent: (pageView) => send({ pageView }),
    setUserId: (id) => void (userId = id),
    trackSelfDescribingEvent: (event, own) => send({ event, contexts: own }),
  };
};
