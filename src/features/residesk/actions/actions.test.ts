import { router } from 'expo-router';
import { AppState } from 'react-native';
import build from '@/shared/configuration/build.json';
import { Datadog } from '@/shared/monitoring/datadog';
import { describeContext } from '@/shared/platform/monitoring-service';
import { openByPhone } from '@/shared/platform/outgoing-links';
import { logout } from '@/shared/session/logout';
import { createVhost } from '../portal/portal-hosts';
import { actionDispatcher } from './action-dispatcher';
import { debouncedOpenURL } from './debounced-open-url';
import { handlePageMessage } from './handle-page-message';

jest.mock('@/shared/platform/push', () => ({}));
jest.mock('@/shared/platform/connection');
jest.mock('@/shared/session/logout');
jest.mock('@/shared/platform/outgoing-links');

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(Datadog, 'addError').mockReset();
  jest.spyOn(router, 'navigate').mockReturnValue();
});

test('Each action finds who acts on it', async () => {
  expect(await actionDispatcher({ type: 'LOGOUT' })).toBe(true);
  expect(logout).toHaveBeenCalledTimes(1);

  await actionDispatcher({ type: 'OPEN_CHAT', payload: { conversationId: 'a/b?c' } });
  await actionDispatcher({ type: 'OPEN_CHAT', payload: { conversationId: 7 } });
  expect(jest.mocked(router.navigate).mock.calls.map(([href]) => href)).toEqual([
    { pathname: '/native/messages/[conversationId]', params: { conversationId: 'a/b?c' } },
    '/native/messages',
  ]);

  const replyToPage = jest.fn();
  const result = await actionDispatcher({ type: 'WALLET_PAYMENT' });
  if (typeof result === 'function') result(replyToPage);
  expect(replyToPage).toHaveBeenCalledWith(
    expect.objectContaining({ payload: { status: 'unavailable' } }),
  );
  expect(Datadog.addError).not.toHaveBeenCalled();
});

test('What nobody takes and what fails is reported', async () => {
  const url = 'https://acme.example/sign';
  expect(await actionDispatcher({ type: 'DANCE', payload: { url } })).toBe(false);
  const action = { type: 'DANCE', fields: ['url'] };
  expect(Datadog.addError).toHaveBeenCalledWith(expect.any(Error), { action });

  const failure = new Error('no session');
  jest.mocked(logout).mockImplementationOnce(() => {
    throw failure;
  });
  expect(await actionDispatcher({ type: 'LOGOUT' })).toBe(false);
  expect(Datadog.addError).toHaveBeenLastCalledWith(failure);
});

test('Of several links at once the last opens, and none while the app is away', () => {
  jest.useFakeTimers();
  jest.mocked(openByPhone).mockResolvedValue();
  AppState.currentState = 'active';
  ['a', 'b', 'c'].forEach((page) => debouncedOpenURL(`https://${page}.example`));
  jest.advanceTimersByTime(200);
  AppState.currentState = 'background';
  debouncedOpenURL('https://d.example');
  jest.advanceTimersByTime(200);
  expect(jest.mocked(openByPhone).mock.calls).toEqual([['https://c.example']]);
  jest.useRealTimers();
});

const portal = createVhost(`acme.${build.portalWebDomain}`);
const own = portal.origin!;
const logoutAddress = `react-js-navigation://${encodeURIComponent('{"type":"LOGOUT"}')}`;

test.each([
  // what is said, by whom, whether it counts
  ['{"type":"LOGOUT"}', own, true],
  ['{"type":"LOGOUT"}', 'https://ads.example', false],
  ['{"type":"LOGOUT"}', '', false],
  [logoutAddress, own, true],
  [logoutAddress, undefined, false],
])('%s by %s', async (text, origin, counts) => {
  const warn = jest.spyOn(Datadog, 'logWarn').mockReturnValue();
  await handlePageMessage({ text, origin }, portal);
  expect(logout).toHaveBeenCalledTimes(counts ? 1 : 0);
  expect(warn).toHaveBeenCalledTimes(counts ? 0 : 1);
});

test.each([
  'see /sign?code=secret',
  'null',
  'react-js-navigation://%7B%3Fcode%3Dsecret',
  'react-js-navigation://%',
  'The door opens with the secret 4711',
])('%s is no action, and is reported without a word of it', async (text) => {
  expect(await handlePageMessage({ text, origin: own }, portal)).toBeUndefined();
  expect(Datadog.addError).toHaveBeenCalledTimes(1);
  const [, context] = jest.mocked(Datadog.addError).mock.lastCall!;
  expect(describeContext(context)).toEqual({ length: text.length });
});
