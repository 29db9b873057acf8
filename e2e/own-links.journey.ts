/*
 * Sends the app's own addresses, one for a native screen and others for signing out or contact,
 * from different places and checks which senders the app obeys. The senders are the portal's page,
 * frames and pages that only look like part of it, a lender's frame, another app through
 * `phone:link`, the launch link and a tapped notification. What is accepted can be waited for; a
 * refusal can't, so those checks pause for a moment and then count what must not be there.
 */
import assert from 'node:assert/strict';
import type { FrameLocator, Page } from 'playwright-core';
import build from '../src/shared/configuration/build.json' with { type: 'json' };
import { withFirst, frameScript } from '../src/shared/web-page/frame-script.ts';
import { journey, portalOf } from './journey.ts';
import { givePhone, happens, isAt } from './phone.ts';

const screen = 'hearthlane://native/messages';
const signOut = 'hearthlane://sign-out';

const question = (page: Page) => page.getByRole('dialog', { name: 'Log out?' });
const answer = (page: Page, name: string) => question(page).getByRole('button', { name }).click();
const logIn = (page: Page) => page.getByRole('button', { name: 'Log in' });
const messages = (page: Page) => page.getByRole('button', { name: 'New message' });

const isOpen = (page: Page) =>
  portalOf(page).getByRole('heading', { name: 'What can we do for you?' }).waitFor();

/** Opens the address without a press. */
const leadTo = (frame: FrameLocator, address: string) =>
  frame.locator('body').evaluate((_body, to) => void (location.href = to), address);

/** Nothing happens at all: no screen, no question, no end of the session. */
async function staysWith(page: Page, text: string) {
  // An absence gives nothing to wait for. Without this pause the counts below would be zero before
  // a wrongly opened screen or question had time to show.
  await page.waitForTimeout(500);
  assert.equal(await question(page).count(), 0);
  assert.equal(await messages(page).count(), 0);
  // Zero counts would hold on the login page too, so a text of the signed-in app has to be there
  // still. It is looked for outside the portal's frame, which locators of the page don't enter.
  await page.getByText(text).first().waitFor();
}

journey('only the portal’s own page opens the app’s links, and signs out', async (walk) => {
  const { page, openAs } = walk;
  await openAs('Web portal');
  const home = 'Westlake Avenue';
  const advertisement = portalOf(page).frameLocator('iframe');
  await advertisement.getByText('Movers').waitFor();
  for (const address of [signOut, screen]) await leadTo(advertisement, address);
  await staysWith(page, home);

  // The same two addresses in the other order: the screen comes first, because signing out ends
  // the session that it needs.
  await leadTo(portalOf(page), screen);
  await messages(page).waitFor();
  await page.getByRole('button', { name: 'Close' }).click();
  // Nobody answers a question here: from the portal's own page the address leads straight to the
  // login.
  await leadTo(portalOf(page), signOut);
  await logIn(page).waitFor();
});

journey('what anybody may put into the portal’s file store opens nothing', async (walk) => {
  const { page, openAs } = walk;
  const store = `https://${build.portalPages.cloudStorageHost}/bucket/offer.html`;
  // The stored page is served with the frame script in it, so that a refusal can't be put down to
  // the script being absent.
  const body = withFirst(frameScript(), '<!doctype html><title>Offer</title><body>An offer');
  await page.route(store, (route) => route.fulfill({ contentType: 'text/html', body }));
  await openAs('Web portal');
  await isOpen(page);
  // The portal's frame itself moves to the stored page. From here on `portalOf` finds that page in
  // the frame, no longer the portal's.
  await leadTo(portalOf(page), store);
  await portalOf(page).getByText('An offer').waitFor();
  for (const address of [signOut, screen]) await leadTo(portalOf(page), address);
  await staysWith(page, 'Westlake Avenue');
});

journey('a partner’s page opens nothing of the app', async ({ page, openAs }) => {
  await openAs('Living in', '/payments/bestegg/apply');
  await page.getByRole('button', { name: 'Apply', exact: true }).click();
  const lender = page.frameLocator('iframe[title="Application with Best Egg"]');
  // The typed name is a witness: had one of the addresses reloaded the frame or led it away, the
  // field would be empty or gone at the end.
  await lender.getByLabel('Employer').fill('Alder Bakery');
  for (const address of [signOut, 'hearthlane://contact']) await leadTo(lender, address);
  await page.waitForTimeout(500);
  assert.equal(await question(page).count(), 0);
  assert.equal(await lender.getByLabel('Employer').inputValue(), 'Alder Bakery');
});

journey('another app, or a web page, can only ask for a sign-out', async (walk) => {
  const { page, openAs } = walk;
  const conversation = '/contact/messages/new';
  await openAs('Living in', conversation);
  const message = page.getByRole('textbox');
  await message.fill('The tap drips');
  await happens(page, 'phone:link', signOut);
  // Two links in a row may bring up one question only: a single Cancel has to leave no dialog
  // behind.
  await happens(page, 'phone:link', signOut);
  await answer(page, 'Cancel');
  await question(page).waitFor({ state: 'detached' });
  assert.equal(await message.inputValue(), 'The tap drips');

  await happens(page, 'phone:link', signOut);
  await answer(page, 'Log out');
  await logIn(page).waitFor();
  // When nobody is signed in, the link asks nothing.
  await happens(page, 'phone:link', signOut);
  await page.waitForTimeout(300);
  assert.equal(await question(page).count(), 0);
});

journey('who is signed out by the server has nothing left to answer', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await openAs('Living in', '/contact');
  await page.getByTestId('contact-screen').waitFor();
  // The way to the sign-in page leads nowhere for whoever is signed in.
  await happens(page, 'phone:link', 'hearthlane://sign-in');
  await happens(page, 'phone:link', signOut);
  await question(page).waitFor();
  // Neither the refused sign-in link nor the open question has changed the address below.
  await isAt(page, '/contact');
  // The link to the messages makes the app read the conversations, and that answer ends the
  // session while the question is still open.
  await sandbox.answer({ field: 'inboxConversations', answer: { error: 'SESSION_REVOKED' } });
  await happens(page, 'phone:link', 'hearthlane://contact/messages');
  await logIn(page).waitFor();
  await question(page).waitFor({ state: 'detached' });
});

journey('a link that launches the app asks above the home page', async ({ page, openAs }) => {
  // The phone's link has to be in place before the app starts; `happens` reaches only an app that
  // is already running.
  await givePhone(page, { link: signOut });
  await openAs('Living in');
  await answer(page, 'Cancel');
  await page.getByRole('link', { name: 'Payments' }).waitFor();
});

journey('a notification signs nobody out', async ({ page, openAs }) => {
  await givePhone(page, { pushToken: 'token-1' });
  await openAs('Web portal');
  await isOpen(page);
  const data = { type: 'DEEPLINK_NOTIFICATION', payload: { url: signOut } };
  const content = { title: 'Rent is due', body: null, data };
  // The tap carries the same address that brings up the question as a `phone:link`. From a
  // notification not even the question may come.
  await happens(page, 'phone:notification-tap', {
    actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
    notification: { date: 1, request: { identifier: 'rent', content, trigger: null } },
  });
  await staysWith(page, 'Westlake Avenue');
});
