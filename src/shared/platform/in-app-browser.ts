import {
  getCustomTabsSupportingBrowsersAsync,
  openAuthSessionAsync,
  openBrowserAsync,
} from 'expo-web-browser';

/** Whether this device has a browser that can show a page over the app. */
export async function canOpenWebBrowser(): Promise<boolean> {
  const { preferredBrowserPackage, servicePackages } = await getCustomTabsSupportingBrowsersAsync();
  return Boolean(preferredBrowserPackage) || servicePackages.length > 0;
}

/** The browsers of this device, for failure reports. */
export const getBrowserPackages = async (): Promise<string> =>
  JSON.stringify(await getCustomTabsSupportingBrowsersAsync());

export async function getBrowserOptions(): Promise<{ createTask: false; browserPackage?: string }> {
  const { preferredBrowserPackage, servicePackages } = await getCustomTabsSupportingBrowsersAsync();
  const [browserPackage] = preferredBrowserPackage ? [] : servicePackages;
  return { createTask: false, ...(browserPackage && { browserPackage }) };
}

/** Settles once the page is open. A tab of its own is a browser's matter. */
export async function openExternalLink(url: string, _newTab?: boolean): Promise<void> {
  await openBrowserAsync(url, await getBrowserOptions());
}

/**
 * Opens a page that ends by leading back into the app, and knows nobody from the phone's browser. Gives
 * the address that it came back with, or undefined when the resident closed it. The router hears of that
 * address too, as of any link; only it does when the phone has ended the app meanwhile.
 */
export async function openUntilReturn(url: string, returnUrl: string): Promise<string | undefined> {
  const options = { ...(await getBrowserOptions()), preferEphemeralSession: true };
  const result = await openAuthSessionAsync(url, returnUrl, options);
  return result.type === 'success' ? result.url : undefined;
}

/**
 * Hands a page over to a browser by its name: of a page that the app itself can open, the system would
 * make it a link into the app again.
 */
export async function openOutsideApp(url: string): Promise<void> {
  const { preferredBrowserPackage, servicePackages } = await getCustomTabsSupportingBrowsersAsync();
  const browserPackage = preferredBrowserPackage ?? servicePackages[0];
  if (!browserPackage) throw new Error('No browser to open the page in');
  await openBrowserAsync(url, { createTask: true, browserPackage });
}
