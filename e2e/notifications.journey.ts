/*
 * These journeys drive a simulated phone through notifications, taps and push tokens, and check
 * which page the app ends on and which registrations the sandbox accepted. A phone is given to the
 * page before the app opens, so that a tap or token is there from the start; later events are sent
 * with happens. The shared notification points at a portal page, and the helpers below check that
 * the app reached it, that it stayed where it asks for a home, or that registrations came in. Slow
 * and failing sessions are played with held answers and a page clock that the journey moves
 * itself.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import { atHome, chooseHome, homes, homeWithPortal, portal } from './homes.ts';
import { holdBack, journey, logIn, portalOf, settle, signIn, until } from './journey.ts';
import { givePhone, happens, isAt, phoneOf } from './phone.ts';

const url = `${portal}/connect/payments`;
/**
 * Encoding keeps the whole portal address inside one query value: its slashes and colon arrive as
 * %2F and %3A.
 */
const portalPath = `/webview?initialURL=${encodeURIComponent(url)}`;
const resident = 'Every kind of home';

const notification = {
  date: 1_700_000_000_000,
  request: {
    identifier: 'rent-is-due',
    content: {
      title: 'Rent is due',
      body: 'Pay until Friday.',
      // Push services carry texts only.
      data: { type: 'DEEPLINK_NOTIFICATION', payload: JSON.stringify({ url }) },
    },
    trigger: { type: 'push' },
  },
};
const notificationTap = {
  actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
  notification,
};

/**
 * Path and query have to match to the letter, so a webview with another initialURL doesn't count.
 * The host is left out of the comparison.
 */
const opensPortal = (page: Page) =>
  page.waitForURL((address) => address.pathname + address.search === portalPath);

/** The app asks which home to show, and nothing answers in the resident's place. */
async function staysAtHome(page: Page) {
  // The dialog has to be there first and still be there, once, after half a second; a late jump to
  // the portal would show in that pause.
  await page.getByRole('dialog').waitFor();
  await page.waitForTimeout(500);
  assert.equal(await page.getByRole('dialog').count(), 1);
  await isAt(page, '/onboarding');
}

/** What the servers have accepted about phones, once there is this much of it. */
async function registrations(sandbox: TestSandbox, count: number) {
  // Asks about every 100 ms until enough registrations are there, and throws after 15 seconds. The
  // count covers everything since the sandbox's log began, not since the last call, so a journey
  // asks for 1, then 2, then 3. The result can hold more than count.
  for (const end = Date.now() + 15_000; ;) {
    if (Date.now() > end) throw new Error(`The phone wasn't registered ${count} times`);
    const requests = await sandbox.requests();
    // Only answers with 204 count, so a refused attempt is left out and its repeat is what gets
    // counted.
    const registered = requests
      .filter(({ path }) => path === '/push_notifications/register')
      .filter(({ answered }) => answered?.status === 204)
      .map((request) => ('body' in request ? request.body : {}) as Record<string, string>);
    if (registered.length >= count) return registered;
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
}

journey('a notification that arrives while the app is open leads to its page', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await sandbox.patchState(resident, homeWithPortal);
  await givePhone(page, { pushToken: 'token-1' });
  await openAs(resident);
  await page.getByRole('dialog').waitFor();
  await registrations(sandbox, 1);
  await happens(page, 'phone:notification', notification);
  await page.getByRole('button', { name: 'Rent is due' }).click();
  await opensPortal(page);
  await atHome(page, homes.portal).waitFor();

  // From a page above the portal, the tap leads back to the portal.
  await happens(page, 'phone:link', 'hearthlane://native/messages');
  await page.getByRole('button', { name: 'New message' }).waitFor();
  await isAt(page, '/native/messages');
  // The copy is one millisecond younger, 1_700_000_000_001, but keeps the identifier, so it stands
  // for a new notification and not for the first one again.
  const next = { ...notification, date: notification.date + 1 };
  await happens(page, 'phone:notification-tap', { ...notificationTap, notification: next });
  await opensPortal(page);
  await page.waitForTimeout(300);
  // A portal opened on top of the first one would make this count 2. It is polled, since both may
  // exist for a moment while pages change.
  await until(
    page,
    async () => (await page.locator(`[aria-label^="${homes.portal}"]`).count()) === 1,
  );
});

journey('a slow notification leaves whoever has gone on alone', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await sandbox.patchState(resident, homeWithPortal);
  await givePhone(page, { pushToken: 'token-1' });
  // The clock has to be replaced before the app opens, so that its timers and dates follow the
  // page clock that is moved on below.
  await page.clock.install();
  await openAs(resident);
  await chooseHome(page, homes.current);
  await atHome(page, homes.current).waitFor();
  await registrations(sandbox, 1);
  const renew = await holdBack(page, 'refresh_token', '**/identity/token');
  const renewed = page.waitForResponse('**/identity/token');
  // Ten minutes on, the tap sets off a token renewal, whose answer stays held until renew(). In
  // between, the resident goes to Contact.
  await page.clock.fastForward('10:00');
  await happens(page, 'phone:notification-tap', notificationTap);
  await page.getByRole('tab', { name: 'Contact' }).click();
  await isAt(page, '/contact');
  renew();
  await renewed;
  // Only when the app has come to rest do the two checks mean anything: the home and the page must
  // both be the ones the resident chose.
  await settle(page, sandbox);
  await atHome(page, homes.current).waitFor();
  assert.equal(new URL(page.url()).pathname, '/contact');
});

