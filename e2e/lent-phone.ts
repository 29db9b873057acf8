import type { BrowserContext, BrowserContextOptions, Page } from 'playwright-core';
import { appUrl, newPhone } from './app.ts';

/** A page at the app's address on which the app doesn't run: from here its memory can be written. */
export const idlePage = `${appUrl}/favicon.ico`;

type LentPhone = {
  context: BrowserContext;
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
  const phone = { context, desk, isWorn: options !== undefined };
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

async function wipe({ context, desk }: LentPhone) {
  const pages = context.pages().filter((page) => page !== desk);
  await Promise.all(pages.map((page) => page.close()));
  await context.unrouteAll();
  await context.setOffline(false);
  await context.clearPermissions();
  await context.clearCookies();
  await desk.evaluate(async () => {
    localStorage.clear();
    const files = await navigator.storage.getDirectory();
    for await (const name of files.keys()) await files.removeEntry(name, { recursive: true });
  });
}
