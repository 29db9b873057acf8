/*
 * Follows documents from the portal into the app, where a sheet lists each download and the file
 * stays in the browser's private storage until it is no longer needed. A `phone:download` event
 * starts a download, and the journeys then wait for what the sheet says, since the event itself
 * reports nothing back. Lost sessions, a missing network, changes of home and sign-outs come in
 * between. Besides the sheet, the server's log shows what was asked for and in what order, and
 * `filesKept` shows what is left behind.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import { atHome, chooseHome, first, second, secondHome } from './homes.ts';
import { journey, logIn, portalOf, settle } from './journey.ts';
import { givePhone, happens, setAway, tapTwice } from './phone.ts';

const resident = 'Web portal';

const isOpen = (page: Page) =>
  portalOf(page).getByRole('heading', { name: 'What can we do for you?' }).waitFor();
const inPortal = (page: Page, name: string) => portalOf(page).getByRole('button', { name });

const sheet = (page: Page) => page.getByRole('region', { name: 'Downloads' });
const press = (page: Page, name: string) => sheet(page).getByRole('button', { name }).click();
const isGone = (page: Page) => sheet(page).waitFor({ state: 'detached' });

const download = (page: Page, sandbox: TestSandbox, document: string) =>
  happens(page, 'phone:download', `${sandbox.url}/documents/${document}`);

/**
 * Overwrites the session in the cookie of the app's own page, so that the server turns down the
 * next download and the app has to renew it.
 */
const loseSession = (page: Page, session: string) =>
  page.evaluate((cookie) => void (document.cookie = cookie), `_residesk_app_session=${session}`);

/**
 * The browser sends OPTIONS requests by itself to ask whether a call to another origin is allowed.
 * They would spoil the counts.
 */
const requestsFor = async (sandbox: TestSandbox, path: string) =>
  (await sandbox.requests()).filter(
    (request) => request.path === path && request.method !== 'OPTIONS',
  );

/** What the portal's page tells the app by itself. */
const sayInPortal = (page: Page, action: object) =>
  portalOf(page)
    .locator('body')
    .evaluate((_body, said) => {
      const { ReactNativeWebView } = window as unknown as {
        ReactNativeWebView: { postMessage: (text: string) => void };
      };
      ReactNativeWebView.postMessage(JSON.stringify(said));
    }, action);

/** The names of all that lies in the app's folder for downloads. */
const filesKept = (page: Page): Promise<string[]> =>
  page.evaluate(async () => {
    const list = async (folder: FileSystemDirectoryHandle): Promise<string[]> => {
      const names: string[] = [];
      for await (const entry of folder.values()) {
        // A folder may be deleted while this looks into it.
        const inside = () => list(entry as FileSystemDirectoryHandle).catch(() => []);
        // A folder adds the names of the files inside it and not its own, so an empty folder that
        // stays behind counts as nothing.
        names.push(...(entry instanceof FileSystemFileHandle ? [entry.name] : await inside()));
      }
      return names;
    };
    // This storage belongs to the origin and outlasts a reload, which the last journey builds on.
    return list(await navigator.storage.getDirectory());
  });

/** The app deletes a file a moment after its sheet has closed. */
async function keepsNoFile(page: Page) {
  const end = Date.now() + 15_000;
  let files = await filesKept(page);
  while (files.length > 0 && Date.now() < end) {
    await page.waitForTimeout(50);
    files = await filesKept(page);
  }
  // If files are still there after 15 seconds, this fails and names them.
  assert.deepEqual(files, []);
}

async function openFile(page: Page, press: () => Promise<void>) {
  // The wait has to begin before the press: a viewer that opens at once would otherwise be missed.
  const [viewer] = await Promise.all([page.context().waitForEvent('page'), press()]);
  return viewer;
}

journey('a document is downloaded, looked at, and gone', async ({ page, sandbox, openAs }) => {
  await openAs(resident);
  await isOpen(page);
  // Counted again at the end: with a session that is still good, a download must not cause another
  // sign-in.
  const signIns = (await requestsFor(sandbox, '/oauth/redirect')).length;
  await download(page, sandbox, 'lease');
  await sheet(page).getByText('Lease-2027.txt').waitFor();
  // The page below stays usable.
  await portalOf(page).getByLabel('What needs repair?').fill('The tap drips');

  const viewer = await openFile(page, () => press(page, 'Open'));
  await viewer.getByText('You may live here.').waitFor();
  // The file stays for as long as the viewer is open. Closing the viewer ends the download's place
  // in the sheet, and the file goes after that.
  assert.deepEqual(await filesKept(page), ['Lease-2027.txt']);
  await viewer.close();
  await isGone(page);
  await keepsNoFile(page);
  assert.equal((await requestsFor(sandbox, '/oauth/redirect')).length, signIns);
});

