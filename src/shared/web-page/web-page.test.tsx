import { createContext, runInContext } from 'node:vm';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';
import { Component } from 'react';
import { BackHandler } from 'react-native';
import type { WebViewProps } from 'react-native-webview';
import { createStore, useStore } from 'zustand';
import { initializeLocalization } from '@/shared/localization/i18n';
import { en } from '@/shared/localization/texts/en';
import { es } from '@/shared/localization/texts/es';
import { ErrorPageBoundary } from '@/shared/page/error-page-boundary';
import { isOffline } from '@/shared/platform/connection';
import type { Navigation } from './page-rules';
import { WebPage, type WebPageProps } from './web-page';

const own = 'https://partner.example';
const address = `${own}/start?token=secret`;

/** The phone's part, which a test plays. */
class MockWebView extends Component<WebViewProps> {
  injected: string[] = [];
  injectJavaScript = (script: string) => void this.injected.push(script);
  goBack = jest.fn();

  constructor(props: WebViewProps) {
    super(props);
    mockViews.push(this);
  }
  override render = () => null;
}
/** In the order in which they were made. */
const mockViews: MockWebView[] = [];

jest.mock('@/shared/platform/connection');
jest.mock('react-native-webview', () => ({
  get WebView() {
    return MockWebView;
  },
}));

/** A screen that shows the page and, like any, hands it new functions and records each time. */
async function openPage(props: Partial<WebPageProps> = {}) {
  mockViews.length = 0;
  const store = createStore(() => props);
  const Screen = () => {
    const source = { address, headers: { Authorization: 'Bearer one' } };
    return <WebPage title="Partner" {...source} {...(useStore(store) as object)} />;
  };
  await renderRouter({
    index: () => (
      <ErrorPageBoundary>
        <Screen />
      </ErrorPageBoundary>
    ),
  });
  const view = () => mockViews.at(-1)!;
  return {
    view,
    change: (next: Partial<WebPageProps>) => act(async () => store.setState(next, true)),
    /** What the phone's view reports. */
    happens: (name: keyof WebViewProps, nativeEvent: object) =>
      act(async () =>
        (view().props[name] as (event: object) => void)({ nativeEvent, preventDefault: () => {} }),
      ),
  };
}

/** A document as a script finds it. */
function openDocument(origin: string) {
  const heard: string[] = [];
  const window = createContext({
    location: { origin },
    heard,
    MessageEvent: class {
      constructor(
        public type: string,
        public init: { data: string },
      ) {}
    },
    dispatchEvent: ({ init }: { init: { data: string } }) => heard.push(init.data),
  });
  runInContext('globalThis.window = globalThis', window);
  return { heard, run: (script: string) => runInContext(script, window) };
}

beforeAll(() => initializeLocalization({ common: { en: () => en, es: () => es } }));

const loaded = { url: address, title: 'Partner', canGoBack: false, loading: false };

test('A page in use stays through every render; loading it anew takes a new view', async () => {
  const { view, change } = await openPage();
  expect(view().props.source).toEqual({
    uri: address,
    headers: { Authorization: 'Bearer one' },
  });

  const headers = { Authorization: 'Bearer two' };
  await change({ headers, script: 'now()' } as Partial<WebPageProps>);
  expect(mockViews).toHaveLength(1);
  expect(view().props.source).toMatchObject({ headers: { Authorization: 'Bearer one' } });

  const other = { address: `${own}/other`, headers, script: 'now()' };
  await change(other as Partial<WebPageProps>);
  expect(mockViews).toHaveLength(2);
  expect(view().props.source).toEqual({ uri: other.address, headers });
  expect(view().props.injectedJavaScript).toContain('now()');
});

test('A script runs once in a document, and in none of another origin', async () => {
  const { view } = await openPage({ script: "heard.push('started')" });
  const [partner, foreign] = [openDocument(own), openDocument('https://elsewhere.example')];
  for (const { run } of [partner, foreign]) {
    run(view().props.injectedJavaScript!);
    run(view().props.injectedJavaScript!);
  }
  expect(partner.heard).toEqual(['started']);
  expect(foreign.heard).toEqual([]);
});

test('Only the page is heard, and only the document that spoke gets the answer', async () => {
  const onMessage = jest.fn();
  const { view, happens } = await openPage({ onMessage });
  // A frame inside the page has the same way to speak.
  await happens('onMessage', { ...loaded, url: 'https://elsewhere.example', data: 'finished' });
  await happens('onMessage', { ...loaded, url: 'null', data: 'finished' });
  await happens('onMessage', { ...loaded, url: address, data: 'finished' });
  expect(onMessage).not.toHaveBeenCalled();

  await happens('onMessage', { ...loaded, url: own, data: 'hello' });
  expect(onMessage).toHaveBeenCalledWith(expect.objectContaining({ data: 'hello', origin: own }));

  const asker = openDocument(own);
  view().injected.forEach(asker.run);
  onMessage.mock.lastCall[0].answer({ name: '</script>' });
  const answer = view().injected.at(-1)!;
  const next = openDocument(own);
  next.run(answer);
  asker.run(answer);
  expect(next.heard).toEqual([]);
  expect(asker.heard).toEqual(['{"name":"</script>"}']);
});

