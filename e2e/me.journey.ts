/*
 * Browser journeys through the account pages: its entries, the link to the separate account page,
 * and the switches for payment reminders. What the page shows is compared with what the sandbox
 * has stored, because a switch moves before its answer has come. holdBack keeps a request waiting
 * until the function it returns is called, so a journey can act in between, and settle lets what
 * is under way come to an end before something is checked. A prepared failure without a number of
 * times stays until sandbox.answer is called for the same field without an answer.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { reportsOf } from './business-events.ts';
import { chooseHome, homes } from './homes.ts';
import { asks, button, holdBack, journey, settle, tab } from './journey.ts';
import { happens, isAt, tapTwice } from './phone.ts';

const preferences = '/account/notification-preferences';
const reminders = `${preferences}/payment-reminders`;
const updateError = 'Something went wrong in updating your preference. Please try again later.';
const linkError = 'Failed to fetch email and security settings, please try again later.';

/**
 * Screens that lie behind may have entries of the same name. Only the visible one counts, since
 * Playwright refuses to click when a locator finds two.
 */
const inSight = (page: Page, name: string | RegExp, role: 'link' | 'button' | 'tab' = 'link') =>
  page.getByRole(role, { name }).filter({ visible: true });

journey('Every entry leads where it says, and back', async ({ page, sandbox, openAs }) => {
  // "Copy Support ID" writes to the clipboard further down, and a browser may refuse that without
  // this permission.
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await openAs('Living in', '/account');
  // Each round has to end on the account page again, because the next entry is looked for there.
  for (const [name, path] of [
    [/^Property details/, '/account/property-details'],
    ['Wallet', '/account/wallet'],
    ['Notification preferences', preferences],
    ['Hearthlane policies', '/account/policies'],
  ] as const) {
    await inSight(page, name).click();
    await isAt(page, path);
    await page.goBack();
    await isAt(page, '/account');
  }
  for (const [name, path] of [
    ['Feedback', '/feedback'],
    ['Help', '/help'],
  ] as const) {
    // Listening begins before the click. A page that opened at once would otherwise be missed, and
    // the wait would run out.
    const [opened] = await Promise.all([
      page.context().waitForEvent('page'),
      inSight(page, name).click(),
    ]);
    await opened.waitForURL(sandbox.url + path);
    await opened.close();
  }

  await inSight(page, 'Hearthlane policies').click();
  await inSight(page, 'Licenses').click();
  await page.frameLocator('iframe[title="Licenses"]').getByText('MIT').first().waitFor();
  await page.getByRole('heading', { name: 'Licenses' }).waitFor();
  await page.goBack();
  await inSight(page, 'Privacy notice').waitFor();
  await page.goBack();

  // The message lies above the dialog: behind it, it couldn't be closed.
  await inSight(page, /^Version/, 'button').click();
  await page.getByRole('button', { name: 'Copy Support ID' }).click();
  // A trial click checks that the message could be pressed, and also that nothing covers it, but
  // doesn't press.
  await page.getByRole('alert').getByText('Copied to clipboard').click({ trial: true });
  await page.getByRole('button', { name: 'Close' }).click();

  await tapTwice(inSight(page, 'Log out', 'button'));
  await page.getByRole('button', { name: 'Log in' }).waitFor();
});

journey('The link to the account page opens once, here or not at all', async (resident) => {
  const { page, sandbox, openAs } = resident;
  const field = 'loginTokenLinkQuery';
  const row = page.getByTestId('emailAndSecurity');
  const failure = page.getByText(linkError);
  // An address that is not yet confirmed brings up the reminder whose "View" is pressed next.
  await sandbox.patchState('Living in', { user: { unconfirmedEmail: 'daniel@new.example' } });
  await openAs('Living in', '/account');
  // The reminder to verify the new address leads there too.
  const [account] = await Promise.all([
    page.context().waitForEvent('page'),
    button(page, 'View').click(),
  ]);
  await account.getByRole('heading', { name: 'Your account' }).waitFor();
  await account.close();

  await sandbox.answer({ field, answer: { problem: 'GenericProblem' }, times: 1 });
  await row.click();
  await failure.waitFor();
  // Leaving the tab and coming back must clear the error, so that it doesn't greet the resident on
  // each return.
  await tab(page, 'Contact').click();
  await tab(page, 'Me').click();
  await failure.waitFor({ state: 'detached' });

  // The link comes when the resident has gone on: it doesn't open.
  const goOn = await holdBack(page, field);
  // The resident may leave only after the query has gone out. Otherwise there would be no late
  // answer to test.
  await Promise.all([page.waitForRequest((sent) => asks(sent, field)), row.click()]);
  await tab(page, 'Contact').click();
  await isAt(page, '/contact');
  goOn();
  // The address is right before the answer comes, too. Only after it has been dealt with does the
  // second look show that nothing opened.
  await settle(page, sandbox);
  await isAt(page, '/contact');
  await tab(page, 'Me').click();

  // First, opening fails with an error that names the whole link. Then it works.
  await page.evaluate(() => {
    // The replacement puts the real function back before it throws, so exactly one call fails. The
    // thrown text holds the address, which lets the check of the reports below see whether it
    // leaks into them.
    const { open } = window;
    window.open = (address) => {
      window.open = open;
      throw new Error(`No browser for ${String(address)}`);
    };
  });
  await row.click();
  await failure.waitFor();
  const asked = await sandbox.timesAsked(field);
  // Half a second of delay keeps the first query under way while the second tap lands. The count
  // may then grow by one only.
  await sandbox.answer({ field, delay: 500, times: 1 });
  await tapTwice(row);
  await page.getByRole('heading', { name: 'Your account' }).waitFor();
  assert.equal(await sandbox.timesAsked(field), asked + 1);

  const told = (await reportsOf(sandbox)).filter(({ path }) => path === '/monitoring');
  // The report has to name the host, but neither the text of the thrown error nor the token in the
  // link.
  assert.match(JSON.stringify(told), /Error opening a page of localhost/);
  assert.doesNotMatch(JSON.stringify(told), /No browser for|login_token/);
  // Loading the same address again shows that the link was good for one visit.
  await page.reload();
  await page.getByText('This link has been used').waitFor();
});