journey('above the lowered list, the page takes the taps', async ({ page, sandbox, openAs }) => {
  await openAs(resident);
  await isOpen(page);
  for (const name of ['lease', 'receipt', 'plan']) await download(page, sandbox, name);
  await sheet(page).getByText('This file is not supported on mobile.').waitFor();
  const list = (await sheet(page).elementHandle())!;
  // The sheet is measured once it has stopped moving; earlier, the point used below would lie
  // somewhere else.
  await list.waitForElementState('stable');
  const { x, y, width } = (await list.boundingBox())!;
  await press(page, 'Downloads');
  // The point lies 8 pixels below the upper edge of the raised list. Once that is lowered, the
  // portal's frame has to be found there; an invisible rest of the sheet that still took presses
  // would be found instead.
  await page.waitForFunction((place) => document.elementFromPoint(...place)?.tagName === 'IFRAME', [
    x + width / 2,
    y + 8,
  ] as const);
});

journey('a stale session is renewed, for the home that the page shows', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await openAs(resident);
  await isOpen(page);
  await inPortal(page, 'Other home').click();
  // The app answers in turn: by then it knows which home the page shows.
  await inPortal(page, 'Pay by phone').click();
  await portalOf(page).getByText('"status":"unavailable"').waitFor();
  await download(page, sandbox, 'lease');
  const toOpen = sheet(page).getByRole('button', { name: 'Open' });
  await toOpen.waitFor();
  await loseSession(page, 'stale');
  await download(page, sandbox, 'receipt');
  await toOpen.nth(1).waitFor();
  const paths = (await sandbox.requests())
    .filter(({ method, path }) => method !== 'OPTIONS' && /documents|oauth|units/.test(path))
    .map(({ method, path }) => `${method} ${path}`);
  // The receipt is turned down with the stale session, so the app signs in, chooses unit 2, which
  // the page shows, and asks again. Choosing has to come before the second request, or the file
  // would be sought in whatever home the new session starts with.
  assert.deepEqual(paths.slice(paths.indexOf('GET /documents/lease')), [
    'GET /documents/lease',
    'GET /documents/receipt',
    'POST /oauth/login',
    'PATCH /units/2',
    'GET /documents/receipt',
  ]);

  // A page may name any address; the session goes to none but the portal's.
  const foreign: string[] = [];
  await page.context().route('https://elsewhere.example/**', (route) => {
    // The address is noted before the request is broken off, so even an attempt that fails would
    // be seen.
    foreign.push(route.request().url());
    return route.abort();
  });
  const choose = (unitUrl: string) =>
    sayInPortal(page, { type: 'SWITCH_UNIT', payload: { unitUrl } });
  await choose('https://elsewhere.example/units/2');
  await loseSession(page, 'stale');
  await download(page, sandbox, 'lease');
  // The third file has arrived, so the renewal is over by the time `foreign` is looked at.
  await toOpen.nth(2).waitFor();
  assert.deepEqual(foreign, []);

  // What failed in the home at the start is tried again there, also by way of another one.
  await page.reload();
  await isOpen(page);
  await page.context().setOffline(true);
  await download(page, sandbox, 'receipt');
  await sheet(page).getByText('The server is unavailable.').waitFor();
  await page.context().setOffline(false);
  await choose(`${sandbox.url}/units/2`);
  await press(page, 'Retry');
  // A download belongs to the home in which it began. With unit 2 chosen a retry is refused; back
  // in the first unit the same entry can be fetched.
  await sheet(page).getByText('This file belongs to another home.').waitFor();
  await choose(`${sandbox.url}/units/unit-web-portal`);
  await press(page, 'Retry');
  await toOpen.waitFor();
});

