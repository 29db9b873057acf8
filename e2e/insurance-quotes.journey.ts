import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import { eventsOf } from './business-events.ts';
import { dayIn, isLocked } from './insurance.ts';
import { button, holdBack, journey, settle } from './journey.ts';

const wizard = '/renters-insurance/buy/standard';
const field = 'rentersInsuranceQuote';

const tile = (page: Page, name: string) => page.getByRole('button', { name });
const addOn = (page: Page, name: string) => page.getByRole('checkbox', { name });

const questions = (sandbox: TestSandbox) => sandbox.timesAsked(field);

type Snapshot = { step_name: string; quotes: { referenceNumber: number }[] };
/** The step and the start date that the business was told with each choice. */
const snapshots = async (sandbox: TestSandbox) =>
  (await eventsOf<Snapshot>(sandbox, 'renters_insurance_current_coverage_list_snapshot')).map(
    ({ step_name: step, quotes }) => `${step} ${String(quotes[0]?.referenceNumber).slice(0, 8)}`,
  );

/** A purchase that was left with these choices. */
const saved = (sandbox: TestSandbox, state: string, effectiveDate: string) =>
  sandbox.patchState('Moving in', {
    buyFlows: {
      'residency-moving-in': {
        // Nobody sells these any more.
        policy: { effectiveDate, coverageList: [{ name: 'contents' }], paymentPlan: 'Annual' },
        policyholder: {
          firstName: 'Maya',
          lastName: 'Okafor',
          phoneNumber: '5035550142',
          emailAddress: 'maya@example.com',
          roommates: [{ firstName: 'Tomás', lastName: 'Rivera', rentersInsuranceId: 'insured' }],
          rentersInsuranceId: 'insured',
        },
        property: {
          address: {
            address1: '2418 Alder Street',
            city: 'Portland',
            state,
            postalCode: '97212',
            verified: true,
          },
        },
        schemaName: 'standard',
        stepName: 'coverage-details',
      },
    },
  });

/** The price of a month. The stand-in server adds the start's day of the month in cents. */
const price = (dollars: number, start: string) =>
  `$${(dollars + Number(start.slice(-2)) / 100).toFixed(2)}`;

journey('Each choice has its price at once, and the summary and terms say it', async (way) => {
  const { page, sandbox, openAs } = way;
  const start = dayIn(20);
  await saved(sandbox, 'OR', start);
  await openAs('Moving in', `${wizard}/coverage-details`);
  await button(page, 'Continue').click();

  const isPriced = (name: string, dollars: number) =>
    tile(page, name).getByText(price(dollars, start)).waitFor();
  await isPriced('WardellaBasic', 6);
  await isPriced('WardellaPlus', 10);
  await tile(page, 'WardellaPlus').click();
  await button(page, 'Add-ons').click();
  await addOn(page, 'Earthquake coverage $3.50 per month').click();
  await isPriced('WardellaPlus', 13.5);
  await addOn(page, 'Water backup of sewers and drains $1.25 per month').click();
  await button(page, 'Match personal property').click();
  await addOn(page, 'Water backup of sewers and drains $2.75 per month').waitFor();
  await isPriced('WardellaPlus', 16.25);
  await isPriced('WardellaLite', 10.25);
  await button(page, 'Toggle earthquake coverage tooltip').click();
  await page.getByText('Earthquake deductible is $750').waitFor();
  await button(page, 'Close').click();

  // The first choice and the four since then.
  await settle(page, sandbox);
  assert.equal((await snapshots(sandbox)).length, 5);

  await page.getByRole('link', { name: 'See your policy details' }).click();
  // Each amount stands beside its name.
  await page.getByText('Personal property coverage limit$25,000').waitFor();
  await page.getByText('Loss of use$7,500').waitFor();
  await page.getByText('includes a $15 fully earned policy fee').waitFor();
  await page.getByText('Water backup of sewers and drains\nEarthquake coverage').waitFor();
  await button(page, 'Back').click();
  await tile(page, 'WardellaPlus').getByText('$25K in personal property').waitFor();
  await sandbox.answer({
    field: 'rentersInsuranceTermsAndConditions',
    answer: { problem: 'GenericProblem' },
    times: 1,
  });
  const monthly = `Pay monthly ${price(16.25, start)}`;
  for (const step of ['coverage-date', 'payment-plan-details', 'payment-information']) {
    await button(page, 'Next').click();
    await page.waitForURL(`**/${step}`);
    if (step === 'payment-plan-details') await page.getByRole('radio', { name: monthly }).click();
  }
  await page.getByRole('link', { name: 'terms and conditions' }).click();
  await button(page, 'Refresh').click();
  const month = 16.25 + Number(start.slice(-2)) / 100;
  await page.getByText(`charge $${(2 * month + 27).toFixed(2)} today`).waitFor();
  await page.getByText('includes a fee of $2.00').waitFor();
  assert.equal(await questions(sandbox), 1);
});

