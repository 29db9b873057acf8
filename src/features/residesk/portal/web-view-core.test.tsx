import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useImperativeHandle, useState, type Ref } from 'react';
import { DeviceEventEmitter } from 'react-native';
import type { WebViewProps } from 'react-native-webview';
import { initializeLocalization } from '@/shared/localization/i18n';
import { en } from '@/shared/localization/texts/en';
import { es } from '@/shared/localization/texts/es';
import { isOffline, onReconnect } from '@/shared/platform/connection';
import { authActor } from '@/shared/session/auth-actor';
import { AuthContext } from '@/shared/session/auth-context';
import { getAccessToken } from '@/shared/session/get-access-token';
import { InFront } from '@/shared/session/testing/in-front';
import type { Unit } from '@/shared/session/units';
import { en as portalEn } from '../texts/en';
import { es as portalEs } from '../texts/es';
import { TYPED } from './tell-typing';
import { WebViewCore } from './web-view-core';

jest.mock('@/shared/platform/push', () => ({}));
jest.mock('@/shared/platform/connection');
jest.mock('@/shared/platform/device', () => ({
  ...jest.requireActual<object>('@/shared/platform/device'),
  getWebViewUserAgent: async () => 'Phone',
}));
jest.mock('@/shared/session/get-access-token');

/** The phone's views in the order in which they were made, with what each was last given. */
const mockViews: { props: WebViewProps }[] = [];
const mockMake = (props: WebViewProps) => mockViews[mockViews.push({ props }) - 1]!;
const mockUseState = useState;
const mockUseImperativeHandle = useImperativeHandle;
const mockGoBack = jest.fn();
jest.mock('react-native-webview', () => ({
  WebView: ({ ref, ...props }: WebViewProps & { ref: Ref<object> }) => {
    mockUseImperativeHandle(ref, () => ({ goBack: mockGoBack, injectJavaScript() {} }));
    mockUseState(() => mockMake(props))[0].props = props;
    return null;
  },
}));

const origin = 'https://acme.portal.hearthlane.example';
const redirectPage = `${origin}/connect/oauth/redirect?unit_uid=unit-1`;
const unit = { uuid: 'unit-1', category: 'Residesk', vhostUrl: origin } as Unit;

/** What the phone's latest view reports. */
const happens = (name: keyof WebViewProps, nativeEvent: object) =>
  act(async () => {
    const report = mockViews.at(-1)!.props[name] as (event: object) => void;
    report({ nativeEvent: { url: `${origin}/`, title: '', canGoBack: false, ...nativeEvent } });
  });

const portal = (
  <AuthContext.Provider>
    <InFront>
      <WebViewCore unit={unit} onHome={() => {}} onLogOut={() => {}} />
    </InFront>
  </AuthContext.Provider>
);

const request = jest.spyOn(globalThis, 'fetch');
const signIn = [`${origin}/connect/oauth/login`, expect.objectContaining({ method: 'POST' })];

beforeAll(() =>
  initializeLocalization({
    common: { en: () => en, es: () => es },
    residesk: { en: () => portalEn, es: () => portalEs },
  }),
);
beforeEach(() => {
  mockViews.length = 0;
  let count = 0;
  jest.mocked(getAccessToken).mockImplementation(async () => `token ${(count += 1)}`);
  jest.mocked(isOffline).mockReturnValue(false);
  const home = { units: [unit], selectedUnitUuid: unit.uuid };
  Object.assign(authActor.getSnapshot().context, home);
  request.mockReset().mockResolvedValue({ ok: true } as Response);
});

test('A phone opens the portal once all is ready, and anew only when it has lost it', async () => {
  await render(portal);
  expect(mockViews.at(-1)?.props).toMatchObject({
    source: { uri: redirectPage, headers: { Authorization: 'Bearer token 1' } },
    userAgent: 'Phone AppCapabilities/1 (b1d0f1g1) (OstrelMobileApp-residesk/android/1)',
  });

  await happens('onHttpError', { url: redirectPage, statusCode: 401 });
  expect(mockViews).toHaveLength(2);
  await happens('onLoad', {});
  await happens('onRenderProcessGone', {});
  expect(mockViews).toHaveLength(3);
  expect(mockViews.at(-1)?.props.source).toMatchObject({
    headers: { Authorization: 'Bearer token 3' },
  });
  const modes = jest.mocked(getAccessToken).mock.calls.map(([, mode]) => mode);
  expect(modes).toEqual(['reactive', 'reactive', 'proactive']);
});

test('What fails for want of a network says so, and starts again with it', async () => {
  jest.mocked(isOffline).mockReturnValue(true);
  jest.mocked(getAccessToken).mockRejectedValueOnce(new Error('No network'));
  await render(portal);
  expect(screen.getByText('Cannot reach the Internet')).toBeTruthy();

  await act(async () => jest.mocked(onReconnect).mock.lastCall![0]());
  expect(mockViews).toHaveLength(1);
});

test('A form in use outlives every answer: it is shown, or one step back', async () => {
  await render(portal);
  await happens('onLoad', {});
  await happens('onHttpError', { statusCode: 422 });
  expect(screen.queryByText('Something went wrong')).toBeNull();

  const form = `${origin}/form`;
  await happens('onMessage', { url: `${origin}/`, data: TYPED + form });
  const elsewhere = { url: 'https://cards.example/' };
  await happens('onLoadProgress', { ...elsewhere, progress: 0.1 });
  await happens('onError', { ...elsewhere, code: -2, description: 'no host' });
  const goBack = () => act(async () => fireEvent.press(screen.getByText('Go back')));
  // As long as the portal doesn't answer, going back would lose the form.
  request.mockRejectedValueOnce(new Error('no host'));
  await goBack();
  expect(mockGoBack).not.toHaveBeenCalled();
  // The phone's own Back, pressed meanwhile, goes no further.
  await happens('onLoadProgress', { ...elsewhere, progress: 1, canGoBack: true });
  let letIn = (_answer: Response) => {};
  request.mockReturnValueOnce(new Promise((resolve) => (letIn = resolve)));
  await goBack();
  await act(async () => DeviceEventEmitter.emit('hardwareBackPress'));
  await act(async () => letIn({ ok: true } as Response));
  expect(request.mock.calls.slice(-2)).toEqual([signIn, [form, expect.anything()]]);
  expect(mockGoBack).toHaveBeenCalledTimes(1);
  await happens('onLoad', {});
  expect(screen.queryByText('Something went wrong')).toBeNull();
  expect(mockViews).toHaveLength(1);
});

test('A session that times out beneath a page in use is renewed without the page', async () => {
  const now = jest.spyOn(Date, 'now');
  await render(portal);
  await happens('onLoad', {});
  const timesOut = () =>
    happens('onMessage', { url: origin, data: JSON.stringify({ type: 'SESSION_TIMED_OUT' }) });

  now.mockReturnValue(Date.now() + 600_000);
  await timesOut();
  expect(mockViews).toHaveLength(1);
  expect(request.mock.calls).toEqual([signIn]);

  // The next page has nothing else to say.
  await happens('onLoadStart', { loading: true });
  await timesOut();
  expect(mockViews).toHaveLength(2);
  now.mockRestore();
});
