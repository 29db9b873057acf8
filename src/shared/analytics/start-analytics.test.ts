import { snowplowTrackerStore } from '@/shared/monitoring/tracker-store';
import { startAnalytics } from '@/shared/platform/analytics';
import { provideTracker, startTracker } from './start-analytics';

jest.mock('@/shared/platform/analytics', () => ({ startAnalytics: jest.fn() }));

test('what happens before the tracker has loaded is sent in its order, then everything else', async () => {
  const sent: unknown[] = [];
  const hear = (event: unknown) => void sent.push(event);
  jest.mocked(startAnalytics).mockResolvedValue({
    addGlobalContexts: hear,
    removeGlobalContexts: hear,
    trackPageViewEvent: hear,
    setUserId: hear,
    trackSelfDescribingEvent: ({ data }) => hear(data.elementId),
  });
  provideTracker();
  const { tracker } = snowplowTrackerStore.getState();
  tracker?.trackPageViewEvent({ pageUrl: '/sign-in' });
  tracker?.dispatchTrackingEvent({ action: 'press', trackingId: 'sign-in-button' });
  tracker?.setUserId('resident');
  expect(sent).toEqual([]);

  await startTracker();
  tracker?.trackPageViewEvent({ pageUrl: '/' });
  expect(sent).toEqual([{ pageUrl: '/sign-in' }, 'sign-in-button', 'resident', { pageUrl: '/' }]);
});
