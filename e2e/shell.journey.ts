/*
 * Runs browser journeys through the frame around the app's pages: where a resident lands, how tabs
 * and back buttons move, what error and not-found pages offer, and where links from the phone
 * lead. A journey gets its page, sandbox and openers from `journey` and checks what is shown by
 * text, role and address. Where the server has to fail from the start, the sandbox is given that
 * answer before the app is opened, so that the first query already meets it. Several journeys are
 * made by looping over a table, one test for each row.
 */
import assert from 'node:assert/strict';
import type { Route } from 'playwright-core';
import { journey, link, logIn, settle, tab } from './journey.ts';
import { givePhone, happens, isAt, tapTwice } from './phone.ts';

/**
 * Resident, path of the shell, and address shown there. The journeys about unknown addresses below
 * use the same rows but skip the path.
 */
const homes = [
  ['Living in', '/', '2418 NE Alder Street Apt 1A'],
  ['Moving in', '/onboarding', '2418 NE Alder Street Apt 3B'],
  ['Web portal', '/webview', '905 Westlake Avenue N Unit 412'],
] as const;

for (const [resident, path, address] of homes) {
  journey(`"${resident}" lands in the shell of their home`, async ({ page, openAs }) => {
    await openAs(resident);
    await page.getByText(address, { exact: true }).waitFor();
    await isAt(page, path);
  });
}

journey('choosing another home opens its shell', async ({ page, openAs }) => {
  await openAs('Every kind of home');
  const choice = page.getByRole('dialog');
  // The homes are ordered so that the shell changes with every choice: a selection that left the
  // old path in place would fail in its own round.
  for (const [address, path] of [
    ['905 Westlake Avenue N Unit 118', '/webview'],
    ['77 SE Division Place Unit 206', '/'],
    ['2418 NE Alder Street Apt 4C', '/onboarding'],
  ] as const) {
    await choice.getByRole('radio', { name: address }).click();
    await choice.waitFor({ state: 'hidden' });
    // The button's name includes the chosen address, so finding it proves that the choice took
    // hold, and not merely that the dialog went away.
    const selector = page.getByRole('button', { name: `${address}, Select a unit` });
    await selector.waitFor();
    await isAt(page, path);
    // Opens the dialog again for the next round.
    await selector.click();
  }
});

journey('tabs keep their places, whichever is opened first', async ({ page, openAs }) => {
  await openAs('Living in');
  const tabs = page.getByRole('tab');
  const places = ['Home', 'Contact', 'Me'];
  // Opened from last to first: were tabs listed in the order of their opening, "Me" would move to
  // the front and the comparison would fail.
  for (const name of places.toReversed()) {
    await page.getByRole('tab', { name, exact: true }).click();
    const shown = await tabs.evaluateAll((all) => all.map((tab) => tab.getAttribute('aria-label')));
    assert.deepEqual(shown, places);
  }
});

journey('who taps twice by habit presses nothing on the next page', async ({ page, openAs }) => {
  await openAs('Living in');
  await page.evaluate(() => {
    // A set of labels, so pressing one control twice counts once, while a second tap that lands on
    // a control of the next page adds another label. It lives on `window` and would be lost if the
    // document were loaded anew between the taps.
    window.pressed = new Set();
    const note = ({ target }: Event) => {
      // A tap may hit an icon or text inside a control; the nearest enclosing control is what
      // counts.
      const control = (target as Element).closest('a, button, [tabindex="0"]');
      if (control) window.pressed.add(control.textContent);
    };
    // Capturing on the document notes the press before the control's own handler can navigate away
    // or stop the event.
    document.addEventListener('click', note, { capture: true });
  });
  await tapTwice(tab(page, 'Me'));
  await tapTwice(tab(page, 'Home'));
  await tapTwice(link(page, 'Maintenance'));
  // Where the next page is slow to come, the second tap may press the same once more.
  assert.equal(await page.evaluate(() => window.pressed.size), 3);
  await isAt(page, '/maintenance');
});

/**
 * Only tells the type checker about the property used above; the journey itself creates the set in
 * the browser.
 */
declare global {
  interface Window {
    pressed: Set<string>;
  }
}

journey('a failed query shows the error page, and "Refresh" asks again', async (resident) => {
  const { page, sandbox, openAs } = resident;
  await sandbox.answer({ field: 'inboxConversations', answer: { error: 'INTERNAL_ERROR' } });
  await openAs('Living in', '/contact/messages');
  await page.getByText('Something went wrong').waitFor();
  // The failing answer has to be withdrawn before "Refresh" is pressed, or the new query would
  // fail like the first.
  await sandbox.reset();
  await page.getByRole('button', { name: 'Refresh' }).click();
  await page.getByRole('button', { name: 'New message' }).waitFor();
});