journey('A switch moves at once, and back when it isn’t saved', async (resident) => {
  const { page, sandbox, openAs } = resident;
  const field = 'updateRentReminderSetting';
  // An empty patch changes nothing and returns the state, so this reads what is stored. It gives
  // undefined as long as the home has no setting yet.
  const isOn = async () =>
    (await sandbox.patchState('Every kind of home', {})).rentReminders['residency-every-kind-next']
      ?.emailEnabled;
  await openAs('Every kind of home');
  await chooseHome(page, homes.current);
  await tab(page, 'Me').click();
  await inSight(page, 'Notification preferences').click();
  await inSight(page, /Payment reminders.*Email/).click();
  const alder = page.getByRole('switch', { name: '2418 NE Alder Street' });
  // This is what the switch shows, whereas isOn tells what the server has. The two differ while an
  // answer is held back.
  const shows = (on: boolean) => alder.and(page.locator(`[aria-checked="${on}"]`)).waitFor();

  // "Done" comes before the answer.
  const save = await holdBack(page, field);
  await alder.click();
  await shows(true);
  await page.getByRole('switch', { name: '77 SE Division Place' }).click();
  await inSight(page, 'Done', 'button').click();
  await isAt(page, preferences);
  // A second "Me" would mean that Done had laid another set of tabs over the first instead of
  // going back.
  assert.equal(await page.getByRole('tab', { name: 'Me', exact: true }).count(), 1);
  save();
  await settle(page, sandbox);
  assert.equal(await isOn(), true);

  await inSight(page, /Payment reminders.*Email/).click();
  const fail = await holdBack(page, field);
  // The failure is prepared while the request is held. The switch can so be seen off first, and on
  // again only after the request is let go.
  await sandbox.answer({ field, answer: { status: 503 } });
  await alder.click();
  await shows(false);
  fail();
  await page.getByTestId('payment-reminders-screen').getByText(updateError).waitFor();
  await shows(true);
  // Takes the prepared failure away, so the next press is saved and the error must go.
  await sandbox.answer({ field });
  await alder.click();
  await page.getByText(updateError).waitFor({ state: 'detached' });
  await settle(page, sandbox);
  assert.equal(await isOn(), false);
});

journey('What is known of the reminders stays', async ({ page, sandbox, openAs }) => {
  await openAs('Living in', reminders);
  const toggle = page.getByRole('switch');
  await toggle.waitFor();

  // The flags are asked for again each time, and fail.
  await sandbox.answer({ field: 'features', answer: { status: 503 }, delay: 300 });
  await sandbox.answer({ field: 'rentReminderSettings', answer: { status: 503 } });
  await happens(page, 'phone:link', 'hearthlane://contact/messages/new');
  await isAt(page, '/contact/messages/new');
  await page.goBack();
  await isAt(page, reminders);
  await toggle.waitFor();
  // Ten looks, 100 ms apart, span about a second, well past the 300 ms after which the flags fail.
  // Waiting once would not notice a switch that vanishes in between.
  for (let looks = 0; looks < 10; looks += 1) {
    assert.ok(await toggle.isVisible());
    await page.waitForTimeout(100);
  }
  await inSight(page, 'Done', 'button').click();
  await isAt(page, preferences);
  await inSight(page, /Payment reminders/).waitFor();
  assert.equal(await tab(page, 'Me').count(), 1);
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await isAt(page, '/account');

  // Where they are switched off, both addresses lead to the account.
  await sandbox.answer({ field: 'features' });
  // The last refused request has to end first: whoever asks meanwhile shares it.
  await settle(page, sandbox);
  await sandbox.patchState('Living in', {
    features: { notification_preferences_page: false, rent_reminders: false },
  });
  for (const address of [preferences, reminders]) {
    // Going elsewhere first makes sure that it is the link that brings the account page to the
    // front.
    await tab(page, 'Contact').click();
    await happens(page, 'phone:link', `hearthlane:/${address}`);
    await page.getByTestId('account-screen').filter({ visible: true }).waitFor();
    await isAt(page, '/account');
    assert.equal(await tab(page, 'Me').count(), 1);
  }
  assert.equal(await page.getByTestId('notificationPreferences').count(), 0);
});
