import * as WebBrowser from 'expo-web-browser';
import { canOpenWebBrowser, getBrowserOptions } from './in-app-browser';

test.each([
  [{ preferredBrowserPackage: 'mine', servicePackages: ['one'] }, true, { createTask: false }],
  [{ servicePackages: ['one', 'two'] }, true, { createTask: false, browserPackage: 'one' }],
  [{ servicePackages: [] }, false, { createTask: false }],
])('with %j pages open here: %p', async (browsers, canOpen, options) => {
  jest
    .spyOn(WebBrowser, 'getCustomTabsSupportingBrowsersAsync')
    .mockResolvedValue({ browserPackages: [], ...browsers });
  expect(await canOpenWebBrowser()).toBe(canOpen);
  expect(await getBrowserOptions()).toEqual(options);
});
