import assert from 'node:assert/strict';
import type { Page, Response } from 'playwright-core';
import { reportsOf } from './business-events.ts';
import { field, journey, logIn, tab, until } from './journey.ts';
import { beginRequest, pressChip } from './maintenance.ts';
import { givePhone, happens } from './phone.ts';

const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });
const link = (page: Page, name: string | RegExp) =>
  page.getByRole('link', { name }).filter({ visible: true });

/** What the resident writes, by mutation. Each is refused once, with an error that repeats it. */
const written = {
  createOrUpdateMailingAddress: ['5 Quarry Lane', 'Bellweather'],
  createPhoneNumber: ['(503) 555-0199'],
  createOrUpdateEmergencyContact: ['Ottilie Brand', '(971) 555-0133'],
  createVehicle: ['Norrwind', 'QX 4711'],
  createMaintenanceRequest: ['The fridge hums like a bee'],
  createConversation: ['I lost my "purple" key.\nIt was\ton a string'],
};

/** What others know of them. A short number alone may be that of a port, or stand in an id. */
const known = [
  ...['Daniel', 'Reyes', 'daniel.reyes@example.com', '555-0117'],
  ...['2418 NE Alder', 'Apt 1A', '"4242"', '•4242', 'ending in 4242', 'front door'],
];

journey('Nothing of a resident’s day reaches monitoring or analytics', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await givePhone(page, { pushToken: 'token-1' });
  for (const [mutation, texts] of Object.entries(written)) {
    const message = `Invalid: ${texts.join(', ')}; ${JSON.stringify(texts)}`;
    const answers = [
      { problem: 'GenericProblem', message },
      { error: 'BAD_USER_INPUT', message },
    ];
    for (const answer of answers) await sandbox.answer({ field: mutation, answer, times: 1 });
  }
  await openAs('Living in');
  await link(page, 'Payments').waitFor();

  /** Twice it is refused. */
  const sendAtLast = async (mutation: keyof typeof written, name: string) => {
    for (const _try of ['problem', 'error', 'taken']) {
      const isAnswer = (answer: Response) =>
        answer.request().postData()?.includes(`${mutation}(`) ?? false;
      await Promise.all([page.waitForResponse(isAnswer), button(page, name).click()]);
    }
  };
  const fillIn = async (mutation: keyof typeof written, ...names: string[]) => {
    for (const [place, name] of names.entries()) {
      await field(page, name).fill(written[mutation][place]!);
    }
    await sendAtLast(mutation, 'Save');
  };
  await tab(page, 'Me').click();
  await link(page, /^Property details/).click();
  await link(page, 'Phone number').click();
  await fillIn('createPhoneNumber', 'Phone number');
  await link(page, /Alder/).click();
  await fillIn('createOrUpdateMailingAddress', 'Address 1', 'City');
  await link(page, 'Emergency contact').click();
  await fillIn('createOrUpdateEmergencyContact', 'Name', 'Phone number');
  await button(page, 'Open vehicles menu').click();
  await page.getByRole('menuitem', { name: 'New vehicle' }).click();
  await field(page, 'Model').fill('Gale');
  await fillIn('createVehicle', 'Make', 'Plate');
  await page.getByText('Vehicle saved').waitFor();

  // By now the app listens for them.
  await happens(page, 'phone:notification-tap', {
    actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
    notification: {
      date: 1,
      request: {
        identifier: 'door',
        content: { title: 'Welcome', body: 'The code of the front door is 4711', data: {} },
        trigger: null,
      },
    },
  });

  await happens(page, 'phone:link', 'hearthlane://maintenance');
  await beginRequest(page);
  await page.getByRole('textbox').last().fill(written.createMaintenanceRequest[0]!);
  await button(page, 'send chat message').click();
  for (const answer of ['Refrigerator', 'Entry not necessary']) {
    await pressChip(page, answer);
  }
  await sendAtLast('createMaintenanceRequest', 'Confirm and submit Request');
  await page.getByText('Maintenance request submitted').waitFor();

  await happens(page, 'phone:link', 'hearthlane://payments');
  await link(page, 'Wallet').click();
  await button(page, 'Cancel payment method ending in 4242?').click();
  await button(page, 'Remove').click();
  await page.getByText('Payment method removed').waitFor();
  await page.locator('dialog').waitFor({ state: 'detached' });

  await happens(page, 'phone:link', 'hearthlane://contact/messages/new');
  await page.getByRole('textbox').fill(written.createConversation[0]!);
  await page.getByRole('button', { name: 'Send' }).click();
  await page.getByText('Failed to send.').click();

  const told = (await reportsOf(sandbox)).map((request) =>
    'body' in request ? JSON.stringify(request.body) : '',
  );
  assert.ok(told.some((report) => report.includes('Invalid: …')));
  assert.ok(told.some((report) => report.includes('Push notification received')));
  const secrets = [...Object.values(written).flat(), ...known];
  const leaks = secrets.flatMap((secret) =>
    told.filter((report) => isIn(report, secret)).map((report) => `${secret}: ${report}`),
  );
  assert.deepEqual(leaks, []);
});