journey('a notification that launched the app leads to its page once', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await sandbox.patchState(resident, homeWithPortal);
  await givePhone(page, { pushToken: 'token-1', notificationTap });
  await openAs(resident);
  await opensPortal(page);
  // The system still remembers the tap when the app starts again.
  await page.goto(new URL('/', page.url()).href);
  await staysAtHome(page);
});

journey('a notification that was tapped signed out waits for the sign-in', async (walk) => {
  const { page, sandbox } = walk;
  await sandbox.patchState(resident, homeWithPortal);
  await page.clock.install();
  await givePhone(page, { pushToken: 'token-1', notificationTap });
  await signIn(walk, resident);
  await opensPortal(page);

  // The session ends while the app is put away, which shows only after the next tap.
  await happens(page, 'phone:link', 'hearthlane://contact');
  await atHome(page, homes.current).waitFor();
  // The refusal is good for one request only, so it hits the renewal and the login further down
  // gets a normal answer.
  await sandbox.answer({ field: '/identity/token', answer: { error: 'invalid_grant' }, times: 1 });
  // Holding the refusal lets the tap happen while the app still takes the session for valid.
  const refuse = await holdBack(page, 'refresh_token', '**/identity/token');
  await page.clock.fastForward('10:00');
  const next = { ...notification, date: notification.date + 1 };
  await happens(page, 'phone:notification', next);
  await page.getByRole('button', { name: 'Rent is due' }).click();
  refuse();
  await logIn(page, resident);
  await opensPortal(page);
});

journey('a notification is forgotten with the session that it came to', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await sandbox.patchState(resident, homeWithPortal);
  await givePhone(page, { pushToken: 'token-1', notificationTap });
  // The app starts with a tap waiting, but its first request for units ends the session. The next
  // sign-in is by another resident, who must not be led to the page of that tap.
  await sandbox.answer({ field: 'units', answer: { error: 'SESSION_REVOKED' }, times: 1 });
  await openAs('Living in');
  await page.getByRole('button', { name: 'Log in' }).waitFor();
  await signIn(walk, resident);
  await staysAtHome(page);
});

journey('the phone is registered for whoever is signed in', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await givePhone(page, { pushToken: 'token-1', channels: { old_channel: { name: 'Old' } } });
  await sandbox.patchState('Moving in', {
    residencies: { 'residency-moving-in': { onboardingStatus: 'InProgress' } },
  });
  // On a phone whose clock is slow, a token that has run out still looks good.
  const refusal = { field: '/push_notifications/register', answer: { status: 401 } } as const;
  // The first registration gets a 401, so the one counted below is a further attempt that was
  // accepted.
  await sandbox.answer({ ...refusal, times: 1 });
  await openAs('Moving in');
  await registrations(sandbox, 1);

  await page.getByRole('button', { name: 'Settings' }).click();
  await page.getByRole('button', { name: 'Log out' }).click();
  await page.getByRole('button', { name: 'Log in' }).waitFor();
  // Notifications for the former resident don't reach the phone any more.
  assert.notEqual((await phoneOf(page))?.pushToken, 'token-1');
  // This token arrives while nobody is signed in. The list below has no entry for it, so it must
  // not lead to a registration of its own.
  await happens(page, 'phone:push-token', 'token-2');
  await signIn(walk, 'Living in');
  await registrations(sandbox, 2);
  await happens(page, 'phone:push-token', 'token-3');
  // The comparison is exact: a fourth registration, or one under the wrong resident, fails it just
  // as a missing one does.
  assert.deepEqual(
    (await registrations(sandbox, 3)).map(({ user_uuid, token }) => [user_uuid, token]),
    [
      ['user-moving-in', 'token-1'],
      ['user-living-in', 'token-1'],
      ['user-living-in', 'token-3'],
    ],
  );
  // The phone began with old_channel, so this also shows that a channel no longer in use is
  // removed.
  assert.deepEqual(Object.keys((await phoneOf(page))?.channels ?? {}), [
    'default_channel',
    'payment_reminders',
    'renewal_reminder',
  ]);
});

journey('the portal that opens by itself gives way to the page of a notification', async (walk) => {
  const { page, sandbox, openAs } = walk;
  // Here the payload is an object, while the shared notification carries it as JSON text; the app
  // has to understand both.
  const payload = { url: `${sandbox.url}/payments` };
  const data = { type: 'DEEPLINK_NOTIFICATION', payload };
  const content = { ...notification.request.content, data };
  // Each level is copied, so the notification that the other journeys share stays as it is.
  const tap = { ...notification, request: { ...notification.request, content } };
  await givePhone(page, {
    pushToken: 'token-1',
    notificationTap: { ...notificationTap, notification: tap },
  });
  await openAs('Web portal');
  await portalOf(page).getByRole('heading', { name: 'Payments' }).waitFor();
});
