/*
 * Follows a resident through signing in, staying signed in and signing out, mostly while something
 * fails: the server, the network, the storage of the phone or the sign-in itself. Trouble comes
 * either from the sandbox, which gives a set answer to a field, or from routes in the browser that
 * abort, fail or swallow requests before they reach it. Where waiting matters, the page's clock is
 * faked and moved by hand. Some steps still need real time, since answers don't follow that clock.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { RecordedRequest } from '../sandbox/request-record.ts';
import build from '../src/shared/configuration/build.json' with { type: 'json' };
import { reportsOf } from './business-events.ts';
import { atHome, chooseHome, homes } from './homes.ts';
import { button, journey, settle, signIn, until } from './journey.ts';
import { happens, isAt, setAway } from './phone.ts';

const home = '2418 NE Alder Street Apt 1A';
/**
 * This is the button itself and presses nothing. `signIn` goes the whole way.
 */
const logIn = (page: Page) => page.getByRole('button', { name: 'Log in' });

journey('signs in, stays signed in, signs out while the server fails', async (resident) => {
  const { page, sandbox, open } = resident;
  // Listens from before the sign-in, so that a token written to the console on the way is caught
  // too.
  const console: string[] = [];
  page.on('console', (message) => console.push(message.text()));

  await signIn(resident, 'Living in');
  await page.getByText(home, { exact: true }).waitFor();
  // After a reload nothing is left in the memory of the page, so the session must come from what
  // was stored.
  await page.reload();
  await page.getByText(home, { exact: true }).waitFor();

  // Without `times` the failure lasts. Signing out must work on the phone even so, and still hold
  // after the reload below.
  await sandbox.answer({ field: '/identity/end-session', answer: { status: 500 } });
  await open('/sign-out');
  await page.getByRole('dialog').getByRole('button', { name: 'Log out' }).click();
  await logIn(page).waitFor();
  await isAt(page, '/sign-in');
  await page.reload();
  await logIn(page).waitFor();

  const told = await reportsOf(sandbox);
  // At least one report must carry the user together with a support id that isn't empty.
  assert.match(JSON.stringify(told), /"user":"user-living-in","attributes":\{[^}]*"supportId":"\w/);
  const heard = JSON.stringify(told) + console.join();
  // Looks for the secrets of the recorded requests in the reports and the console alike.
  for (const secret of (await sandbox.requests()).flatMap(secretsOf))
    assert(!heard.includes(secret), secret);
});

/** The secrets of a request for tokens, and the tokens that came. */
function secretsOf({ path, answered, ...request }: RecordedRequest): string[] {
  // Other requests, and token requests not answered with an object, have nothing to give.
  if (path !== '/identity/token' || typeof answered?.body !== 'object') return [];
  const { access_token, refresh_token, id_token } = answered.body as Record<string, string>;
  // The request is a form. A field it doesn't have comes as null and a token that didn't come as
  // undefined. The filter drops both, because `includes` would turn them into the words "null" and
  // "undefined" and look for those.
  const shown = new URLSearchParams('body' in request ? String(request.body) : '');
  return [
    access_token,
    refresh_token,
    id_token,
    shown.get('code'),
    shown.get('code_verifier'),
  ].filter((secret) => typeof secret === 'string');
}

journey(
  'keeps working past the end of the token and through minutes without network',
  async (resident) => {
    const { page, sandbox, openAs } = resident;
    await page.clock.install();
    await openAs('Every kind of home');
    await page.getByRole('dialog').waitFor();
    // Long enough for the token to end, so choosing a home now needs a new one.
    await page.clock.fastForward('10:00');
    await chooseHome(page, homes.portal);
    await atHome(page, homes.portal).click();

    await page.route(`${sandbox.url}/**`, (route) => route.abort());
    await page.clock.fastForward('10:00');
    await chooseHome(page, homes.current);
    await atHome(page, homes.current).waitFor();
    const failure = page.getByTestId('error-card');
    await failure.waitFor();
    // Nobody presses anything after this. The page has to fill and the error has to go by
    // themselves.
    await page.unroute(`${sandbox.url}/**`);
    await page.getByRole('link', { name: 'Maintenance' }).waitFor();
    await failure.waitFor({ state: 'detached' });
  },
);

journey('started without network, the app opens by itself once there is one', async (resident) => {
  const { page, sandbox, openAs } = resident;
  await page.route(`${sandbox.url}/**`, (route) => route.abort());
  await openAs('Living in');
  await page.getByText("We're having trouble connecting").waitFor();
  // The question is opened but left unanswered. The app must go on trying behind it, and open once
  // the network is back.
  await page.getByRole('button', { name: 'Log out' }).click();
  const question = page.getByRole('dialog', { name: 'Log out?' });
  await question.getByText("What hasn't been sent yet will be deleted.").waitFor();
  await page.unroute(`${sandbox.url}/**`);
  await page.getByText(home, { exact: true }).waitFor();
  await isAt(page, '/');
});

// The second page asks every few seconds as long as the server is well.
for (const path of ['/', '/contact/messages/conversation-living-in-1']) {
  journey(`a server that is down gets a rest from ${path}`, async (resident) => {
    const { page, sandbox, openAs } = resident;
    await page.clock.install();
    await openAs('Living in', path);
    await page.getByRole('main').last().waitFor();
    // What the page asks while it loads has to be over before the counting begins.
    await settle(page, sandbox);
    let count = 0;
    await page.route(`${sandbox.url}/**`, (route) => {
      count += 1;
      return route.fulfill({ status: 503 });
    });
    // After ten hours away the data is old, so the app has reason to ask again at once, and gets
    // failures.
    await setAway(page, true);
    await page.clock.fastForward('10:00:00');
    await setAway(page, false);
    // 240 steps of 2.5 s make 600 s, the ten minutes of the message below. `runFor` fires the
    // timers as often as they fall due, while `fastForward` fires each at most once and would hide
    // repeated tries.
    for (let step = 0; step < 240; step += 1) {
      await page.clock.runFor(2_500);
      // The answers need time of their own.
      await page.waitForTimeout(5);
    }
    // Fewer than 200 in 600 s means that on average more than 3 s pass between two requests.
    assert(count < 200, `${count} requests in ten minutes`);
  });
}

journey(
  'over a network that loses every second request, one signs in and reads the balance',
  async (resident) => {
    const { page } = resident;
    // One count for the three addresses together: request 1 is lost, 2 goes through, 3 is lost.
    // Which kind of request is hit depends on the order in which they come.
    let count = 0;
    for (const address of ['**/.well-known/*', '**/identity/*', '**/graphql']) {
      await page.route(address, (route) => {
        count += 1;
        return count % 2 === 1 ? route.abort() : route.fallback();
      });
    }
    const presses = ['Review later', 'Try again'].map((name) => button(page, name));
    // These buttons can turn up at any step, so Playwright presses them when they get in its way.
    for (const press of presses) await page.addLocatorHandler(press, () => press.first().click());
    await signIn(resident, 'Living in');
    // The app pauses between its tries, for as long as chance decides.
    await page.getByText('$1,885.00').waitFor({ timeout: 60_000 });
    await page.getByRole('link', { name: 'Payments' }).click();
    await page.getByText('My payment details').waitFor({ timeout: 30_000 });
    // The next journey may have the same phone.
    for (const press of presses) await page.removeLocatorHandler(press);
  },
);

journey('who waits for a server that was down for long comes in by a press', async (resident) => {
  const { page, sandbox, openAs } = resident;
  await page.clock.install();
  await page.route(`${sandbox.url}/**`, (route) => route.fulfill({ status: 503 }));
  await openAs('Living in');
  // This press meets the 503 too, and the button comes back.
  await button(page, 'Try again').click();
  await button(page, 'Try again').waitFor();
  // From here on, the app doesn't try again by itself.
  await page.clock.pauseAt(Date.now() + 1_000);
  await page.unroute(`${sandbox.url}/**`);
  await button(page, 'Try again').click();
  // In all, that is less than the shortest pause between two tries.
  await until(page, async () => {
    await page.clock.runFor(15);
    return page.getByText(home, { exact: true }).isVisible();
  });
});

journey('a phone without any room left does all that it can', async ({ page, openAs }) => {
  // Runs before the scripts of the app, so not even its first write finds room.
  await page.addInitScript(() => {
    Storage.prototype.setItem = () => {
      throw new DOMException('No space left', 'QuotaExceededError');
    };
  });
  await openAs('Living in');
  await page.getByText('Kitchen faucet drips').waitFor();
  await page.getByRole('tab', { name: 'Contact' }).click();
  await page.getByRole('link', { name: 'Messages' }).click();
  await page.getByRole('link', { name: 'The new thermostat' }).click();
  const reply = page.getByRole('textbox', { name: 'Reply' });
  await reply.fill('Tomorrow is fine');
  // Leaves the app a moment to take up the draft before the page is left.
  await page.waitForTimeout(400);
  await page.goBack();
  await page.getByRole('link', { name: 'The new thermostat' }).click();
  // Nothing could be written to storage, so the draft must have been kept in memory.
  assert.equal(await reply.inputValue(), 'Tomorrow is fine');
  await page.getByRole('button', { name: 'Send' }).click();
  await page.getByTestId('message-list').getByText('passed it on').waitFor();
});

journey('who has no browser or no home is told so on the sign-in page', async (resident) => {
  const { page, open } = resident;
  await open();
  // Set after the page has loaded and before the press, which is when it has to count.
  await page.evaluate(() => Object.assign(window, { phone: { hasNoBrowser: true } }));
  await logIn(page).click();
  await button(page, 'Sign in on web').waitFor();

  await signIn(resident, 'No home');
  await page.getByRole('alert').filter({ hasText: 'contact your property manager' }).waitFor();
  await isAt(page, '/sign-in');
});

journey(
  'a sign-in that fails can be begun again, and one that waits is not asked for',
  async (walk) => {
    const { page, sandbox, open } = walk;
    await sandbox.answer({ field: '/identity/token', answer: { none: 'after' }, times: 1 });
    await signIn(walk, 'Living in');
    const isExchange = ({ path }: RecordedRequest) => path === '/identity/token';
    // The button to log in also shows before the exchange. Waiting for the request first makes
    // sure that the button found next is the one after the failure.
    await until(page, async () => (await sandbox.requests()).some(isExchange));
    await logIn(page).waitFor();

    // This answer has no `times`, so the homes stay unknown and the app keeps loading. It may not
    // take that for being signed out.
    await sandbox.answer({ field: 'units', answer: { problem: 'GenericProblem' } });
    await signIn(walk, 'Living in');
    await page.getByRole('progressbar', { name: 'Loading' }).waitFor();
    // The same sign shows before the app has its tokens, and without them it would start signed out.
    await settle(page, sandbox);
    assert.equal(await logIn(page).count(), 0);
    // Where no home's address can be told, the resident has one all the same.
    await sandbox.answer({ field: 'units' });
    await sandbox.answer({ field: 'units.units.address', answer: { error: 'INTERNAL_ERROR' } });
    await open();
    await page.getByRole('button', { name: 'Log out' }).click();
    await page.getByRole('dialog').getByRole('button', { name: 'Log out' }).click();
    await logIn(page).waitFor();
  },
);

journey('a sign-in page that was left signs in when it is finished later', async (walk) => {
  const { page, open } = walk;
  await open();
  // The wait for the new page starts together with the press, because a page that opened before it
  // would be missed.
  const [identityPage] = await Promise.all([
    page.context().waitForEvent('page'),
    logIn(page).click(),
  ]);
  await identityPage.getByRole('button', { name: 'Living in' }).waitFor();
  // Kept so that the sign-in can be finished later, outside the browser page that is closed next.
  const left = identityPage.url();
  await identityPage.close();
  await page.locator('button:enabled', { hasText: 'Log in' }).waitFor();
  // Closing the page is no failure, so no alert may show.
  assert.equal(await page.getByRole('alert').count(), 0);
  // The phone may end the app meanwhile.
  await page.reload();
  await logIn(page).waitFor();

  const body = new URLSearchParams({ resident: 'Living in' });
  // Finishes the sign-in in place of the closed page. The redirect isn't followed, because the
  // answer for the app is in its `location` header.
  const { headers } = await fetch(left, { method: 'POST', redirect: 'manual', body });
  const answer = new URL(headers.get('location') ?? '');
  // Hands the query of that answer to the app as a link, the way a phone would.
  await happens(page, 'phone:link', `hearthlane://sign-in${answer.search}`);
  await page.getByText(home, { exact: true }).waitFor();
  await isAt(page, '/');
});

journey(
  'whoever holds the phone can point it at no server of their own',
  async ({ page, open }) => {
    await open();
    for (let press = 0; press < 11; press += 1) await page.getByTestId('honey-pot').click();
    const address = page.getByRole('textbox', { name: 'Backend URL' });
    const update = page.getByRole('button', { name: 'Update backend URL' });
    // The platform's domain stands in this address, but the host ends in another one. Looking for
    // the domain anywhere in the text would let it pass.
    await address.fill(`https://${build.platformWebDomain}.stranger.example`);
    await page.getByText('Invalid URL').waitFor();
    assert.equal(await update.isEnabled(), false);
    // Here the host ends in the platform's domain, so the same field accepts it.
    await address.fill(`https://resident.qa.${build.platformWebDomain}`);
    await page.getByText('Invalid URL').waitFor({ state: 'detached' });
    assert.equal(await update.isEnabled(), true);
  },
);

journey('a silent service holds a sign-out for 3 s', async ({ page, sandbox, openAs }) => {
  await openAs('Living in');
  await page.getByText(home, { exact: true }).waitFor();
  // A handler that does nothing leaves the request open, with neither an answer nor an error.
  await page.route(`${sandbox.url}/identity/end-session`, () => {});
  await page.getByRole('tab', { name: 'Me', exact: true }).click();
  await page.clock.install();
  // Waited for from before the press, so that the request can't slip by. The clock is moved on
  // once it has gone out.
  const farewell = page.waitForRequest('**/identity/end-session');
  await page.getByRole('button', { name: 'Log out' }).click();
  await farewell;
  await page.clock.runFor(3_000);
  await logIn(page).waitFor({ timeout: 4_000 });
});

// The first home is known but closed to the resident, the second can't be read at all. The two
// cases differ in the title alone.
for (const [trouble, pageTitle] of [
  [{ accessRemoved: true }, 'Access removed'],
  [null, 'Something went wrong'],
] as const) {
  journey(`"${pageTitle}" in one home leaves the others open`, async (walk) => {
    const { page, sandbox, openAs } = walk;
    await sandbox.patchState('Every kind of home', {
      residencies: { 'residency-every-kind-next': trouble },
    });
    const shown = page.getByText(pageTitle);
    await openAs('Every kind of home');
    await shown.waitFor();
    // Asked at the start, and by the page itself.
    await chooseHome(page, homes.portal);
    await atHome(page, homes.portal).click();
    await shown.waitFor({ state: 'detached' });
    await chooseHome(page, homes.next);
    // The page that tells of the trouble has to offer a way to the other homes itself.
    await page.getByRole('button', { name: 'Switch Unit' }).click();
    await chooseHome(page, homes.portal);
    await atHome(page, homes.portal).click();
    await chooseHome(page, homes.next);
    await shown.waitFor();
    // The home in trouble is the one shown last. The link must still open its page, in a home that
    // works.
    await happens(page, 'phone:link', 'hearthlane://contact');
    await page.waitForURL('**/contact');
    await atHome(page, homes.current).waitFor();
  });
}
