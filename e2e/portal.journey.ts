/*
 * Walks through the portal inside the app against a sandbox: forms, links in and out, a lost
 * network, refused or silent sign-ins, and a change of home. A half-filled repair form often
 * serves as the probe: words still there mean that the page was kept, an empty field that it was
 * loaded anew. Server faults are set up through sandbox.answer before the step that meets them,
 * and the sandbox's list of requests tells how often a token was renewed or a form sent.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import { chooseHome, first, second, secondHome } from './homes.ts';
import { button, errorPage, journey, portalOf, settle, until } from './journey.ts';
import { givePhone, happens, tapTwice } from './phone.ts';

const resident = 'Web portal';
const heading = (page: Page, name: string) => portalOf(page).getByRole('heading', { name });
const start = 'What can we do for you?';
const inPortal = (page: Page, role: 'button' | 'link', name: string) =>
  portalOf(page).getByRole(role, { name, exact: true });
const repair = (page: Page) => portalOf(page).getByLabel('What needs repair?');
const isSignedOut = (page: Page) => page.getByRole('button', { name: 'Log in' }).waitFor();

const renewals = async (sandbox: TestSandbox) =>
  (await sandbox.requests()).filter(({ path }) => path === '/identity/token').length;

const linkTo = (sandbox: TestSandbox, path: string) =>
  `/webview?initialURL=${encodeURIComponent(sandbox.url + path)}`;

const writeToManager: Parameters<typeof journey>[1] = async (walk) => {
  const { page, openAs } = walk;
  await openAs(resident);
  await repair(page).fill('The tap drips');
  // Only on a phone does the app see taps inside of a web page, and keep the second one off the next screen.
  await inPortal(page, 'button', 'Write to your manager').dblclick();
  await page.getByRole('button', { name: 'New message' }).waitFor();
  await page.getByRole('button', { name: 'Close' }).click();
  assert.equal(await repair(page).inputValue(), 'The tap drips');

  await inPortal(page, 'link', 'Messages').click();
  await page.getByRole('button', { name: 'New message' }).waitFor();
  await page.goBack();
  await inPortal(page, 'button', 'Pay by phone').click();
  await portalOf(page).getByText('"status":"unavailable"').waitFor();
  assert.equal(await repair(page).inputValue(), 'The tap drips');
  await inPortal(page, 'button', 'Sign out').click();
  await isSignedOut(page);
};
for (const colorScheme of ['light', 'dark'] as const) {
  const name = `a form stays half filled while one writes to the manager, in the ${colorScheme} theme`;
  journey(name, writeToManager, { colorScheme });
}

journey("the portal's links lead out of the app, and back into it", async (walk) => {
  const { page, sandbox, openAs } = walk;
  // Set on the context, because the link opens a new tab, which a route of this page would not
  // cover.
  await page.context().route('https://city.example/**', (route) => route.fulfill({ body: '' }));
  await openAs(resident, linkTo(sandbox, '/?from=link'));
  await repair(page).fill('The tap drips');
  const [outside] = await Promise.all([
    page.context().waitForEvent('page'),
    inPortal(page, 'link', 'Parking rules').click(),
  ]);
  assert.equal(outside.url(), 'https://city.example/parking?code=1');
  await outside.close();
  await inPortal(page, 'link', 'Open in the app').click();
  await page.getByRole('button', { name: 'New message' }).waitFor();
  await page.goBack();
  assert.equal(await repair(page).inputValue(), 'The tap drips');
});

journey('a frame of somebody else in the portal can do nothing', async ({ page, openAs }) => {
  await openAs(resident);
  const advertisement = portalOf(page).frameLocator('iframe');
  await advertisement.getByText('Movers').waitFor();
  // What must not happen sends no signal, so the frame gets half a second to try; the fill then
  // fails if the form is gone.
  await page.waitForTimeout(500);
  await repair(page).fill('Still here');
});

journey('without a network the page stays, and the next one waits', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await openAs(resident);
  await repair(page).fill('The tap drips');
  await page.context().setOffline(true);
  const flash = page.getByText('Your device is not connected to the internet.');
  await flash.waitFor();
  await inPortal(page, 'link', 'Payments').click();
  await page.waitForTimeout(300);
  assert.equal(await repair(page).inputValue(), 'The tap drips');

  // Unlike the tap above, a link opened offline waits, and loads by itself once the network is
  // back.
  await happens(page, 'phone:link', `hearthlane:/${linkTo(sandbox, '/payments')}`);
  await page.getByRole('progressbar').waitFor();
  await page.context().setOffline(false);
  await heading(page, 'Payments').waitFor();
  assert.equal(await flash.count(), 0);
});

const send = (page: Page) => inPortal(page, 'button', 'Send');

async function timesSent(sandbox: TestSandbox) {
  const requests = await sandbox.requests();
  return requests.filter(({ method, path }) => method === 'POST' && path === '/requests').length;
}

journey(
  'a form is sent once there is a network, and comes back with its mistakes',
  async (walk) => {
    const { page, sandbox, openAs } = walk;
    await openAs(resident);
    await repair(page).fill('The tap drips');
    await page.context().setOffline(true);
    await page.getByText('Your device is not connected to the internet.').waitFor();
    // Neither tap may send the form or be kept for later: with the one click made online, the
    // count below is 1, not 3.
    await tapTwice(send(page));
    await page.waitForTimeout(1_000);
    assert.equal(await repair(page).inputValue(), 'The tap drips');
    await page.context().setOffline(false);
    await send(page).click();

    await portalOf(page).getByText('Please say where it is.').waitFor();
    assert.equal(await repair(page).inputValue(), 'The tap drips');
    // Counted before the corrected form goes out, which is a second request of its own.
    assert.equal(await timesSent(sandbox), 1);
    await portalOf(page).getByLabel('Where is it?').fill('In the kitchen');
    await send(page).click();
    await heading(page, 'Thank you').waitFor();
  },
);

journey('a portal that refuses every token ends in an error, and leads back', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await openAs(resident);
  await repair(page).fill('The tap drips');
  // Refuses once only, so a later try for a session can still succeed.
  await sandbox.answer({ field: '/oauth/redirect', answer: { status: 401 }, times: 1 });
  // The page asks for a new session.
  await inPortal(page, 'button', 'Session over').click();
  // An empty field shows that the page was loaded anew.
  await until(page, async () => (await repair(page).inputValue()) === '');

  await openAs(resident, linkTo(sandbox, '/session-over'));
  await errorPage(page).waitFor();
  // A bound, not an exact count: the app may try again a few times, but has to give up.
  assert.ok((await renewals(sandbox)) < 12);
  await button(page, 'Home').click();
  await heading(page, start).waitFor();

  await inPortal(page, 'link', 'Sign in again').click();
  await errorPage(page).waitFor();
  await button(page, 'Log out').click();
  await isSignedOut(page);
});

journey('a portal that stays silent ends in an error, and leads back', async (walk) => {
  const { page, sandbox, openAs } = walk;
  // Installed before the app opens, so that its timers obey runFor and 31 seconds pass without a
  // real wait.
  await page.clock.install();
  await sandbox.answer({ field: '/oauth/redirect', delay: 60_000 });
  await openAs(resident);
  // The clock moves only once the app is waiting, or its time limit might not have started yet.
  await page.getByRole('progressbar').waitFor();
  await page.getByText(first).waitFor();
  await page.clock.runFor(31_000);
  await page.getByText('Cannot reach the Internet').waitFor();
  // Lifts the delay, or Home would be kept waiting as well.
  await sandbox.reset();
  await button(page, 'Home').click();
  await heading(page, start).waitFor();

  // Nor does the app go on asking for tokens that nobody uses.
  await sandbox.answer({ field: '/identity/token', answer: { status: 503 } });
  await page.reload();
  await page.getByRole('progressbar').waitFor();
  await page.clock.runFor(31_000);
  await page.getByText('Cannot reach the Internet').waitFor();
  // Requests already under way must be counted first; after ten more seconds on the page's clock
  // the number has to be the same.
  await settle(page, sandbox);
  const count = await renewals(sandbox);
  await page.clock.runFor(10_000);
  await settle(page, sandbox);
  assert.equal(await renewals(sandbox), count);
});

journey('"Home" leaves a broken page that a link opened; the link still works', async (walk) => {
  const { page, sandbox, openAs } = walk;
  // Fails once, so the same link works when it is opened again below.
  await sandbox.answer({ field: '/documents', answer: { status: 500 }, times: 1 });
  // The phone holds the link before the app opens, so the app starts on the broken page.
  await givePhone(page, { link: `hearthlane:/${linkTo(sandbox, '/documents')}` });
  await openAs(resident);
  await errorPage(page).waitFor();
  await button(page, 'Home').click();
  await heading(page, start).waitFor();

  // The same address comes twice: the second time must open Documents again although nothing in
  // the link has changed.
  for (const _press of ['first', 'second']) {
    await happens(page, 'phone:link', `hearthlane:/${linkTo(sandbox, '/documents')}`);
    await heading(page, 'Documents').waitFor();
    await inPortal(page, 'link', 'Home').click();
    await heading(page, start).waitFor();
  }
});

journey("a link's page belongs to its home; another opens at its own start", async (walk) => {
  const { page, sandbox, openAs } = walk;
  await sandbox.patchState(resident, secondHome);
  await openAs(resident, linkTo(sandbox, '/payments'));
  await heading(page, 'Payments').waitFor();
  // The path to Payments stays with the home it was opened in; the second home must show its start
  // page instead.
  await chooseHome(page, second);
  await heading(page, start).waitFor();
  await portalOf(page).getByText('18 Pine Street, Unit 7').waitFor();
});
