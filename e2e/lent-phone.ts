import type { BrowserContext, BrowserContextOptions, Page } from 'playwright-core';
import { appUrl, newPhone } from './app.ts';

/** A page at the app's address on which the app doesn't run: from here its memory can be written. */
export const idlePage = `${appUrl}/favicon.ico`;

type LentPhone = {
  context: BrowserContext;
  /** Where the app runs. */
  page: Page;
  /** Stays open: with its last page, a browser forgets the scripts that it has read. */
  desk: Page;
  /** Set when the phone can't be made as new again. */
  isWorn: boolean;
};

let spare: LentPhone | undefined;

/**
 * A phone as new, on which the app speaks to the given servers. If possible it is the one that was given
 * back last: its browser still has the app's scripts at hand, and the app starts in half the time.
 */
export async function borrowPhone(servers: { url: string }, options?: BrowserContextOptions) {
  const phone = (!options && spare) || (await unpackPhone(options));
  if (phone === spare) spare = undefined;
  // As the app itself remembers a server that somebody chose on the sign-in screen.
  await remember(phone, {
    'device-storer\\auth-storage': JSON.stringify({ baseUrl: servers.url }),
  });
  return phone;
}

async function unpackPhone(options?: BrowserContextOptions): Promise<LentPhone> {
  const context = await newPhone(options);
  const desk = await context.newPage();
  await desk.goto(idlePage);
  const phone = { context, desk, page: await newPage(context), isWorn: options !== undefined };
  const { clock } = context;
  const install = clock.install.bind(clock);
  clock.install = (time) => {
    // There is no way back to the real time.
    phone.isWorn = true;
    return install(time);
  };
  return phone;
}

/** What the app finds on the phone when it starts. */
export const remember = ({ desk }: LentPhone, kept: Record<string, string>) =>
  desk.evaluate((entries) => {
    for (const [name, value] of Object.entries(entries)) localStorage.setItem(name, value);
  }, kept);

/** One that can't be made as new is thrown away. */
export const returnPhone = (phone: LentPhone) =>
  phone.isWorn
    ? phone.context.close()
    : wipe(phone).then(
        () => void (spare = phone),
        () => phone.context.close(),
      );

async function wipe(phone: LentPhone) {
  const { context, desk, page } = phone;
  const isAsNew = !page.isClosed() && !changedPages.has(page);
  const others = context.pages().filter((other) => other !== desk && !(isAsNew && other === page));
  await Promise.all(others.map((other) => other.close()));
  await context.unrouteAll();
  await context.setOffline(false);
  await context.clearPermissions();
  await context.clearCookies();
  if (isAsNew) await leaveApp(page);
  else phone.page = await newPage(context);
  await desk.evaluate(async () => {
    localStorage.clear();
    const files = await navigator.storage.getDirectory();
    for await (const name of files.keys()) await files.removeEntry(name, { recursive: true });
  });
}

/** Those that can't be made as new again. */
const changedPages = new WeakSet<Page>();
const lastingChanges = [
  'addInitScript',
  'addLocatorHandler',
  'exposeFunction',
  'emulateMedia',
  'setViewportSize',
  'on',
];

/** These go by the browser's history. */
const ways = ['goBack', 'reload', 'goto'];

/**
 * The app writes a new address down just after its page is drawn. Whoever goes back at the sight of the page
 * would leave the one before it.
 */
async function untilAddressRests(page: Page) {
  if (['about:blank', idlePage].includes(page.url())) return;
  for (let address = ''; address !== page.url();) {
    address = page.url();
    await page.waitForTimeout(100);
    // Answers when the app has done what it was at.
    await page.evaluate(() => {});
  }
}

async function newPage(context: BrowserContext) {
  const page = await context.newPage();
  for (const name of ways) {
    const go = Reflect.get(page, name).bind(page);
    Reflect.set(page, name, async (...how: unknown[]) => {
      await untilAddressRests(page);
      return go(...how);
    });
  }
  for (const name of lastingChanges) {
    const change = Reflect.get(page, name).bind(page);
    Reflect.set(page, name, (...how: unknown[]) => {
      changedPages.add(page);
      return change(...how);
    });
  }
  return page;
}

/** The next journey goes on in the same page: there the app starts faster than in another one. */
async function leaveApp(page: Page) {
  await page.unrouteAll();
  await page.goto(idlePage);
  await page.evaluate(() => sessionStorage.clear());
  await page.mouse.move(0, 0);
  const browser = await page.context().newCDPSession(page);
  await browser.send('Page.resetNavigationHistory');
  await browser.detach();
}
