import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import { atHome, chooseHome, first, homes, portal, second, secondHome } from './homes.ts';
import { journey, portalOf, settle } from './journey.ts';
import { givePhone, happens } from './phone.ts';

const resident = 'Web portal';
const heading = (page: Page, name: string) => portalOf(page).getByRole('heading', { name });
const start = 'What can we do for you?';
const inPortal = (page: Page, role: 'button' | 'link', name: string) =>
  portalOf(page).getByRole(role, { name, exact: true });
const repair = (page: Page) => portalOf(page).getByLabel('What needs repair?');
const isSignedOut = (page: Page) => page.getByRole('button', { name: 'Log in' }).waitFor();

const linkTo = (sandbox: TestSandbox, path: string) =>
  `/webview?initialURL=${encodeURIComponent(sandbox.url + path)}`;

const writeToManager: Parameters<typeof journey>[1] = async (walk) => {
  const { page, openAs } = walk;
  await openAs(resident);
  await repair(page).fill('The tap drips');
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
  await page.waitForTimeout(500);
  await repair(page).fill('Still here');
});

journey('without a network the page stays, and what has failed starts again', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await openAs(resident);
  await repair(page).fill('The tap drips');
  await page.context().setOffline(true);
  const flash = page.getByText('Your device is not connected to the internet.');
  await flash.waitFor();
  await inPortal(page, 'link', 'Payments').click();
  await page.waitForTimeout(300);
  assert.equal(await repair(page).inputValue(), 'The tap drips');

  // From here on, the page that is left has nothing that could be kept.
  await happens(page, 'phone:link', `hearthlane:/${linkTo(sandbox, '/payments')}`);
  await page.getByRole('button', { name: 'Discard' }).click();
  await page.getByText('Cannot reach the Internet').waitFor();
  await page.getByRole('button', { name: 'Log out' }).click();
  const question = page.getByRole('dialog', { name: 'Log out?' });
  await question.getByText("What hasn't been sent yet will be deleted.").waitFor();
  // The first try may still be broken off by the change of networks.
  await page.route('**/oauth/redirect?**', (route) => route.abort(), { times: 1 });
  await page.context().setOffline(false);
  await heading(page, 'Payments').waitFor();
  assert.equal(await flash.count(), 0);
});

/** As after a night: the portal no longer knows who sends something. */
async function endSession(page: Page) {
  await page.evaluate(() => void (document.cookie = '_residesk_app_session=stale'));
}

journey(
  'a form that was refused for want of a session can be sent from where it was',
  async (walk) => {
    const { page, sandbox, openAs } = walk;
    await openAs(resident);
    await repair(page).fill('The tap drips');
    await place(page).fill('In the kitchen');
    // However soon the page says so, the words stay.
    const renewed = page.waitForResponse('**/oauth/login');
    await inPortal(page, 'button', 'Session over').click();
    await renewed;
    await settle(page, sandbox);
    assert.equal(await repair(page).inputValue(), 'The tap drips');
    await endSession(page);
    await send(page).click();
    await page.getByRole('button', { name: 'Go back' }).click();
    await send(page).click();
    await heading(page, 'Thank you').waitFor();
  },
);

const send = (page: Page) => inPortal(page, 'button', 'Send');
const place = (page: Page) => portalOf(page).getByLabel('Where is it?');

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
    await send(page).dblclick();
    await page.waitForTimeout(1_000);
    assert.equal(await repair(page).inputValue(), 'The tap drips');
    await page.context().setOffline(false);
    await send(page).click();

    await portalOf(page).getByText('Please say where it is.').waitFor();
    assert.equal(await repair(page).inputValue(), 'The tap drips');
    assert.equal(await timesSent(sandbox), 1);
    await place(page).fill('In the kitchen');
    await send(page).click();
    await heading(page, 'Thank you').waitFor();
  },
);

journey('a form that the portal never got, or refused, is gone back to', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await openAs(resident);
  await repair(page).fill('The tap drips');
  await place(page).fill('In the kitchen');
  const isBack = async () => {
    // The phone has its network: it is the portal that is out of reach.
    await page.getByText('Something went wrong').waitFor();
    await page.getByRole('button', { name: 'Go back' }).click();
    await send(page).waitFor();
    assert.equal(await repair(page).inputValue(), 'The tap drips');
  };
  await inPortal(page, 'link', 'Sign in again').dblclick();
  await isBack();
  await page.route('**/requests', (route) => route.abort(), { times: 1 });
  await send(page).click();
  await isBack();
  await sandbox.answer({ field: '/requests', answer: { status: 503 }, times: 2 });
  await send(page).click();
  await isBack();

  // With the next network it is there by itself, once nothing else lies above it.
  await send(page).click();
  await page.getByText('Something went wrong').waitFor();
  await happens(page, 'phone:link', 'hearthlane://native/messages');
  const writes = page.getByRole('button', { name: 'New message' });
  await writes.waitFor();
  for (const isOffline of [true, false]) await page.context().setOffline(isOffline);
  await page.waitForTimeout(500);
  await writes.waitFor();
  await page.getByRole('button', { name: 'Close' }).click();
  await send(page).waitFor();
  assert.equal(await repair(page).inputValue(), 'The tap drips');
  await send(page).click();
  await heading(page, 'Thank you').waitFor();
});