test("An address for an app is known to be the page's own only when the page says so", async () => {
  const asked: Navigation[] = [];
  const { view, happens } = await openPage({ decide: (to) => (asked.push(to), 'refuse') });
  const said: string[] = [];
  const window = createContext({
    navigation: {
      addEventListener: (_name: string, ask: (event: object) => void) =>
        ['partner-app://close', `${own}/next`, `${own}/start#top`].forEach((url) =>
          ask({
            cancelable: true,
            preventDefault: () => said.push('stays'),
            destination: { url, sameDocument: url.includes('#') },
          }),
        ),
    },
    ReactNativeWebView: { postMessage: (text: string) => said.push(text) },
  });
  runInContext('globalThis.window = globalThis', window);
  runInContext(view().props.injectedJavaScriptBeforeContentLoaded!, window);
  runInContext(view().props.injectedJavaScript!, window);
  expect(said).toEqual(['stays', expect.any(String), expect.any(String)]);
  const [, closes, leaves] = said as [string, string, string];
  const isAsked = (url: string) =>
    act(async () => view().props.onShouldStartLoadWithRequest!({ ...loaded, url } as never));
  const foreign = 'https://elsewhere.example';
  const to = { address: 'partner-app://close', isTopFrame: true };
  const take = () => asked.splice(0);

  await happens('onLoadStart', loaded);
  await happens('onMessage', { ...loaded, url: own, data: closes });
  await happens('onMessage', { ...loaded, url: foreign, data: closes });
  expect(take()).toEqual([
    { ...to, origin: own },
    { ...to, origin: foreign },
  ]);

  // A frame leads there, whatever it claims.
  await happens('onMessage', { ...loaded, url: foreign, data: leaves });
  await isAsked(to.address);
  expect(take()).toEqual([to]);

  // The page is on its way to a server, which leads on.
  await happens('onMessage', { ...loaded, url: own, data: leaves });
  await isAsked(to.address);
  await isAsked(to.address);
  expect(take()).toEqual([{ ...to, redirectedBy: own }, to]);
  await happens('onMessage', { ...loaded, url: own, data: leaves });
  await isAsked(`${foreign}/next`);
  await isAsked(to.address);
  expect(take().at(-1)).toEqual({ ...to, redirectedBy: foreign });
});

test.each([
  ['onError', { code: -8, description: 'slow' }, { kind: 'timeOut' }],
  ['onError', { code: -2, description: 'no host' }, { kind: 'noNetwork' }],
  ['onHttpError', { statusCode: 503, description: '' }, { kind: 'status', status: 503 }],
  ['onRenderProcessGone', { didCrash: true }, { kind: 'processGone' }],
] as const)('%s %j makes way for what the screen shows', async (event, detail, failure) => {
  const onFail = jest.fn();
  const { change, happens } = await openPage({ onFail });
  await happens(event, { ...loaded, ...detail });
  expect(onFail.mock.calls).toEqual([
    [expect.objectContaining({ ...failure, address: `${own}/start` })],
  ]);
  await change({ onFail, address: `${own}/other` });
  expect(mockViews).toHaveLength(2);
});

test('A screen that decides nothing leaves the failure to the error page, and starts afresh from there', async () => {
  jest.spyOn(console, 'error').mockReturnValue();
  const { happens } = await openPage();
  await happens('onError', { ...loaded, code: -2, description: '' });
  await act(async () => fireEvent.press(screen.getByText('Refresh')));
  expect(mockViews).toHaveLength(2);
});

test('A page in use outlives a status, as of a form sent back with its mistakes', async () => {
  const onFail = jest.fn();
  const { happens, change } = await openPage({ onFail });
  await happens('onLoad', loaded);
  await happens('onHttpError', { ...loaded, statusCode: 422 });
  expect(onFail).toHaveBeenCalledTimes(1);
  await change({ onFail });
  await happens('onLoadProgress', { ...loaded, progress: 1 });
  expect(mockViews).toHaveLength(1);
});

test('The first load has its time', async () => {
  jest.useFakeTimers();
  const onFail = jest.fn();
  const { change, happens } = await openPage({ onFail });
  await act(async () => jest.advanceTimersByTime(29_000));
  await happens('onLoad', loaded);
  await act(async () => jest.advanceTimersByTime(60_000));
  expect(onFail).not.toHaveBeenCalled();

  await change({ onFail, address: `${own}/other` });
  await act(async () => jest.advanceTimersByTime(30_000));
  expect(onFail.mock.calls).toEqual([[{ kind: 'timeOut', address: `${own}/other` }]]);
  jest.useRealTimers();
});

test("The phone's back button goes back in the page as long as it can", async () => {
  const listeners: Parameters<typeof BackHandler.addEventListener>[1][] = [];
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_name, listener) => {
    listeners.push(listener);
    return { remove: () => {} };
  });
  const { view, happens } = await openPage();
  const press = () => listeners.map((listener) => listener({} as never)).includes(true);
  await happens('onLoad', { ...loaded, canGoBack: true });
  expect(press()).toBe(true);
  expect(view().goBack).toHaveBeenCalledTimes(1);
  jest.mocked(isOffline).mockReturnValueOnce(true);
  expect(press()).toBe(true);
  expect(view().goBack).toHaveBeenCalledTimes(1);
  // What a form was answered with is passed over.
  await happens('onError', { ...loaded, code: -1, description: 'net::ERR_CACHE_MISS' });
  expect(view().goBack).toHaveBeenCalledTimes(2);
  await happens('onLoad', loaded);
  expect(press()).toBe(false);
  expect(view().goBack).toHaveBeenCalledTimes(2);
});