journey('Prices that are late, lost or refused leave nobody waiting', async (way) => {
  const { page, sandbox, openAs, open } = way;
  await saved(sandbox, 'OR', dayIn(-3));
  await sandbox.answer({ field, answer: { none: 'before' } });
  await openAs('Moving in', `${wizard}/coverage-details`);
  await button(page, 'Continue').click();
  await page.getByText('Something went wrong').waitFor();
  const asked = await questions(sandbox);
  await page.waitForTimeout(500);
  assert.equal(await questions(sandbox), asked);

  const goOn = await holdBack(page, field);
  await sandbox.answer({ field });
  await button(page, 'Refresh').click();
  await page.getByText('How much property coverage').waitFor();
  await isLocked(page, 'Next');
  goOn();
  // A start that has passed became the first possible one.
  await tile(page, 'WardellaBasic')
    .getByText(price(6, dayIn(0)))
    .waitFor();
  await button(page, 'Next').click({ trial: true });
  assert.equal(await questions(sandbox), asked + 1);

  await saved(sandbox, 'CA', dayIn(5));
  await open(`${wizard}/coverage-details`);
  await page.getByText('No new policies are sold in California for now.').waitFor();
  await isLocked(page, 'Next');
});

journey('Another day, person or state never shows the price of what was before', async (way) => {
  const { page, sandbox, openAs } = way;
  const [first, second, third] = [dayIn(5), dayIn(11), dayIn(18)] as const;
  await saved(sandbox, 'OR', first);
  await openAs('Moving in', `${wizard}/coverage-details`);
  await button(page, 'Continue').click();
  const basic = tile(page, 'WardellaBasic');
  const startOn = async (day: string) => {
    await button(page, 'Next').click();
    const [year, month, date] = day.split('-');
    await page.getByRole('textbox', { name: 'Starting on' }).fill(`${month}/${date}/${year}`);
    await page.getByRole('link', { name: 'Back' }).click();
  };
  const isPriced = (dollars: number, day: string) => basic.getByText(price(dollars, day)).waitFor();

  await isPriced(6, first);
  const goOn = await holdBack(page, '"numberOfRoommates":0');
  await startOn(second);
  await page.getByText('How much property coverage').waitFor();
  await basic.waitFor({ state: 'detached' });
  await isLocked(page, 'Next');

  // On to the step about people while that request is on its way.
  await page.getByRole('link', { name: 'Back' }).click();
  await page.getByRole('checkbox', { name: 'Tomás Rivera' }).click();
  await button(page, 'Next').click();
  await isPriced(7, second);
  goOn();
  await settle(page, sandbox);
  await isPriced(7, second);
  await button(page, 'Add-ons').click();
  await startOn(third);
  await isPriced(7, third);
  // The step itself is as it was left.
  await addOn(page, 'Pet damage $2.00 per month').waitFor();
  assert.equal(await questions(sandbox), 4);

  for (const step of ['additional-occupants-covered', 'policyholder-details']) {
    await page.getByRole('link', { name: 'Back' }).click();
    await page.waitForURL(`**/${step}`);
  }
  await page.getByRole('link', { name: 'Back' }).click();
  await tile(page, '2418 Alder Street').click();
  await page.getByRole('button', { name: /^State/ }).click();
  await page.getByRole('radio', { name: 'WA', exact: true }).click();
  await button(page, 'Save').click();
  await page.getByText('Portland, WA').waitFor();
  const steps = {
    'policyholder-details': 'Continue',
    'additional-occupants-covered': 'Next',
    'coverage-details': 'Next',
  };
  for (const [step, name] of Object.entries(steps)) {
    await button(page, name).click();
    await page.waitForURL(`**/${step}`);
  }
  await isPriced(7.5, third);
  await settle(page, sandbox);
  assert.equal(await questions(sandbox), 5);
  assert.deepEqual(
    await snapshots(sandbox),
    [first, second, third, third].map((day) => `coverage-details ${day.replaceAll('-', '')}`),
  );
});
