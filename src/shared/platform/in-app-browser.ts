import { getCustomTabsSupportingBrowsersAsync, openBrowserAsync } from 'expo-web-browser';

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
