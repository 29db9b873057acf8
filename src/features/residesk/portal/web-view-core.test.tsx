import { act, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { AppState } from 'react-native';
import type { WebViewProps } from 'react-native-webview';
import build from '@/shared/configuration/build.json';
import { initializeLocalization } from '@/shared/localization/i18n';
import { en } from '@/shared/localization/texts/en';
import { es } from '@/shared/localization/texts/es';
import { isOffline } from '@/shared/platform/connection';
import { AuthContext } from '@/shared/session/auth-context';
import { getAccessToken } from '@/shared/session/get-access-token';
import { InFront } from '@/shared/session/testing/in-front';
import type { Unit } from '@/shared/session/units';
import { en as portalEn } from '../texts/en';
import { es as portalEs } from '../texts/es';
import { WebViewCore } from './web-view-core';

jest.mock('@/shared/platform/push', () => ({}));
jest.mock('@/shared/platform/connection');
jest.mock('@/shared/platform/device', () => ({
  ...jest.requireActual<object>('@/shared/platform/device'),
  getDeviceModel: () => 'Pixel 7',
  getSystemVersion: () => '16',
  getWebViewUserAgent: async () => 'Phone',
}));
jest.mock('@/shared/session/get-access-token');

/** The phone's views in the order in which they were made, with what each was last given. */
const mockViews: { props: WebViewProps }[] = [];
const mockMake = (props: WebViewProps) => mockViews[mockViews.push({ props }) - 1]!;
const mockUseState = useState;
jest.mock('react-native-webview', () => ({
  WebView: (props: WebViewProps) => {
    mockUseState(() => mockMake(props))[0].props = props;
    return null;
  },
}));

const origin = `https://acme.${build.portalWebDomain}`;
const redirectPage = `${origin}/connect/oauth/redirect?unit_uid=unit-1`;
const unit = { uuid: 'unit-1', category: 'Residesk', vhostUrl: origin } as Unit;

/** What the phone's latest view reports. */
const happens = (name: keyof WebViewProps, nativeEvent: object, times = 1) =>
  act(async () => {
    const report = mockViews.at(-1)!.props[name] as (event: object) => void;
    const event = { url: `${origin}/`, title: '', canGoBack: false, ...nativeEvent };
    for (let time = 0; time < times; time += 1) report({ nativeEvent: event });
  });

const portal = (
  <AuthContext.Provider>
    <InFront>
      <WebViewCore unit={unit} />
    </InFront>
  </AuthContext.Provider>
);

beforeAll(() =>
  initializeLocalization({
    common: { en: () => en, es: () => es },
    residesk: { en: () => portalEn, es: () => portalEs },
  }),
);
beforeEach(() => {
  jest.clearAllMocks();
  AppState.currentState = 'active';
  mockViews.length = 0;
  let count = 0;
  jest.mocked(getAccessToken).mockImplementation(async () => `token ${(count += 1)}`);
  jest.mocked(isOffline).mockReturnValue(false);
});

test('A phone opens the portal once all is ready, and anew only when it has lost it', async () => {
  await render(portal);
  expect(mockViews.at(-1)?.props).toMatchObject({
    source: {
      uri: redirectPage,
      headers: {
        Authorization: 'Bearer token 1',
        'X-Device-Model': 'Pixel 7',
        'X-OS-Type': 'android',
        'X-OS-Version': '16',
        'X-Package-Hash': build.versionNumber,
      },
    },
    userAgent: `Phone AppCapabilities/1 (b1d0f1g1) (OstrelMobileApp-residesk/android/${build.buildNumber})`,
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

test('After three failures in a row comes an error screen, and a page that was of use begins anew', async () => {
  const now = jest.spyOn(Date, 'now');
  await render(portal);
  const timedOut = { url: origin, data: JSON.stringify({ type: 'SESSION_TIMED_OUT' }) };
  await happens('onLoad', {});
  await happens('onMessage', timedOut);
  await happens('onLoad', {});
  now.mockReturnValue(Date.now() + 60_000);
  // Each request of the page may report the same timeout.
  await happens('onMessage', timedOut, 3);
  expect(mockViews).toHaveLength(3);
  await happens('onHttpError', { url: redirectPage, statusCode: 401 });
  expect(mockViews).toHaveLength(4);
  await happens('onHttpError', { url: redirectPage, statusCode: 401 });
  expect(screen.getByText('Something went wrong')).toBeTruthy();
  expect(mockViews).toHaveLength(4);
  now.mockRestore();
});

test('A page that the phone ends while another app is in front comes back with the resident', async () => {
  jest.useFakeTimers();
  await render(portal);
  const turn = (state: 'background' | 'active') =>
    act(async () => {
      AppState.currentState = state;
      for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener(state);
      jest.advanceTimersByTime(1_000);
    });
  await turn('background');
  await happens('onRenderProcessGone', {});
  expect(getAccessToken).toHaveBeenCalledTimes(1);
  await turn('active');
  expect(mockViews).toHaveLength(2);
  jest.useRealTimers();
});

test('A sign-in that a weak network has lost is tried again', async () => {
  jest.useFakeTimers();
  jest.mocked(getAccessToken).mockRejectedValueOnce(new Error('[Network] lost'));
  await render(portal);
  expect(mockViews).toHaveLength(0);
  await act(async () => jest.advanceTimersByTime(2_000));
  expect(mockViews).toHaveLength(1);
  jest.useRealTimers();
});

test('What loads by itself waits for a network, and not for ever', async () => {
  jest.useFakeTimers();
  jest.mocked(isOffline).mockReturnValue(true);
  await render(portal);
  expect(getAccessToken).not.toHaveBeenCalled();
  await act(async () => jest.advanceTimersByTime(30_000));
  expect(screen.getByText('Cannot reach the Internet')).toBeTruthy();
  jest.useRealTimers();
});

test('A slow page may take its time, and a silent one ends in an error', async () => {
  jest.useFakeTimers();
  await render(portal);
  for (const progress of [0.1, 0.2, 0.3, 0.4]) {
    await act(async () => jest.advanceTimersByTime(20_000));
    await happens('onLoadProgress', { progress });
  }
  expect(screen.queryByText('Cannot reach the Internet')).toBeNull();
  await act(async () => jest.advanceTimersByTime(30_000));
  expect(screen.getByText('Cannot reach the Internet')).toBeTruthy();
  jest.useRealTimers();
});

test.each([
  // what the phone reports, what stands there then
  ['onHttpError', { statusCode: 422 }, undefined],
  ['onHttpError', { statusCode: 401 }, 'Something went wrong'],
  ['onHttpError', { url: redirectPage, statusCode: 500 }, 'Something went wrong'],
  ['onError', { code: -2, description: 'no host' }, 'Cannot reach the Internet'],
] as const)('%s %j of a page in use: %s', async (event, detail, title) => {
  await render(portal);
  await happens('onLoad', {});
  await happens(event, detail);
  expect(screen.queryByText(/^(Something went wrong|Cannot reach)/)?.props.children).toBe(title);
});
