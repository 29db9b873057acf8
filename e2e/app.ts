import {
  chromium,
  devices,
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  type Page,
} from 'playwright-core';
import { findChromium } from './find-chromium.ts';

/** Where the app is served: by the test run, else by `npm start`. */
export const appUrl = process.env.HEARTHLANE_APP_URL ?? 'http://localhost:8081';
export const galleryUrl = process.env.HEARTHLANE_GALLERY_URL ?? 'http://localhost:8082';

let browser: Promise<Browser> | undefined;

/** As many browsers as the machine has cores run side by side, so each does with few processes and threads. */
const frugal = [
  '--enable-features=NetworkServiceInProcess2',
  '--in-process-gpu',
  '--num-raster-threads=1',
  '--renderer-process-limit=1',
  // No page stays long enough to win back what making its scripts faster costs.
  '--js-flags=--single-threaded --no-opt --no-maglev',
];

export function launchBrowser(ways = frugal) {
  const launch = () =>
    chromium.launch({
      executablePath: findChromium(),
      // The browser's own calls home only cost time.
      args: [
        '--disable-background-networking',
        '--disable-component-update',
        '--disable-sync',
        '--disable-quic',
        '--no-first-run',
        ...ways,
      ],
    });
  // One in some hundred crashes as it starts.
  return (browser ??= launch().catch(launch));
}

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
  // Pictures as sharp as a phone's would only cost time.
  deviceScaleFactor: 1,
};

export async function newPhone(options?: BrowserContextOptions) {
  const context = await (await launchBrowser()).newContext({ ...phone, ...options });
  // Beside `npm start`, the development box for logged errors would lie over the buttons.
  if (!process.env.HEARTHLANE_JOURNEYS) {
    await context.addInitScript(() => {
      const sheet = new CSSStyleSheet();
      sheet.replaceSync('#error-toast { display: none }');
      document.adoptedStyleSheets.push(sheet);
    });
  }
  return context;
}

const galleryPhones = new Map<string, Promise<BrowserContext>>();

/** A page for the gallery. As that remembers nothing, its pages share a phone, and so the scripts that it has read. */
export async function openGalleryPage(options?: BrowserContextOptions): Promise<Page> {
  const kind = JSON.stringify(options);
  const isNew = !galleryPhones.has(kind);
  if (isNew) galleryPhones.set(kind, newPhone(options));
  const phone = await galleryPhones.get(kind)!;
  // With its last page, a browser forgets them.
  if (isNew) await (await phone.newPage()).goto(`${galleryUrl}/favicon.ico`);
  return phone.newPage();
}

/** For 300 ms the list keeps its place while rows are drawn above: an overloaded browser may need longer. */
export const giveTimeToDraw = (page: Page) =>
  page.evaluate(() => {
    const now = Date.now();
    Date.now = () => now;
  });
