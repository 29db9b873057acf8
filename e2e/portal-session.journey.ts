/*
 * Plays out sign-ins and downloads that finish only after the user has moved to another home or
 * account. Both journeys end the session and start a download, whose sign-in delaySignIn keeps
 * waiting while the next portal opens. Only then is it let go, and isPortalOf checks which home
 * the portal still shows. The hold has to be in place before the download starts, and isHeld has
 * to pass before the home changes.
 */
import assert from 'node:assert/strict';
import type { Page, Request } from 'playwright-core';
import { atHome, chooseHome, first, homes, second, secondHome } from './homes.ts';
import { button, inPortal, journey, logIn, portalOf, settle, until } from './journey.ts';
import { happens } from './phone.ts';

const resident = 'Web portal';
const repair = (page: Page) => portalOf(page).getByLabel('What needs repair?');
/** Holds back the app's next sign-in to the portal, as a slow network does, until it is told to go on. */
async function delaySignIn(page: Page) {
  // The executor below runs at once, so goOn is the real resolver before anyone can call arrives.
  let goOn = () => {};
  const isOver = new Promise<void>((resolve) => (goOn = resolve));
  let held: Request | undefined;
  await page.route('**/oauth/**', async (route) => {
    // Holds one fetch only. Page loads under the same paths and later fetches pass, so the next
    // home can sign in while the first waits.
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

/**
 * Goes to another page first, because the address already on screen says nothing about the session
 * that the next request will use.
 */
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
  // Listens before the download starts, so the request cannot slip by. Its answer takes six
  // seconds, which leaves time to change the home.
  const asks = page.waitForRequest('**/documents/receipt');
  await happens(page, 'phone:download', `${sandbox.url}/documents/receipt`);
  await asks;
  await atHome(page, second).click();
  await chooseHome(page, first);
  await portalOf(page).getByText('905 Westlake Avenue N, Unit 412').waitFor();
  // Checked before the late answer came, the portal would look right whatever that answer does.
  await settle(page, sandbox);
  await isPortalOf(page, '905 Westlake Avenue N, Unit 412');
});

journey(
  'a late sign-in of whoever has signed out changes nothing for the next one',
  async (walk) => {
    const { page, sandbox, openAs } = walk;
    await openAs(resident);
    await repair(page).waitFor();
    await endSession(page);
    const signIn = await delaySignIn(page);
    await happens(page, 'phone:download', `${sandbox.url}/documents/lease`);
    await signIn.isHeld();
    await inPortal(page, 'Sign out').click();
    await button(page, 'Log Out').click();
    await logIn(page, 'Every kind of home');
    await chooseHome(page, homes.portal);
    await portalOf(page).getByText('905 Westlake Avenue N, Unit 118').waitFor();
    // Let go only with the new account's portal on screen, so that the late answer has something
    // it could change.
    await signIn.arrives();
    await isPortalOf(page, '905 Westlake Avenue N, Unit 118');
    assert.equal(await button(page, 'Log in').count(), 0);
  },
);
