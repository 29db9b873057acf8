import { startAnalytics } from './analytics';

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

type Context = { schema: string; data: Record<string, unknown> };
type Sent = { url: string; uid?: string; co: string };

test('the collector hears what the app reports, under the session that the app knows', async () => {
  const clock = jest.spyOn(Date.prototype, 'getTime');
  const sent: Sent[] = [];
  const collector = jest.spyOn(globalThis, 'fetch').mockImplementation(async (request) => {
    sent.push(...JSON.parse(await (request as Request).text()).data);
    return new Response();
  });
  const sessions = new Set<string>();
  const page = { schema: 'iglu:com.segment/page/jsonschema/1-0-0', data: { path: '/contact' } };

  const tracker = await startAnalytics({
    endpoint: 'https://collector.example',
    postPath: '/events',
    namespace: 'test',
    appId: 'hearthlane',
    globalContexts: { PAGE: { ...page, data: { path: '/' } } },
    onSession: (id) => sessions.add(id),
  });
  tracker.setUserId('resident');
  tracker.addGlobalContexts({ PAGE: page });
  tracker.trackPageViewEvent({ pageUrl: '/contact' });
  clock.mockReturnValue(Date.now() + 31 * 60_000);
  tracker.setUserId('');
  tracker.removeGlobalContexts(['PAGE']);
  tracker.trackPageViewEvent({ pageUrl: '/sign-in' });
  while (sent.length < 2) await new Promise((resolve) => setTimeout(resolve, 10));

  expect(collector.mock.lastCall![0]).toHaveProperty('url', 'https://collector.example/events');
  const contexts = sent.map(({ co }): Context[] => JSON.parse(co).data);
  const sessionOf = (found: Context[]) => found.find(({ data }) => data.sessionId)?.data.sessionId;
  expect(sent.map(({ url, uid }) => [url, uid])).toEqual([
    ['/contact', 'resident'],
    ['/sign-in', undefined],
  ]);
  expect(contexts.map((found) => found.filter(({ schema }) => schema === page.schema))).toEqual([
    [page],
    [],
  ]);
  expect([...sessions]).toEqual(contexts.map(sessionOf));
  expect(sessions.size).toBe(2);
});
