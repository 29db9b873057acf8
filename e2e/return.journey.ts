import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import { atHome, chooseHome, homes } from './homes.ts';
import { asks, button, holdBack, hub, journey, settle, tab, type Journey } from './journey.ts';
import { givePhone, happens, setAway } from './phone.ts';

// Phones keep an app for days. Who takes it up again reads what is true now, or that it can't be known.

const outdated = (page: Page) =>
  page.getByText('This may be out of date.').filter({ visible: true });

/** The phone lies there, as `fastForward` counts time. */
async function sleep(page: Page, time: string, whenBack = async () => {}) {
  await setAway(page, true);
  await page.clock.fastForward(time);
  await whenBack();
  await setAway(page, false);
}

/** Holds back what the app asks from now on until the returned function is called. */
async function slowDown({ page, sandbox }: Pick<Journey, 'page' | 'sandbox'>) {
  await settle(page, sandbox);
  return holdBack(page, 'query ');
}

type Change = (sandbox: TestSandbox, word: string) => Promise<unknown>;

/** Leaves the open page three times, and each time the server has something new by then. */
async function takeUpAgain(way: Journey, change: Change) {
  const { page, sandbox } = way;
  const shows = (word: string) => page.getByText(word).filter({ visible: true }).first();
  const place = () => page.getByRole('main').last().boundingBox();
  await change(sandbox, '$1,001');
  await sleep(page, '06:00');
  await shows('$1,001').waitFor();
  const usual = await place();

  const goOn = await slowDown(way);
  await change(sandbox, '$1,002');
  await sleep(page, '10:00:00');
  await page.clock.fastForward(4_000);
  await outdated(page).waitFor();
  await shows('$1,001').waitFor();
  goOn();
  await shows('$1,002').waitFor();
  await outdated(page).waitFor({ state: 'hidden' });

  await change(sandbox, '$1,003');
  await sleep(page, '25:00:00', () => page.context().setOffline(true));
  await page.clock.fastForward(4_000);
  await outdated(page).waitFor();
  await shows('$1,00').waitFor();
  assert.deepEqual(await place(), usual);
  await page.context().setOffline(false);
  await shows('$1,003').waitFor();
  await outdated(page).waitFor({ state: 'hidden' });
}

const home = 'residency-living-in';
const request = 'request-faucet';

const changeRepair: Change = (sandbox, statusDetails) =>
  sandbox.patchState('Living in', {
    maintenanceRequests: { [request]: { statusDetails, isMoving: false } },
  });

const pages: Record<string, Change> = {
  '/': changeRepair,
  '/maintenance': changeRepair,
  [`/maintenance/${request}/overview`]: (sandbox, details) =>
    sandbox.patchState('Living in', {
      maintenanceRequests: {
        [request]: { isMoving: false, activities: { [`${request}-activity-1`]: { details } } },
      },
    }),
  '/payments': (sandbox, amount) =>
    sandbox.patchState('Living in', {
      books: {
        [home]: {
          charges: { rent: { amount: amount.replace(/\D/g, '') }, parking: null },
          credit: '0.00',
        },
      },
    }),
  '/documents': (sandbox, name) =>
    sandbox.patchState('Living in', { leases: { 'lease-living-in': { document: { name } } } }),
  '/contact': (sandbox, portfolioName) =>
    sandbox.patchState('Living in', {
      residencies: { [home]: { propertyContactInfo: { portfolioName } } },
    }),
  '/contact/messages': (sandbox, title) =>
    sandbox.patchState('Living in', { conversations: { 'conversation-living-in-1': { title } } }),
  '/account/property-details': (sandbox, address1) =>
    sandbox.patchState('Living in', {
      residencies: { [home]: { unitAddress: { address1 }, primaryAddress: { address1 } } },
    }),
};

for (const [path, change] of Object.entries(pages)) {
  journey(`Taken up again, ${path} shows what is true now`, async (way) => {
    await way.page.clock.install();
    await way.openAs('Living in', path);
    await way.page.getByRole('main').last().waitFor();
    await takeUpAgain(way, change);
  });
}

journey('A page around several screens says too that they may be out of date', async (way) => {
  const { page, openAs } = way;
  await page.clock.install();
  await openAs('Moving in', '/security-deposit-alternative');
  await page.getByText('$1,500').waitFor();
  await sleep(page, '10:00:00', () => page.context().setOffline(true));
  await page.clock.fastForward(4_000);
  await outdated(page).waitFor();
  await page.context().setOffline(false);
  await outdated(page).waitFor({ state: 'hidden' });
});

journey('A notification that opens no page has the open one show what is new', async (way) => {
  const { page, sandbox, openAs } = way;
  await givePhone(page, { pushToken: 'token-1' });
  await openAs('Living in');
  await page.getByText('Kitchen faucet drips').waitFor();
  while (!(await sandbox.requests()).some(({ path }) => path === '/push_notifications/register')) {
    await page.waitForTimeout(50);
  }
  await changeRepair(sandbox, 'Marcus comes today at 9.');
  await happens(page, 'phone:notification-tap', {
    actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
    notification: {
      date: Date.now(),
      request: {
        identifier: 'visit',
        content: { title: 'Marcus is on his way', body: '', data: {} },
        trigger: { type: 'push' },
      },
    },
  });
  await page.getByText('Marcus comes today at 9.').waitFor();
});

journey('A new home can be chosen without a new start', async ({ page, sandbox, openAs }) => {
  const { units } = await sandbox.patchState('Every kind of home', {});
  const next = units['unit-every-kind-next'];
  await sandbox.patchState('Every kind of home', {
    units: { 'unit-every-kind-next': null, 'unit-every-kind-portal': null },
  });
  await page.clock.install();
  await openAs('Every kind of home');
  await page.getByText(homes.current).waitFor();
  assert.equal(await atHome(page, homes.current).count(), 0);
  await sandbox.patchState('Every kind of home', { units: { 'unit-every-kind-next': next } });
  await sleep(page, '10:00:00');
  await atHome(page, homes.current).click();
  await chooseHome(page, homes.next);
  await page.getByRole('heading', { name: 'You got the spot' }).waitFor();
});

journey('Whoever was moved in meanwhile finds their home instead of the tasks', async (way) => {
  const { page, sandbox, openAs } = way;
  await sandbox.patchState('Moving twice', {
    units: { 'unit-moving-today': null },
    residencies: { 'residency-moving-done': { onboardingStatus: 'InProgress' } },
  });
  await page.clock.install();
  await openAs('Moving twice');
  await page.getByText('Sign documents').click();
  const documents = page.getByText('Parking agreement');
  await documents.waitFor();
  await sandbox.patchState('Moving twice', {
    units: { 'unit-moving-done': { category: 'Hearthlane' } },
  });
  // What the resident is at stays open.
  const isAsked = page.waitForResponse((answer) => asks(answer.request(), 'query Units'));
  await sleep(page, '10:00:00');
  await isAsked;
  await documents.waitFor();
  await button(page, 'Save and finish later').click();
  await hub(page).waitFor();
  await sleep(page, '06:00');
  await tab(page, 'Home').waitFor();
});
