import {
  chromium,
  devices,
  type Browser,
  type BrowserContextOptions,
  type Page,
} from 'playwright-core';
import { findChromium } from './find-chromium.ts';

/** Where the app is served: by the test run, else by `npm start`. */
export const appUrl = process.env.HEARTHLANE_APP_URL ?? 'http://localhost:8081';
export const galleryUrl = process.env.HEARTHLANE_GALLERY_URL ?? 'http://localhost:8082';

let browser: Promise<Browser> | undefined;

export const launchBrowser = () =>
  (browser ??= chromium.launch({
    executablePath: findChromium(),
    // The browser's own calls home only cost time.
    args: [
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-sync',
      '--disable-quic',
      '--no-first-run',
    ],
  }));

export async function closeBrowser() {
  await (await browser)?.close();
  browser = undefined;
}

/** A phone, not a narrow window: the app's wide layout follows the width of the screen. */
const phone: BrowserContextOptions = {
  ...devices['Pixel 7'],
  viewport: { width: 412, height: 915 },
  screen: { width: 412, height: 915 },
  locale: 'en-US',
  timezoneId: 'America/Los_Angeles',
  reducedMotion: 'reduce',
};

/** A new phone on which the app, when it opens, speaks to the given stand-in servers. */
export async function openPhone(
  servers: { url: string } | undefined,
  options: BrowserContextOptions = {},
): Promise<Page> {
  const context = await (await launchBrowser()).newContext({ ...phone, ...options });
  if (servers) {
    await context.addInitScript((baseUrl) => {
      // As the app itself remembers a server that somebody chose on the sign-in screen.
      const key = 'device-storer\\auth-storage';
      if (!localStorage.getItem(key)) localStorage.setItem(key, JSON.stringify({ baseUrl }));
    }, servers.url);
  }
  return context.newPage();
}