journey('removed access has a page of its own that leads to sign-in', async (resident) => {
  const { page, sandbox, openAs } = resident;
  await sandbox.answer({ field: 'residency', answer: { error: 'RESIDENCY_ACCESS_REMOVED' } });
  await openAs('Living in');
  await page.getByText('Access removed').waitFor();
  // `count()` doesn't wait. Zero means something here only because the text of the page has
  // already been seen.
  assert.equal(await page.getByRole('button', { name: 'Refresh' }).count(), 0);
  await page.getByRole('button', { name: 'Logout' }).click();
  await page.getByRole('button', { name: 'Log in' }).waitFor();
});

/**
 * Name, pattern of requests below the sandbox's address, and what meets them. The empty handler
 * neither answers nor aborts, so that request stays open without end, whereas the first one fails
 * at once.
 */
const troubles: [string, string, (route: Route) => unknown][] = [
  ['without network', '**', (route) => route.abort()],
  ['while the identity service stays silent', 'identity/end-session', () => {}],
];
for (const [trouble, requests, meet] of troubles) {
  journey(`"Logout" on the error page works ${trouble}`, async ({ page, sandbox, openAs }) => {
    // Installed before the app opens, so that timers the app starts later obey the test's clock.
    await page.clock.install();
    await sandbox.answer({ field: 'inboxConversations', answer: { error: 'INTERNAL_ERROR' } });
    await openAs('Living in', '/contact/messages');
    await page.getByText('Something went wrong').waitFor();
    // Set only now, because the app has to sign in and reach the error page with its requests
    // still working.
    await page.route(`${sandbox.url}/${requests}`, meet);
    // Both waits begin before the press, since an event that came earlier than its wait would be
    // missed. The limit of eight seconds is real time and isn't moved by the page's clock.
    const restart = page.waitForEvent('load', { timeout: 8_000 });
    const farewell = page.waitForRequest('**/identity/end-session');
    await page.getByRole('button', { name: 'Logout' }).click();
    await farewell;
    // Brings the page's timers three seconds forward, so that leaving may depend on a time limit
    // but not on an answer.
    await page.clock.runFor(3_000);
    await restart;
    await page.getByRole('button', { name: 'Log in' }).waitFor();
  });
}

journey('"Logout" on the error page ends the link that has led there', async (resident) => {
  const { page, sandbox, openAs } = resident;
  await givePhone(page, { link: 'hearthlane://contact/messages' });
  await sandbox.answer({ field: 'inboxConversations', answer: { error: 'INTERNAL_ERROR' } });
  await openAs('Living in');
  await page.getByRole('button', { name: 'Logout' }).click();
  await logIn(page, 'Living in');
  // The messages still answer with an error, as nothing resets the sandbox. Had the link outlived
  // the logout, signing in would end on the error page again and this text would not come.
  await page.getByText('Kitchen faucet drips').waitFor();
  await isAt(page, '/');
});

const notFound = "Sorry we couldn't find the page you were looking for";

for (const [resident, , address] of homes) {
  journey(`"${resident}" gets home from an unknown address`, async ({ page, openAs }) => {
    await openAs(resident, '/nowhere');
    await page.getByText(notFound).waitFor();
    await page.getByRole('link', { name: 'Go home' }).click();
    await page.getByText(address, { exact: true }).waitFor();
  });
}

journey('an unknown address leads to the sign-in page while signed out', async (resident) => {
  const { page, open } = resident;
  // Not to the router's own list of all screens.
  await open('/_sitemap');
  await page.getByRole('link', { name: 'Go home' }).click();
  await page.getByRole('button', { name: 'Log in' }).waitFor();
});

// After the address come the stops of the Back button, in order. Signed out, "/about/licenses"
// takes two presses: first to "/about", then to "/sign-in". As the page was opened directly, the
// button can't count on an earlier page of the app.
for (const [resident, address, ...waysBack] of [
  ['Living in', '/contact/messages', '/contact'],
  ['Moving in', '/onboarding/messages/conversation-moving-in-1', '/onboarding/messages'],
  ['Web portal', '/about', '/webview'],
  [undefined, '/about/licenses', '/about', '/sign-in'],
] as const) {
  journey(
    `${resident ?? 'signed out'}, ${address} opened by itself has a way back`,
    async (way) => {
      const { page, open, openAs } = way;
      await (resident ? openAs(resident, address) : open(address));
      for (const path of waysBack) {
        await page.getByRole('button', { name: 'Back', exact: true }).click();
        await isAt(page, path);
      }
    },
  );
}

