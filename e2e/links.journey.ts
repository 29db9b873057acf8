/*
 * Sends links to the app before it starts, at the sign-in and while it runs, and checks which
 * screen and which home come of it. A link that launches the app is handed over with `givePhone`
 * before `openAs` or `signIn`; one for a running app comes later, as a `phone:link` event. Most
 * journeys end in `shows`, which wants both the home's address on the screen and the exact path in
 * the browser. Where a token runs out, `holdBack` delays its renewal until the function that it
 * returned is called.
 */
import type { Page } from 'playwright-core';
import { atHome, chooseHome, homes, homeWithPortal, portal } from './homes.ts';
import { button, holdBack, journey, logIn, settle, signIn, tab, until } from './journey.ts';
import { givePhone, happens, isAt } from './phone.ts';

const page = `${portal}/connect/payments?month=3`;
/**
 * `shows` compares this with the browser's address letter by letter, so the link is escaped: its
 * own `?month=3` becomes `%3Fmonth%3D3` and stays inside `initialURL`.
 */
const portalPath = `/webview?initialURL=${encodeURIComponent(page)}`;

// The resident has a home of each kind; the one that they are moving into opens by itself.
const resident = 'Every kind of home';

const links = [
  ['hearthlane://contact', '/contact', homes.current],
  [page, portalPath, homes.portal],
] as const;

async function shows(current: Page, path: string, address: string) {
  await atHome(current, address).waitFor();
  // The query counts too: `/contact` isn't reached while the address still says
  // `/contact?residencyId=unit-every-kind-next`.
  await current.waitForURL((url) => url.pathname + url.search === path);
  // Only the portal's link goes on to the count. A plain `/webview` lacks the query, differs from
  // `portalPath` and returns here.
  if (path !== portalPath) return;
  // Once, not twice on top of each other.
  await current.waitForTimeout(500);
  // A single one can be counted before a second has opened, which is why the pause comes first.
  // The label only has to begin with the address.
  await until(
    current,
    async () => (await current.locator(`[aria-label^="${address}"]`).count()) === 1,
  );
}

for (const [link, path, address] of links) {
  journey(`${link} launches the app`, async ({ page: app, sandbox, openAs }) => {
    await sandbox.patchState(resident, homeWithPortal);
    await givePhone(app, { link });
    // The app has started anew, and then the phone's clock was set back.
    await app.addInitScript(() =>
      localStorage.setItem('device-storer\\started-anew-at', `${Date.now() + 60_000}`),
    );
    // An init script runs only in documents that load after it was added, so the app must not open
    // earlier. The time that it stores lies 60 seconds ahead of the page's clock.
    await openAs(resident);
    await shows(app, path, address);
  });

  journey(`${link} comes while the app is open`, async ({ page: app, sandbox, openAs }) => {
    await sandbox.patchState(resident, homeWithPortal);
    await openAs(resident);
    await app.getByRole('dialog').waitFor();
    await happens(app, 'phone:link', link);
    await shows(app, path, address);
  });

  journey(`${link} comes before the sign-in`, async (walk) => {
    const { page: app, sandbox } = walk;
    await sandbox.patchState(resident, homeWithPortal);
    await givePhone(app, { link });
    await signIn(walk, resident);
    await shows(app, path, address);
  });
}

journey(
  'a link that comes while the sign-in page shows is opened after it',
  async ({ page: app, open }) => {
    await open();
    await app.getByRole('button', { name: 'Log in' }).waitFor();
    await happens(app, 'phone:link', 'hearthlane://contact');
    await logIn(app, resident);
    await shows(app, '/contact', homes.current);
  },
);

journey('a link outlives the session that has ended meanwhile', async (walk) => {
  const { page: app, sandbox, openAs } = walk;
  await app.clock.install();
  await givePhone(app, { link: 'hearthlane://contact' });
  await sandbox.answer({ field: 'units', answer: { error: 'SESSION_REVOKED' }, times: 1 });
  await openAs(resident);
  await logIn(app, resident);
  await shows(app, '/contact', homes.current);

  // The next one ends while the app is only put away.
  const refusal = { status: 400, json: { error: 'invalid_grant' } };
  await app.route('**/identity/token', (route) => route.fulfill(refusal), { times: 1 });
  // The renewal stays undecided until `refuse()`, so the link comes in before the app can know
  // that its session has ended.
  const refuse = await holdBack(app, 'refresh_token', '**/identity/token');
  await app.clock.fastForward('10:00');
  await happens(app, 'phone:link', 'hearthlane://contact/messages');
  refuse();
  await logIn(app, resident);
  await isAt(app, '/contact/messages');
});

journey('a link waits for nobody but the resident to whom it came', async (walk) => {
  const { page: app, sandbox, openAs } = walk;
  await app.clock.install();
  await givePhone(app, { link: 'hearthlane://contact' });
  await sandbox.answer({ field: 'units', answer: { error: 'SESSION_REVOKED' }, times: 1 });
  await openAs(resident);
  // Somebody else signs in than the resident to whom the link came, and must land on their own
  // screen.
  await logIn(app, 'Living in');
  await app.getByText('Kitchen faucet drips').waitFor();

  // "Log out" forgets the next one, though it is still on its way.
  const renew = await holdBack(app, 'refresh_token', '**/identity/token');
  await app.clock.fastForward('10:00');
  await happens(app, 'phone:link', 'hearthlane://contact');
  await isAt(app, '/contact');
  await tab(app, 'Me').click();
  await button(app, 'Log out').click();
  // The renewal ends after the log-out and before the next sign-in. Had the second link been kept,
  // the resident would stand on `/contact` instead of `/onboarding`.
  renew();
  await logIn(app, resident);
  await app.getByRole('dialog').waitFor();
  await isAt(app, '/onboarding');
});