journey('Of what the portal’s page says, reports only name the kind', async (walk) => {
  const { page, sandbox, openAs } = walk;
  const portal = page.frameLocator('iframe[title=Home]');
  await openAs('Web portal');
  await portal.getByRole('button', { name: 'Sign out' }).waitFor();
  await portal.locator('body').evaluate(() => {
    const { ReactNativeWebView } = window as unknown as {
      ReactNativeWebView: { postMessage: (text: string) => void };
    };
    const action = JSON.stringify({ type: 'OPEN_DOOR', payload: { note: 'The code is 4711' } });
    ReactNativeWebView.postMessage(action);
    ReactNativeWebView.postMessage('The code is 4711');
    location.href = `react-js-navigation://${encodeURIComponent(action)}`;
  });
  const reports = async () => JSON.stringify(await reportsOf(sandbox));
  for (const report of ['OPEN_DOOR', 'Error parsing postMessage']) {
    await until(page, async () => (await reports()).includes(report));
  }
  assert.ok(!isIn(await reports(), 'The code is 4711'));
});

/** Looks for the secret as it is, in an address, and in JSON within JSON. */
const isIn = (report: string, secret: string) => {
  const once = JSON.stringify(secret).slice(1, -1);
  const twice = JSON.stringify(once).slice(1, -1);
  return [secret, once, twice, encodeURIComponent(secret)].some((form) => report.includes(form));
};

journey('What a resident has begun waits for them, and goes with the next one', async (walk) => {
  const { page, sandbox, openAs } = walk;
  const draft = 'The tap drips at night';
  const message = page.getByRole('textbox').filter({ visible: true });
  const newMessage = () => happens(page, 'phone:link', 'hearthlane://contact/messages/new');
  const signOutByServer = async () => {
    await sandbox.answer({ field: 'units', answer: { error: 'SESSION_REVOKED' }, times: 1 });
    await page.reload();
    await button(page, 'Log in').waitFor();
  };

  await openAs('Living in', '/contact/messages/new');
  await message.fill(draft);
  await until(page, () => isKept(page, draft));
  await signOutByServer();
  assert.ok(await isKept(page, draft));
  await logIn(page, 'Living in');
  await link(page, 'Payments').waitFor();
  await newMessage();
  await until(page, async () => (await message.inputValue()) === draft);

  await signOutByServer();
  await logIn(page, 'Moving in');
  await page.waitForURL('**/onboarding');
  assert.ok(!(await isKept(page, draft)));

  await happens(page, 'phone:link', 'hearthlane://onboarding/messages/new');
  await message.fill(draft);
  await until(page, () => isKept(page, draft));
  await happens(page, 'phone:link', 'hearthlane://onboarding');
  await button(page, 'Get started').click();
  await button(page, 'Settings').click();
  await button(page, 'Log out').click();
  await button(page, 'Log in').waitFor();
  assert.ok(!(await isKept(page, draft)));
});

journey('A sign-out that the app’s end breaks off is finished at its next start', async (walk) => {
  const { page, sandbox, openAs } = walk;
  const cookies = async () => (await page.context().cookies()).map(({ name }) => name);
  await openAs('Web portal');
  const portal = page.frameLocator('iframe[title=Home]');
  await portal.getByRole('button', { name: 'Sign out' }).waitFor();
  assert.ok((await cookies()).includes('_residesk_app_session'));
  // The app waits for the service when it ends.
  await page.route(`${sandbox.url}/identity/end-session`, () => {});
  await Promise.all([
    page.waitForRequest('**/identity/end-session'),
    portal.getByRole('button', { name: 'Sign out' }).click(),
  ]);
  await page.reload();
  await button(page, 'Log in').waitFor();
  await until(page, async () => (await cookies()).length === 0);
});

journey('What was typed waits when the portal ends the session by itself', async (walk) => {
  const { page, openAs } = walk;
  const draft = 'The tap drips at night';
  await openAs('Web portal');
  const portal = page.frameLocator('iframe[title=Home]');
  await portal.getByRole('button', { name: 'Write to your manager' }).click();
  await button(page, 'New message').click();
  await page.getByText("Hi, I'm your AI Concierge").waitFor();
  const message = page.getByRole('textbox').filter({ visible: true });
  await message.fill(draft);
  await until(page, () => isKept(page, draft));
  await portal.locator('body').evaluate(() => {
    const { ReactNativeWebView } = window as unknown as {
      ReactNativeWebView: { postMessage: (text: string) => void };
    };
    ReactNativeWebView.postMessage('{"type":"LOGGED_OUT"}');
  });
  await button(page, 'Log in').waitFor();
  assert.ok(await isKept(page, draft));
});

/** Whether the phone still has what was typed. */
const isKept = (page: Page, typed: string) =>
  page.evaluate((text) => Object.values(localStorage).some((kept) => kept.includes(text)), typed);