journey("no download brings another home's file", async ({ page, sandbox, openAs }) => {
  await sandbox.patchState(resident, secondHome);
  await openAs(resident);
  await isOpen(page);
  await chooseHome(page, second);
  await portalOf(page).getByText('18 Pine Street, Unit 7').waitFor();
  await loseSession(page, 'stale');
  await download(page, sandbox, 'lease');
  await sheet(page).getByRole('button', { name: 'Open' }).waitFor();
  await portalOf(page).getByRole('link', { name: 'Payments' }).click();
  await portalOf(page).getByRole('heading', { name: 'Payments' }).waitFor();
  // A portal page opened after the renewal still has to be the second home's: renewing for a
  // download must not move the portal to another one.
  await portalOf(page).getByText('18 Pine Street, Unit 7').waitFor();

  await page.context().setOffline(true);
  await download(page, sandbox, 'receipt');
  await sheet(page).getByText('The server is unavailable.').waitFor();
  await page.context().setOffline(false);
  await atHome(page, second).click();
  await chooseHome(page, first);
  await isOpen(page);
  await press(page, 'Retry');
  await sheet(page).getByText('This file belongs to another home.').waitFor();
  // The phone has the first home's session until the page has signed in.
  let goOn = () => {};
  const isLate = new Promise<void>((resolve) => (goOn = resolve));
  // The portal's sign-in is held until `goOn` is called, so the time between choosing the home and
  // having its session lasts as long as the check needs.
  await page.route('**/oauth/redirect*', (route) => isLate.then(() => route.continue()));
  await atHome(page, first).click();
  await chooseHome(page, second);
  await atHome(page, second).waitFor();
  await press(page, 'Retry');
  await settle(page, sandbox);
  // The first attempt had no network, the retry in the other home was refused without asking the
  // server, and this last one waits for the sign-in. It goes out only after `goOn`.
  assert.equal((await requestsFor(sandbox, '/documents/receipt')).length, 0);
  goOn();
  await sheet(page).getByRole('button', { name: 'Open' }).nth(1).waitFor();
});

journey('downloads fail, are started anew and cancelled, each by itself', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await openAs(resident);
  await isOpen(page);
  await download(page, sandbox, 'plan');
  await sheet(page).getByText('This file is not supported on mobile.').waitFor();
  await press(page, 'Cancel');
  await isGone(page);

  await page.context().setOffline(true);
  await download(page, sandbox, 'house-rules?part-ms=500');
  await sheet(page).getByText('The server is unavailable.').waitFor();
  await page.context().setOffline(false);
  await tapTwice(sheet(page).getByRole('button', { name: 'Retry' }));
  await sheet(page).getByText('House rules.txt').waitFor();
  await download(page, sandbox, 'statement?part-ms=500');
  await sheet(page).getByText('Statement.csv').waitFor();
  // The second tap meets the next one, which has come up.
  await tapTwice(sheet(page).getByRole('button', { name: 'Cancel' }).first());
  await sheet(page).getByText('House rules.txt').waitFor({ state: 'detached' });
  // This press needs the statement still in the list, so it also shows that the second of the two
  // taps didn't cancel it.
  await press(page, 'Cancel');
  await isGone(page);
  // What still comes changes nothing, and leaves nothing.
  await page.waitForTimeout(500);
  assert.equal(await sheet(page).count(), 0);
  await keepsNoFile(page);
  // The attempt without a network never reached the server, so the one request is the retry. A
  // double tap that started two would be seen here.
  assert.equal((await requestsFor(sandbox, '/documents/house-rules')).length, 1);
});

journey('a server that stays silent fails the download', async ({ page, sandbox, openAs }) => {
  await page.clock.install();
  await openAs(resident);
  await isOpen(page);
  await sandbox.answer({ field: '/documents/lease', delay: 120_000 });
  await download(page, sandbox, 'lease');
  await sheet(page).getByText('Download starting...').waitFor();
  // The server is silent for two minutes of real time; moving the page's clock by 31 seconds lets
  // the app's own limit run out first.
  await page.clock.runFor(31_000);
  await sheet(page).getByText('The server is unavailable.').waitFor();

  // Without a network, a session that is to be renewed can't be either.
  await page.context().setOffline(true);
  // Ten minutes, by which time the session is due to be renewed.
  await page.clock.fastForward('10:00');
  await download(page, sandbox, 'receipt');
  // The failed lease keeps its place in the list, so the receipt's message is the second one.
  await sheet(page).getByText('The server is unavailable.').nth(1).waitFor();
});

