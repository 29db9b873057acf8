import * as WebBrowser from 'expo-web-browser';
import {
  canOpenWebBrowser,
  getLastingBrowserOptions,
  openExternalLink,
  openUntilReturn,
} from './in-app-browser';

test.each([
  [{ preferredBrowserPackage: 'mine', servicePackages: ['one'] }, true, { createTask: false }],
  [{ servicePackages: ['one', 'two'] }, true, { createTask: false, browserPackage: 'one' }],
  [{ servicePackages: [] }, false, { createTask: false }],
])('with %j pages open here: %p', async (browsers, canOpen, options) => {
  jest
    .spyOn(WebBrowser, 'getCustomTabsSupportingBrowsersAsync')
    .mockResolvedValue({ browserPackages: [], ...browsers });
  expect(await canOpenWebBrowser()).toBe(canOpen);
  const open = jest.spyOn(WebBrowser, 'openBrowserAsync').mockResolvedValue({} as never);
  await openExternalLink('https://a.example');
  expect(open).toHaveBeenLastCalledWith('https://a.example', options);
  // A page in the app's own task would be gone after a start by the app's icon.
  expect(await getLastingBrowserOptions()).toEqual({ ...options, createTask: undefined });
});

test('a page that was left comes back when it is asked for, and in place of no other', async () => {
  const opened: unknown[] = [];
  let result: WebBrowser.WebBrowserAuthSessionResult = { type: 'dismiss' } as never;
  jest.spyOn(WebBrowser, 'openAuthSessionAsync').mockImplementation(async (url, _, options) => {
    opened.push([url, options?.useProxyActivity ?? 'beside the app']);
    return result;
  });
  for (const page of ['lease', 'lease', 'benefits', 'lease']) await openUntilReturn(page, 'app:');
  result = { type: 'success', url: 'app:signed' };
  expect(await openUntilReturn('lease', 'app:')).toBe('app:signed');
  await openUntilReturn('benefits', 'app:');
  expect(opened).toEqual([
    ['lease', 'beside the app'],
    ['lease', 'beside the app'],
    ['benefits', false],
    ['lease', 'beside the app'],
    ['lease', 'beside the app'],
    ['benefits', 'beside the app'],
  ]);
});