journey('a link to nowhere leaves the way back, and home is opened once', async (resident) => {
  const { page, openAs } = resident;
  await openAs('Web portal', '/native/messages');
  const inbox = page.getByRole('button', { name: 'New message' });
  await inbox.waitFor();
  await happens(page, 'phone:link', 'hearthlane://nowhere');
  await page.getByRole('button', { name: 'Go back' }).click();
  await inbox.waitFor();
  await happens(page, 'phone:link', 'hearthlane://nowhere');
  await page.getByRole('link', { name: 'Go home' }).click();
  await page.waitForURL('**/webview');
  const address = page.getByText('905 Westlake Avenue N Unit 412', { exact: true });
  await address.waitFor();
  // Hidden copies count as well, so a second home page kept behind the first would make this 2.
  assert.equal(await address.count(), 1);
});

journey('offline, an error page above the portal leads back to it', async ({ page, openAs }) => {
  await openAs('Web portal');
  // The portal has to be loaded before the network goes, or there would be nothing to come back
  // to.
  await page.frameLocator('iframe').getByRole('link', { name: 'Messages', exact: true }).waitFor();
  await page.context().setOffline(true);
  await happens(page, 'phone:link', 'hearthlane://native/messages');
  await page.getByText('Something went wrong').waitFor();
  await page.getByRole('button', { name: 'Logout' }).waitFor();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await page.waitForURL('**/webview');
});

journey('maintenance pages lead home where the company takes no requests', async (resident) => {
  const { page, sandbox, openAs } = resident;
  // Nobody knows whether it does, and only whoever is reporting something may go on.
  const problem = 'ServiceUnavailableProblem';
  await sandbox.answer({ field: 'residency.companySetting', answer: { problem } });
  await openAs('Living in', '/maintenance/current-requests');
  await isAt(page, '/');
  await happens(page, 'phone:link', 'hearthlane://maintenance/new');
  await page.waitForURL('**/maintenance/new');
  // A redirect might come only after the page was reached, so the address is looked at once more
  // when things have settled.
  await settle(page, sandbox);
  assert.match(page.url(), /new$/);

  await sandbox.reset();
  // Now the setting is known and says no, so even the page for a new request leads home.
  await sandbox.patchState('Living in', {
    residencies: { 'residency-living-in': { companySetting: { enableOnlineWorkOrders: false } } },
  });
  await openAs('Living in');
  const address = page.getByText('2418 NE Alder Street Apt 1A', { exact: true });
  await address.waitFor();
  // The wait starts together with the link: the page is left again by itself, and a later wait
  // could miss it.
  await Promise.all([
    page.waitForURL('**/maintenance/new'),
    happens(page, 'phone:link', 'hearthlane://maintenance/new'),
  ]);
  await page.waitForURL((url) => url.pathname === '/');
  assert.equal(await address.count(), 1);
});

// `npm start` has them.
if (process.env.HEARTHLANE_JOURNEYS) {
  journey('No address leads to a developer screen', async ({ page, open, openAs }) => {
    const isUnknown = () => page.getByText(/couldn't find the page/).waitFor();
    await open('/dev');
    await isUnknown();
    // Tried again with a resident signed in, as signing in may open addresses that are closed
    // before.
    await openAs('Living in', '/dev/mock-client');
    await isUnknown();
  });
}

const tablet = { width: 1280, height: 900 };
journey(
  'On a tablet, the logo leads back to the home page, and opens no second one',
  async ({ page, sandbox, openAs }) => {
    // The session knows the address that stands above all pages, too.
    await sandbox.answer({ field: 'residency', answer: { status: 503 } });
    await openAs('Living in');
    // Going back doesn't shorten the history. From n entries, "Payments" makes n + 1 and the logo
    // keeps that; the second round replaces the forward entry and ends at n + 1 again. If the logo
    // opened a new page, the rounds would give n + 2 and n + 4.
    const lengths = new Set<number>();
    for (const _ of ['once', 'again']) {
      await page.getByRole('link', { name: 'Payments' }).click();
      await isAt(page, '/payments');
      await page.getByRole('link', { name: 'Hearthlane' }).click();
      await isAt(page, '/');
      lengths.add(await page.evaluate(() => history.length));
    }
    assert.equal(lengths.size, 1);
  },
  { viewport: tablet, screen: tablet, isMobile: false },
);