journey('a file that comes while the app is away is opened from its notification', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await givePhone(page, { pushToken: 'token-1' });
  await openAs(resident);
  await isOpen(page);
  // The app is away before the download starts, so the finished file has to be announced by a
  // notification.
  await setAway(page, true);
  await download(page, sandbox, 'lease');
  const notification = page.getByText('Lease-2027.txt downloaded');
  await notification.waitFor();
  await setAway(page, false);
  // The app is in front again by now, and the notification still has to open the file. From there
  // it goes on as with the sheet's own button: closing the viewer clears the list.
  const viewer = await openFile(page, () => notification.click());
  await viewer.getByText('You may live here.').waitFor();
  await viewer.close();
  await isGone(page);
});

journey("a file that the phone can't show says so", async ({ page, sandbox, openAs }) => {
  await givePhone(page, { hasNoViewerFor: ['.txt'] });
  await openAs(resident);
  await isOpen(page);
  await download(page, sandbox, 'lease');
  // The download itself succeeds, unlike the plan's, which is refused with the same words before
  // there is anything to open. Here the message comes only with the press.
  await press(page, 'Open');
  await sheet(page).getByText('This file is not supported on mobile.').waitFor();
});

journey('whoever signs out is asked first, and the next one finds nothing', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await openAs(resident);
  await isOpen(page);
  await download(page, sandbox, 'lease');
  await sheet(page).getByRole('button', { name: 'Open' }).waitFor();
  // One file is finished and one is still on its way. It is the running one that makes signing out
  // ask first.
  await download(page, sandbox, 'house-rules?part-ms=2000');
  await sheet(page).getByText('House rules.txt').waitFor();
  // The second tap may meet the question that the first one brought up, and must not answer it.
  await tapTwice(inPortal(page, 'Sign out'));
  const question = page.getByRole('dialog', { name: 'Are you sure?' });
  await question.getByRole('button', { name: 'Cancel' }).click();
  await question.waitFor({ state: 'detached' });
  // It goes on, until it is cancelled.
  await press(page, 'Cancel');
  await sheet(page).getByText('House rules.txt').waitFor({ state: 'detached' });
  // Without a running download, signing out asks nothing.
  await inPortal(page, 'Sign out').click();
  await logIn(page, 'Every kind of home');
  await page.getByRole('button', { name: 'Log in' }).waitFor({ state: 'detached' });
  await page.waitForTimeout(300);
  // The lease was never opened, so no closed viewer has removed it. Signing out has to, before the
  // next resident could come upon it.
  await keepsNoFile(page);
});

journey('a forced sign-out ends downloads, and the question about them', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await givePhone(page, { pushToken: 'token-1' });
  await openAs(resident);
  await isOpen(page);
  await download(page, sandbox, 'house-rules?part-ms=200');
  await sheet(page).getByText('House rules.txt').waitFor();
  await inPortal(page, 'Sign out').click();
  const question = page.getByRole('dialog', { name: 'Are you sure?' });
  await question.waitFor();
  // The page reports that the session is over while the question is still open. Nobody answers it,
  // so it has to go by itself.
  await sayInPortal(page, { type: 'LOGGED_OUT' });
  await page.getByRole('button', { name: 'Log in' }).waitFor();
  assert.equal(await question.count(), 0);
  // By now the download would have come to its end, and have said so.
  await setAway(page, true);
  await page.waitForTimeout(4_000);
  assert.equal(await page.getByText('House rules.txt').count(), 0);
  await keepsNoFile(page);
});

journey('what an earlier run has left is removed', async ({ page, sandbox, openAs }) => {
  await openAs(resident);
  await isOpen(page);
  await download(page, sandbox, 'lease');
  await sheet(page).getByRole('button', { name: 'Open' }).waitFor();
  // Starts the app anew: the list of downloads is gone, while the lease still lies in the storage.
  await page.reload();
  await isOpen(page);
  assert.equal(await sheet(page).count(), 0);
  await download(page, sandbox, 'receipt');
  await sheet(page).getByRole('button', { name: 'Open' }).waitFor();
  // The one file is the receipt; with the lease still there, it would be two.
  assert.equal((await filesKept(page)).length, 1);

  // No list knows of that one either, when the resident leaves.
  await page.reload();
  await isOpen(page);
  await inPortal(page, 'Sign out').click();
  await page.getByRole('button', { name: 'Log in' }).waitFor();
  await keepsNoFile(page);
});