/** Two homes of one kind, so that a link can name either. */
const secondHome = {
  units: {
    'unit-every-kind-next': { category: 'Hearthlane', status: 'Current' },
    'unit-every-kind-portal': null,
  },
} as const;
const linkToNext = 'hearthlane://contact?residencyId=unit-every-kind-next';

for (const [how, launchLink, address] of [
  ['launches the app', linkToNext, '/'],
  ['is the address', undefined, '/contact?residencyId=unit-every-kind-next'],
] as const) {
  journey(`a link that ${how} chooses the home once`, async ({ page: app, sandbox, openAs }) => {
    await sandbox.patchState(resident, secondHome);
    if (launchLink) await givePhone(app, { link: launchLink });
    await openAs(resident, address);
    await atHome(app, homes.next).click();
    await chooseHome(app, homes.current);
    await app.getByRole('tab', { name: 'Me', exact: true }).click();
    await app.getByRole('tab', { name: 'Contact' }).click();
    await app.getByRole('link', { name: 'Messages' }).click();
    await app.waitForURL('**/contact/messages');
    // Going back must not choose again: if this entry of the history still named the home,
    // `homes.next` could replace the resident's choice.
    await app.goBack();
    await shows(app, '/contact', homes.current);
    if (!launchLink) {
      await app.reload();
      await shows(app, '/contact', homes.current);
    }
    // The choice is made once for each arrival: the same link, coming anew, selects its home
    // again.
    await happens(app, 'phone:link', linkToNext);
    await shows(app, '/contact', homes.next);
  });
}

journey('a link to a screen of the selected home stays there', async ({ page: app, openAs }) => {
  await openAs(resident);
  await chooseHome(app, homes.portal);
  await atHome(app, homes.portal).waitFor();
  // Neither this link nor the next one names a home, so going back has to find the portal's home
  // still selected.
  await happens(app, 'phone:link', 'hearthlane://native/messages');
  await app.getByRole('button', { name: 'New message' }).waitFor();
  await app.goBack();
  await shows(app, '/webview', homes.portal);
  await happens(app, 'phone:link', 'hearthlane://about');
  await app.getByTestId('about-screen').waitFor();
  await app.goBack();
  await shows(app, '/webview', homes.portal);
});

journey(
  'a link leaves an open dialog behind, and has a way back',
  async ({ page: app, openAs }) => {
    await openAs(resident);
    await app.getByRole('dialog').waitFor();
    await happens(app, 'phone:link', 'hearthlane://contact');
    await atHome(app, homes.current).click();
    await app.getByRole('dialog').waitFor();
    await happens(app, 'phone:link', 'hearthlane://contact/messages');
    // This is the app's own button, and the click gets through only when no dialog covers it. It
    // leads to the screen of the first link.
    await app.getByRole('button', { name: 'Back', exact: true }).click();
    await shows(app, '/contact', homes.current);
  },
);

journey('a link closes an open sheet', async ({ page: app, sandbox, openAs }) => {
  await sandbox.patchState('Moving in', {
    residencies: { 'residency-moving-in': { onboardingStatus: 'InProgress' } },
  });
  await openAs('Moving in');
  await app.getByRole('button', { name: 'Settings' }).click();
  await app.getByRole('dialog').waitFor();
  await happens(app, 'phone:link', 'hearthlane://onboarding/messages');
  await app.getByRole('button', { name: 'New message' }).click();
  await app.waitForURL('**/onboarding/messages/*');
});

journey('a slow link leaves whoever has gone on alone', async ({ page: app, sandbox, openAs }) => {
  await sandbox.patchState(resident, homeWithPortal);
  await app.clock.install();
  await openAs(resident);
  await chooseHome(app, homes.current);
  await atHome(app, homes.current).waitFor();
  // The token has run out, and the next one takes its time.
  const renew = await holdBack(app, 'refresh_token', '**/identity/token');
  // Listens before `renew()`, since a response that came earlier would be missed.
  const renewed = app.waitForResponse('**/identity/token');
  await app.clock.fastForward('10:00');
  await happens(app, 'phone:link', page);
  // The resident moves on while the link to the portal still waits for its token. After the
  // renewal, `settle` gives the late link its chance to interfere, and the current home must still
  // show.
  await app.getByRole('tab', { name: 'Contact' }).click();
  await isAt(app, '/contact');
  renew();
  await renewed;
  await settle(app, sandbox);
  await shows(app, '/contact', homes.current);
});

journey('after a link to a home of another kind, the resident’s choice holds', async (way) => {
  const { page: app, openAs } = way;
  await openAs(resident);
  await chooseHome(app, homes.current);
  await atHome(app, homes.current).waitFor();
  await happens(app, 'phone:link', 'hearthlane://onboarding?residencyId=unit-every-kind-next');
  await atHome(app, homes.next).click();
  // The link has switched homes by now. Choosing the former one must not be undone by applying the
  // link a second time.
  await chooseHome(app, homes.current);
  await shows(app, '/', homes.current);
});
