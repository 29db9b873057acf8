import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import { journey } from './journey.ts';

const home = 'residency-moving-in';
const purchase = '/renters-insurance/buy';
const review = `${purchase}/single-step/purchase`;
const bind = 'rentersInsuranceBind';
const check = 'rentersInsuranceScrubAddress';
const quotes = 'rentersInsuranceQuote';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });
const field = (page: Page, name: string) => page.getByRole('textbox', { name });
const heading = (page: Page, name: string) => page.getByRole('heading', { name });
const row = (page: Page, title: string) => button(page, new RegExp(`^${title}`));
const plan = (page: Page) => row(page, 'Coverage plan');
const leaveModal = (page: Page) => button(page, 'Cancel').last().click();

const dayIn = (days: number) =>
  new Date(Date.now() + days * 24 * 60 * 60 * 1000).toLocaleDateString('sv', {
    timeZone: 'America/Los_Angeles',
  });
/** "1/3/2027" */
const write = (day: string) => {
  const [year, month, date] = day.split('-').map(Number);
  return `${month}/${date}/${year}`;
};

type State = Parameters<TestSandbox['patchState']>[1];

/** Opens the purchase where policies are bought on one screen, past the words with which it greets. */
async function openPurchase(
  { page, sandbox, openAs }: Parameters<Parameters<typeof journey>[1]>[0],
  { path = purchase, ...state }: State & { path?: string } = {},
) {
  await sandbox.patchState('Moving in', {
    ...state,
    features: { renters_insurance_single_step_buy_flow: true, ...state.features },
  });
  await openAs('Moving in', path);
  const greeting = page.getByText("You're on the way to browse plans");
  await greeting.waitFor();
  await greeting.waitFor({ state: 'hidden' });
}

const livesAt = (address1: string): State => ({
  residencies: { [home]: { unitAddress: { address1 } } },
});

async function enterCard(page: Page) {
  const form = page.frameLocator('iframe[title="Payment details"]');
  await form.getByLabel('Cardholder name*').fill('Maya Okafor');
  await form.getByLabel('Expiration*').fill('3');
  await form.getByLabel('YY)*').fill('27');
  await form.getByLabel('Security code*').fill('123');
  await form.getByLabel('Credit card number*').fill('4242 4242 4242 4242');
}

type Input = {
  policy: { effectiveDate: string; paymentPlan: string; coverageList: { name: string }[] };
  personalInfo: { phoneNumber: string; roommates: unknown[] };
  property: { address: { address1: string; address2: string; postalCode: string } };
};

const sent = async <Variables>(sandbox: TestSandbox, name: string) =>
  (await sandbox.requests()).flatMap((request) =>
    'rootFields' in request && request.rootFields?.includes(name)
      ? (request.variables as { input: Variables }).input
      : [],
  );

/** What the business is told of amounts that were charged, and of purchases on one screen. */
const told = async (sandbox: TestSandbox, name: string) =>
  (await sent<{ eventName: string; eventData: string }>(sandbox, 'createEventStreamEvent'))
    .filter(({ eventName }) => eventName === name)
    .map(({ eventData }) => JSON.parse(eventData) as Record<string, unknown>);

journey(
  'What the screen shows is what is bought, with the card that was entered first',
  async (way) => {
    const { page, sandbox } = way;
    await openPurchase(way);
    const offered = /\$([\d.]+)\/month/.exec(await page.getByText(/^From/).innerText())![1]!;
    await page.getByRole('button', { name: 'Review and finalize' }).click();
    await page.getByText(`$${offered}/mo`).waitFor();
    await enterCard(page);
    await button(page, 'Purchase').waitFor();

    // An add-on holds at once, a date only when it is saved.
    await plan(page).click();
    await page.getByRole('checkbox', { name: /^Earthquake coverage/ }).click();
    await leaveModal(page);
    await page.getByText(`$${(Number(offered) + 3.5).toFixed(2)}/mo`).waitFor();
    await row(page, 'Additional residents').click();
    await page.getByRole('checkbox', { name: 'Tomás Rivera' }).click();
    await button(page, 'Save').click();
    await page.getByText('None').waitFor();
    await page.getByText(`$${(Number(offered) + 2.5).toFixed(2)}/mo`).waitFor();

    const due = /\$([\d.]+) due today/.exec(await page.getByText(/due today/).innerText())![1]!;
    await button(page, 'Purchase').dblclick();
    await heading(page, "You're covered, Maya!").waitFor();

    const [input, ...others] = await sent<Input>(sandbox, bind);
    assert.deepEqual(others, []);
    assert.deepEqual(
      input!.policy.coverageList.map(({ name }) => name),
      ['liability', 'contents', 'water_backup', 'earthquake'],
    );
    assert.equal(input!.policy.paymentPlan, 'Monthly');
    assert.deepEqual(input!.personalInfo.roommates, []);
    const [charged] = await told(sandbox, 'renters_insurance_down_payment_amount_snapshot');
    assert.equal(charged!.down_payment_amount, Number(due));
    const numbers = (await told(sandbox, 'renters_insurance_one_tap_buy_flow')).map(
      ({ policy_number: number }) => number !== null,
    );
    assert.equal(numbers.filter(Boolean).length, 1);
    assert.equal((await sandbox.patchState('Moving in', {})).buyFlows[home], undefined);

    await button(page, 'Done').click();
    await page.getByText('Coverage needed from others').waitFor();
  },
);
