import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import {
  cardNumber,
  dayIn,
  enterCard,
  isLocked,
  openOnOneScreen,
  purchase,
  review,
  sleep,
  writeDay,
} from './insurance.ts';
import { button, heading, holdBack, journey, settle } from './journey.ts';

// On each way through a purchase, price, cover and status say the same on all screens.

const home = 'residency-moving-in';
const product = 'rentersInsuranceProductInfo';
const quotes = 'rentersInsuranceQuote';
const household = 'rentersInsuranceOccupancyCoverage';

const plan = (page: Page) => button(page, /^Coverage plan/);
const dueToday = (page: Page) => page.getByText(/^\$[\d.]+ due today/);
const outOfReach = (page: Page) => page.getByText('Please check your connection.');
const uncovered = (page: Page) => page.getByText(/NOT fully covered/);

/** Another state has other packages and other days. */
async function moveTo(page: Page, state: string) {
  await button(page, /^Insured details/).click();
  await page.getByRole('button', { name: 'State' }).last().click();
  await page.getByText(state, { exact: true }).click();
  await button(page, 'Save').click();
  await button(page, /^Insured details/)
    .getByText(`Portland, ${state} 97212`)
    .waitFor();
}

type Bind = { policy: { effectiveDate: string; coverageList: { name: string }[] } };

journey('In the morning, the purchase has the first possible start and its price', async (way) => {
  const { page, sandbox } = way;
  await page.clock.install();
  await openOnOneScreen(way, {
    path: review,
    residencies: { [home]: { moveInOn: dayIn(-20) } },
  });
  await enterCard(page);
  const evening = await dueToday(page).innerText();
  await plan(page)
    .getByText(`Starts ${writeDay(dayIn(0))}`)
    .waitFor();

  await sandbox.answer({ field: `${product}.earliestStartDate`, answer: { data: dayIn(1) } });
  const goOn = await holdBack(page, product);
  await sleep(page);
  // Until the server has said what it offers now, nothing can be bought.
  await dueToday(page).waitFor({ state: 'hidden' });
  assert.ok(await button(page, 'Purchase').isDisabled());
  goOn();
  await plan(page)
    .getByText(`Starts ${writeDay(dayIn(1))}`)
    .waitFor();
  await dueToday(page).waitFor();
  assert.notEqual(await dueToday(page).innerText(), evening);

  await button(page, 'Purchase').click();
  await heading(page, "You're covered, Maya!").waitFor();
  const [bought] = await sandbox.inputsOf<Bind>('rentersInsuranceBind');
  assert.equal(bought!.policy.effectiveDate, dayIn(1));
});

for (const flow of ['on one screen', 'in steps']) {
  journey(`Who fetches their card finds the purchase ${flow} where it was`, async (way) => {
    const { page, sandbox, openAs } = way;
    await page.clock.install();
    const residencies = { [home]: { moveInOn: dayIn(0) } };
    if (flow === 'in steps') {
      await sandbox.patchState('Moving in', { residencies });
      await openAs('Moving in', `${purchase}/standard/payment-information`);
    } else {
      await openOnOneScreen(way, { path: review, residencies });
    }
    await enterCard(page);
    await dueToday(page).waitFor();
    const place = async () => Math.round((await cardNumber(page).boundingBox())!.y);
    const usual = await place();
    const asked = await sandbox.timesAsked(quotes);
    await sleep(page, { time: '02:00' });
    await settle(page, sandbox);
    assert.equal(await sandbox.timesAsked(quotes), asked);
    assert.ok(await button(page, 'Purchase').isEnabled());

    // In the morning, all prices are new.
    // The first question gets lost, and so do the first two for prices.
    await sandbox.answer({ field: product, answer: { none: 'before' }, times: 1 });
    await sandbox.answer({ field: quotes, answer: { none: 'before' }, times: 2 });
    const isBack = sleep(page);
    await outOfReach(page).waitFor();
    await isBack;
    assert.equal(await place(), usual);
    assert.ok(await button(page, 'Purchase').isDisabled());
    // The app asks again every few seconds.
    for (let lost = 0; lost < 3; lost++) {
      await settle(page, sandbox);
      await page.clock.fastForward(5_000);
    }
    await dueToday(page).waitFor();
    await outOfReach(page).waitFor({ state: 'hidden' });
    assert.equal(await place(), usual);

    await page.context().setOffline(true);
    await sleep(page);
    await outOfReach(page).waitFor();
    assert.equal(await place(), usual);
    await page.context().setOffline(false);
    await dueToday(page).waitFor();
    assert.equal(await cardNumber(page).inputValue(), '4242 4242 4242 4242');
    assert.ok(await button(page, 'Purchase').isEnabled());

    if (flow === 'in steps') return;

    // What is bought needs no price any more.
    await button(page, 'Purchase').click();
    const covered = heading(page, "You're covered, Maya!");
    await covered.waitFor();
    const isLost = page.waitForEvent('requestfailed');
    await page.context().setOffline(true);
    await sleep(page);
    await isLost;
    await page.clock.fastForward(10_000);
    await covered.waitFor();
    assert.equal(await outOfReach(page).count(), 0);
  });
}

journey('In the morning, the steps lead back to a start that has passed', async (way) => {
  const { page, sandbox, openAs } = way;
  await page.clock.install();
  await sandbox.patchState('Moving in', {
    residencies: { [home]: { moveInOn: dayIn(0) } },
  });
  await openAs('Moving in', `${purchase}/standard/payment-information`);
  await enterCard(page);
  await dueToday(page).waitFor();
  // Where nothing has changed, the card stays.
  const goOn = await holdBack(page, product);
  await sleep(page, { isAwake: true });
  await dueToday(page).waitFor({ state: 'hidden' });
  goOn();
  await dueToday(page).waitFor();
  assert.equal(await cardNumber(page).inputValue(), '4242 4242 4242 4242');

  await sandbox.answer({ field: `${product}.earliestStartDate`, answer: { data: dayIn(1) } });
  await sleep(page);
  await heading(page, 'When should your new policy start?').waitFor();
  await page.getByText('Must choose a date between').waitFor();
  await isLocked(page, 'Next');
});