journey('a portal that refuses every token ends in an error, and leads back', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await sandbox.answer({ field: '/oauth/redirect', answer: { status: 401 }, times: 2 });
  await openAs(resident);
  await heading(page, start).waitFor();

  await openAs(resident, linkTo(sandbox, '/session-over'));
  await page.getByText('Something went wrong').waitFor();
  const renewals = (await sandbox.requests()).filter(({ path }) => path === '/identity/token');
  assert.ok(renewals.length < 12);
  await page.getByRole('button', { name: 'Home' }).click();
  await heading(page, start).waitFor();
});

journey('a portal that stays silent ends in an error, and leads back', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await page.clock.install();
  await sandbox.answer({ field: '/oauth/redirect', delay: 60_000 });
  await openAs(resident);
  await page.getByRole('progressbar').waitFor();
  await page.getByText(first).waitFor();
  await page.clock.runFor(31_000);
  await page.getByText('Something went wrong').waitFor();
  await sandbox.reset();
  await page.getByRole('button', { name: 'Home' }).click();
  await heading(page, start).waitFor();

  // A form that is gone back to may take longer.
  await repair(page).fill('The tap drips');
  await sandbox.answer({ field: '/payments', answer: { status: 503 } });
  await inPortal(page, 'link', 'Payments').click();
  const goBack = page.getByRole('button', { name: 'Go back' });
  let arrive = () => {};
  const form = new Promise<void>((asked) =>
    page.route(`${sandbox.url}/`, async (route) => {
      if (route.request().resourceType() === 'document') {
        asked();
        await new Promise<void>((resolve) => (arrive = resolve));
      }
      await route.fallback();
    }),
  );
  await goBack.click();
  await form;
  await page.clock.runFor(31_000);
  await goBack.waitFor();
  arrive();
  await goBack.waitFor({ state: 'detached' });
  assert.equal(await repair(page).inputValue(), 'The tap drips');
});

journey('"Home" leaves a broken page that a link opened; the link still works', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await sandbox.answer({ field: '/documents', answer: { status: 500 }, times: 1 });
  await givePhone(page, { link: `hearthlane:/${linkTo(sandbox, '/documents')}` });
  await openAs(resident);
  await page.getByText('Something went wrong').waitFor();
  await page.getByRole('button', { name: 'Home' }).click();
  await heading(page, start).waitFor();

  for (const _press of ['first', 'second']) {
    await happens(page, 'phone:link', `hearthlane:/${linkTo(sandbox, '/documents')}`);
    await heading(page, 'Documents').waitFor();
    await inPortal(page, 'link', 'Home').click();
    await heading(page, start).waitFor();
  }
});

journey('a link takes no page in which something is typed, unless it may', async (walk) => {
  const { page, sandbox, openAs } = walk;
  const { hostname } = new URL(portal);
  const shortLink = `https://pay.${hostname}/uni/pay`;
  const url = `${sandbox.url}/payments`;
  await givePhone(page, { pushToken: 'token-1', shortLinks: { [shortLink]: url } });
  await openAs('Every kind of home');
  await chooseHome(page, homes.portal);
  await repair(page).fill('The tap drips');
  await happens(page, 'phone:link', 'hearthlane://native/messages');
  await page.getByRole('button', { name: 'New message' }).waitFor();
  const question = page.getByRole('dialog', { name: 'Leave this page?' });
  for (const link of [shortLink, `hearthlane:/${linkTo(sandbox, '/payments')}`]) {
    await happens(page, 'phone:link', link);
    await question.getByRole('button', { name: 'Keep editing' }).click();
    await question.waitFor({ state: 'detached' });
  }
  await page.getByRole('button', { name: 'Close' }).click();
  assert.equal(await repair(page).inputValue(), 'The tap drips');
  // A screen of another home would take its place as well.
  await happens(page, 'phone:link', 'hearthlane://contact');
  await question.waitFor();

  // What comes while it asks is asked about in its place.
  const data = { type: 'DEEPLINK_NOTIFICATION', payload: { url } };
  const content = { title: 'Rent is due', body: null, data };
  await happens(page, 'phone:notification-tap', {
    actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
    notification: { date: 1, request: { identifier: 'rent', content, trigger: null } },
  });
  await question.getByRole('button', { name: 'Discard' }).click();
  await heading(page, 'Payments').waitFor();
  // Nothing is typed there.
  await inPortal(page, 'link', 'Home').click();
  await heading(page, start).waitFor();
  await repair(page).fill('The tap drips');
  await repair(page).fill('');
  await happens(page, 'phone:link', shortLink);
  await heading(page, 'Payments').waitFor();

  // The page itself knows when it is done.
  await inPortal(page, 'link', 'Home').click();
  await repair(page).fill('The tap drips');
  await portalOf(page)
    .locator('body')
    .evaluate(() => void (location.href = 'hearthlane://contact'));
  await page.getByTestId('contact-screen').waitFor();
});

journey("a link's page belongs to its home; another opens at its own start", async (walk) => {
  const { page, sandbox, openAs } = walk;
  await sandbox.patchState(resident, secondHome);
  await openAs(resident, linkTo(sandbox, '/payments'));
  await heading(page, 'Payments').waitFor();
  await chooseHome(page, second);
  await heading(page, start).waitFor();
  await portalOf(page).getByText('18 Pine Street, Unit 7').waitFor();

  // A link closes the choice of homes.
  await atHome(page, second).click();
  await page.getByRole('dialog').waitFor();
  await happens(page, 'phone:link', `hearthlane:/${linkTo(sandbox, '/payments')}`);
  await heading(page, 'Payments').waitFor();
  assert.equal(await page.getByRole('dialog').count(), 0);
});
