/*
 * Leaves a page of the app for minutes or hours of faked time, takes it up again and checks that
 * it shows what the server holds by then, or says that it may be out of date. `pages` pairs a path
 * with a change that puts a given word where that page shows it, and `takeUpAgain` runs the same
 * three absences over such a pair. Further journeys open pages where the notice must not appear,
 * and a page around several screens. The clock is installed before the app opens, because `sleep`
 * moves it.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import { holdBack, journey, settle, type Journey } from './journey.ts';
import { setAway } from './phone.ts';

// Phones keep an app for days. Whoever takes it up again reads what is true now, or that it can't be known.

const outdated = (page: Page) =>
  page.getByText('This may be out of date.').filter({ visible: true });

/** The phone lies there, as `fastForward` counts time. */
async function sleep(page: Page, time: string, whenBack = async () => {}) {
  await setAway(page, true);
  await page.clock.fastForward(time);
  // The time has passed but the phone still lies there. What `whenBack` changes, such as the
  // network, is therefore in force when the app notices that it is taken up.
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
  // Measured while no notice shows, to be compared further down with the place under the notice.
  const usual = await place();

  // From here the answers are held, so after ten hours the old amount must stand together with the
  // notice until `goOn` lets them through.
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
  // A text is found by a part of it, so `$1,00` fits whichever amount was read last. What counts
  // is that the content stays without network.
  await shows('$1,00').waitFor();
  // The notice may neither push nor resize the content.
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

/**
 * For `/payments` the word becomes a bare number: '$1,002' gives a rent of '1002'. Parking is null
 * and the credit zero so that neither changes the sum shown.
 */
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

for (const path of [
  '/account',
  '/contact/messages/new',
  `/account/property-details/${home}/vehicle/new`,
]) {
  journey(`Taken up again, ${path} has nothing old on it, and doesn't say so`, async (way) => {
    const { page, openAs } = way;
    await page.clock.install();
    await openAs('Living in', path);
    await page.getByRole('main').last().waitFor();
    await slowDown(way);
    await sleep(page, '10:00:00');
    await page.clock.fastForward(4_000);
    // That something doesn't come can't be waited for, so the notice gets half a second of real
    // time to turn up before it is counted.
    await page.waitForTimeout(500);
    assert.equal(await outdated(page).count(), 0);
  });
}

journey('A page around several screens says too that they may be out of date', async (way) => {
  const { page, openAs } = way;
  await page.clock.install();
  await openAs('Moving in', '/security-deposit-alternative');
  await page.getByText('$1,500', { exact: true }).waitFor();
  await sleep(page, '10:00:00', () => page.context().setOffline(true));
  await page.clock.fastForward(4_000);
  await outdated(page).waitFor();
  await page.context().setOffline(false);
  await outdated(page).waitFor({ state: 'hidden' });
});