journey('Only whole packages are sold, in each state its own', async (way) => {
  const { page, sandbox } = way;
  await openOnOneScreen(way, {
    path: review,
    buyFlows: {
      [home]: {
        policy: {
          effectiveDate: dayIn(45),
          // Several packages begin with these two coverages, and each has its own price.
          coverageList: [
            { name: 'liability', amount: '100000.00' },
            { name: 'contents', amount: '25000.00' },
          ],
          paymentPlan: 'Monthly',
        },
        policyholder: {
          firstName: 'Maya',
          lastName: 'Okafor',
          phoneNumber: '5035550142',
          emailAddress: 'maya@example.com',
          billingAddress: {
            address1: '5 Elm Street',
            city: 'Salem',
            state: '',
            postalCode: '97301',
            verified: false,
          },
          rentersInsuranceId: 'insured',
        },
        property: {
          address: {
            address1: '2418 NE Alder Street',
            city: 'Portland',
            state: 'OR',
            postalCode: '97212',
            verified: true,
          },
        },
        schemaName: 'standard',
        stepName: 'coverage-details',
      },
    },
  });
  await plan(page).click();
  await page.getByTestId('coverage-summary').getByText('Personal property$15,000').waitFor();
  await page.getByRole('checkbox', { name: /^Earthquake coverage/ }).click();
  await button(page, 'Save').click();

  // There, policies start sooner.
  await moveTo(page, 'WA');
  await plan(page)
    .getByText(`Starts ${writeDay(dayIn(30))}`)
    .waitFor();
  // Moving back doesn't bring back what isn't sold there.
  await moveTo(page, 'OR');
  await dueToday(page).waitFor();
  await enterCard(page);
  await isLocked(page, 'Purchase');
  await button(page, /^5 Elm Street/).click();
  await page.getByText('Please enter a valid state').waitFor();
  await page.getByRole('button', { name: 'State' }).last().click();
  await page.getByText('OR', { exact: true }).click();
  await button(page, 'Save').click();
  await button(page, 'Purchase').click();
  await heading(page, "You're covered, Maya!").waitFor();
  const [bought] = await sandbox.inputsOf<Bind>('rentersInsuranceBind');
  assert.deepEqual(
    bought!.policy.coverageList.map(({ name }) => name),
    ['liability', 'contents', 'water_backup'],
  );
});

for (const isCovered of [true, false]) {
  const whose = isCovered ? 'a policy of their own' : 'the new policy';
  journey(`Nobody who is covered reads otherwise: the room-mate by ${whose}`, async (way) => {
    const { page, sandbox } = way;
    await sandbox.patchState('Moving in', {
      insurances: { [home]: { coResidents: { 'Tomás Rivera': { isCovered } } } },
    });
    await openOnOneScreen(way, {
      residencies: { [home]: { onboardingStatus: 'InProgress' } },
    });
    await page.getByRole('link', { name: 'Review and finalize' }).click();
    if (isCovered) {
      await button(page, /^Additional residents/).click();
      await page.getByRole('checkbox', { name: 'Tomás Rivera' }).click();
      await button(page, 'Save').click();
    }
    await enterCard(page);
    await sandbox.answer({ field: household, delay: 1_500 });
    await button(page, 'Purchase').click();
    await heading(page, "You're covered, Maya!").waitFor();
    for (let looks = 0; looks < 20; looks++) {
      assert.equal(await uncovered(page).count(), 0);
      await page.waitForTimeout(100);
    }
  });
}

journey(
  'Nobody buys twice unaware while the server hasn’t counted the first policy',
  async (way) => {
    const { page, sandbox, open } = way;
    await openOnOneScreen(way, {
      path: review,
      residencies: { [home]: { onboardingStatus: 'InProgress' } },
      moveIns: {
        [home]: { tasks: { 'task-moving-in-RentersInsurance': { status: 'InProgress' } } },
      },
    });
    await sandbox.answer({
      field: 'rentersInsuranceUpdateOnboarding',
      answer: { problem: 'GenericProblem' },
    });
    for (const [name, data] of Object.entries({
      tenantCovered: false,
      uncoveredTenantNames: ['Maya Okafor'],
    })) {
      await sandbox.answer({ field: `${household}.${name}`, answer: { data } });
    }
    await enterCard(page);
    await button(page, 'Purchase').click();
    await heading(page, "You're covered, Maya!").waitFor();
    await settle(page, sandbox);
    assert.equal(await uncovered(page).count(), 0);
    await button(page, 'Done').click();
    await page.getByText('Coverage needed from others').waitFor();

    // No page asks for a policy, or warns that there is none.
    const isCounted = page.getByText('We need a little more time to review your policy');
    await open('/renters-insurance/get-started');
    await isCounted.waitFor();
    await settle(page, sandbox);
    await button(page, 'Done').click();
    await page.waitForURL('**/onboarding');
    await open('/renters-insurance/get-started');
    await page.getByRole('link', { name: 'Purchase policy' }).click();
    await isCounted.last().waitFor();
    await page.getByRole('link', { name: 'Review and finalize' }).click();
    await enterCard(page);
    await button(page, 'Purchase').click();
    await page.getByText(/^A policy on file already covers you/).waitFor();
    assert.equal(await sandbox.timesAsked('rentersInsuranceBind'), 1);
  },
);
