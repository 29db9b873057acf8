import build from '@/shared/configuration/build.json';
import { Datadog } from '@/shared/monitoring/datadog';
import { openOutsideApp } from '@/shared/platform/in-app-browser';
import { askToSignOut } from '@/features/sign-in/ask-to-sign-out';
import { prepareAuth } from './prepare-auth';
import { redirectSystemPath } from './redirect-system-path';

jest.mock('./prepare-auth');
jest.mock('@/features/sign-in/ask-to-sign-out');
jest.mock('@/shared/platform/in-app-browser');

const portal = `https://harbor-view.${build.portalWebDomain}`;
const payments = `${portal}/connect/payments?month=3`;
const webview = (url: string) => `/webview?initialURL=${encodeURIComponent(url)}`;

// What the portal's server says about its short links.
const shortLinks: Record<string, string> = { '/uni/pay': '/connect/payments?month=3' };

beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(openOutsideApp).mockResolvedValue();
  jest.spyOn(Datadog, 'addError').mockReset();
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url) => {
    const location = shortLinks[new URL(String(url)).pathname];
    return new Response(null, location ? { status: 302, headers: { location } } : { status: 404 });
  });
});

const itself = undefined;
const signed = '/?renewalDocumentSigned=true';

test('a newer link takes the place of one that takes its time', async () => {
  const slow = redirectSystemPath({ path: `${portal}/uni/pay`, initial: false });
  expect(await redirectSystemPath({ path: payments, initial: false })).toBe(webview(payments));
  expect(await slow).toBe('');
  expect(prepareAuth).toHaveBeenCalledTimes(1);
});

test.each([
  'hearthlane://sign-out',
  'hearthlane:///sign-out/?now=true',
  `https://not-${build.platformWebDomain}/sign-out`,
])('%s opens nothing, and asks', async (path) => {
  expect(await redirectSystemPath({ path, initial: true })).toBe('/');
  expect(await redirectSystemPath({ path, initial: false })).toBe('');
  expect(askToSignOut).toHaveBeenCalledTimes(2);
  expect(prepareAuth).not.toHaveBeenCalled();
});

test.each([
  // link, what the router opens, route after a sign-in, page of the home that is selected
  ['hearthlane://', '/'],
  ['hearthlane:///', '/'],
  ['hearthlane://?renewalDocumentSigned=true', signed, signed],
  ['hearthlane://contact/messages/7?title=Ana', itself, '/contact/messages/7?title=Ana'],
  ['hearthlane:///contact/messages/7', itself, '/contact/messages/7'],
  ['hearthlane://sign-in?code=1'],
  ['hearthlane://about/licenses'],
  [`https://not-${build.platformWebDomain}/contact`, itself, '/contact'],
  [payments, webview(payments), webview(payments), payments],
  [`${portal}/uni/pay`, webview(payments), webview(payments), payments],
  [`${portal}/uni/gone`, '/webview', '/webview'],
  [`${portal}/connect/activations/1`, '/webview', '/webview', `${portal}/connect/activations/1`],
  ['no link', '/'],
])('%s', async (link, opens = link, route?, page?) => {
  expect(await redirectSystemPath({ path: link, initial: true })).toBe(opens);
  expect(jest.mocked(prepareAuth).mock.calls).toEqual(route ? [[route, true, page]] : []);
  expect(jest.mocked(openOutsideApp).mock.calls).toEqual(
    link.includes('activations') ? [[link]] : [],
  );
  const isBroken = link === 'no link' || link.endsWith('gone');
  expect(Datadog.addError).toHaveBeenCalledTimes(isBroken ? 1 : 0);
});
