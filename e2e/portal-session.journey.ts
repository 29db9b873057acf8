import assert from 'node:assert/strict';
import type { Page, Request } from 'playwright-core';
import { atHome, chooseHome, first, homes, second, secondHome } from './homes.ts';
import { button, errorPage, inPortal, journey, logIn, portalOf, settle, until } from './journey.ts';
import { happens } from './phone.ts';

const resident = 'Web portal';
const repair = (page: Page) => portalOf(page).getByLabel('What needs repair?');
/** Holds back the app's next sign-in to the portal, as a slow network does, until it is told to go on. */
async function delaySignIn(page: Page) {
  let goOn = () => {};
  const isOver = new Promise<void>((resolve) => (goOn = resolve));
  let held: Request | undefined;
  await page.route('**/oauth/**', async (route) => {
    if (!held && route.request().resourceType() === 'fetch') {
      held = route.request();
      await isOver;
    }
    await route.fallback();
  });
  return {
    isHeld: () => until(page, async () => held !== undefined),
    /** Settles with its answer, or at once when nobody waits for that any more. */
    arrives: async () => {
      goOn();
      await held?.response();
    },
  };
}

const goTo = (page: Page, name: string) => portalOf(page).getByRole('link', { name }).click();

/** As a page does by itself. */
const leadTo = (page: Page, address: string) =>
  portalOf(page)
    .locator('body')
    .evaluate((_body, to) => void (location.href = to), address);

async function isPortalOf(page: Page, address: string) {
  await goTo(page, 'Payments');
  await portalOf(page).getByRole('heading', { name: 'Payments' }).waitFor();
  await portalOf(page).getByText(address).waitFor();
}

const endSession = (page: Page) =>
  page.evaluate(() => void (document.cookie = '_residesk_app_session=stale'));

journey('what ends late for the home before changes nothing in the next one', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await sandbox.patchState(resident, secondHome);
  await openAs(resident);
  await chooseHome(page, first);
  await repair(page).waitFor();
  await endSession(page);
  const signIn = await delaySignIn(page);
  await happens(page, 'phone:download', `${sandbox.url}/documents/lease`);
  await signIn.isHeld();
  await atHome(page, first).click();
  await chooseHome(page, second);
  await portalOf(page).getByText('18 Pine Street, Unit 7').waitFor();
  await signIn.arrives();
  await page.getByText('This file belongs to another home.').waitFor();
  await isPortalOf(page, '18 Pine Street, Unit 7');

  // The answer to a download renews the session as well.
  await sandbox.answer({ field: '/documents/receipt', delay: 6_000 });
  const asks = page.waitForRequest('**/documents/receipt');
  await happens(page, 'phone:download', `${sandbox.url}/documents/receipt`);
  await asks;
  await atHome(page, second).click();
  await chooseHome(page, first);
  await portalOf(page).getByText('905 Westlake Avenue N, Unit 412').waitFor();
  await settle(page, sandbox);
  await isPortalOf(page, '905 Westlake Avenue N, Unit 412');
});

journey(
  'a late sign-in of whoever has signed out changes nothing for the next one',
  async (walk) => {
    const { page, openAs } = walk;
    await openAs(resident);
    await repair(page).fill('The tap drips');
    const signIn = await delaySignIn(page);
    await inPortal(page, 'Session over').click();
    await signIn.isHeld();
    await inPortal(page, 'Sign out').click();
    await logIn(page, 'Every kind of home');
    await chooseHome(page, homes.portal);
    await portalOf(page).getByText('905 Westlake Avenue N, Unit 118').waitFor();
    await signIn.arrives();
    await isPortalOf(page, '905 Westlake Avenue N, Unit 118');
    assert.equal(await button(page, 'Log in').count(), 0);
  },
);

journey('an error page leads back to the form that it covers, and no further', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await openAs(resident);
  await goTo(page, 'Payments');
  await portalOf(page).getByRole('heading', { name: 'Payments' }).waitFor();
  // Where the phone's Back fails, one page further back lies none that was left.
  await sandbox.answer({ field: '/', answer: { status: 503 }, times: 1 });
  await happens(page, 'phone:back', null);
  await errorPage(page).waitFor();
  assert.equal(await button(page, 'Go back').count(), 0);
  await button(page, 'Home').click();

  await goTo(page, 'Payments');
  await goTo(page, 'Home');
  await repair(page).fill('The tap drips');
  for (const field of ['/requests', '/', '/oauth/login']) {
    await sandbox.answer({ field, answer: { status: 503 } });
  }
  await portalOf(page).getByLabel('Where is it?').fill('In the kitchen');
  await inPortal(page, 'Send').click();
  await button(page, 'Home').click();
  await button(page, 'Keep editing').click();
  // The whole portal is down: the form would be lost on the way back.
  await button(page, 'Go back').click();
  await settle(page, sandbox);
  await errorPage(page).waitFor();
  await sandbox.reset();
  await button(page, 'Go back').click();
  await inPortal(page, 'Send').waitFor();
  assert.equal(await repair(page).inputValue(), 'The tap drips');

  // The portal lets the resident in, but can't show the form's page yet.
  const comesLater = async () => {
    await sandbox.answer({ field: '/', answer: { status: 503 }, times: 1 });
    await button(page, 'Go back').click();
    await settle(page, sandbox);
    await button(page, 'Go back').click();
    await inPortal(page, 'Send').waitFor();
    assert.equal(await repair(page).inputValue(), 'The tap drips');
  };
  await sandbox.answer({ field: '/payments', answer: { status: 503 }, times: 1 });
  await goTo(page, 'Payments');
  await errorPage(page).waitFor();
  // The portal's own error page leads on by itself.
  await leadTo(page, 'http://localhost:9781/');
  await leadTo(page, '/documents');
  await comesLater();

  // So does a browser's own Back.
  await sandbox.answer({ field: '/payments', answer: { status: 503 }, times: 1 });
  await goTo(page, 'Payments');
  await errorPage(page).waitFor();
  await page.evaluate(() => history.back());
  await errorPage(page).waitFor({ state: 'detached' });
  assert.equal(await repair(page).inputValue(), 'The tap drips');

  // The session ends while the next page is on its way.
  const sayOver = () =>
    portalOf(page)
      .getByText('Session over')
      .evaluate((over) => (over as HTMLElement).click());
  await page.route('**/payments', async (route) => {
    const renewed = page.waitForResponse('**/oauth/login');
    await sayOver();
    await renewed;
    await route.abort('aborted');
  });
  await goTo(page, 'Payments');
  await settle(page, sandbox);
  assert.equal(await errorPage(page).count(), 0);

  // It ends beneath the error page.
  await goTo(page, 'Sign in again');
  await errorPage(page).waitFor();
  await sayOver();
  await settle(page, sandbox);
  await button(page, 'Go back').click();
  assert.equal(await repair(page).inputValue(), 'The tap drips');

  // The next page says nothing else.
  await leadTo(page, '/session-over');
  await errorPage(page).waitFor();
  await settle(page, sandbox);
  await comesLater();

  await goTo(page, 'Sign in again');
  await button(page, 'Log out').click();
  await button(page, 'Discard').click();
  await button(page, 'Log in').waitFor();
});
