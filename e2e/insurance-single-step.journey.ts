import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import { eventsOf } from './business-events.ts';
import {
  dayIn,
  enterCard,
  forBoth,
  isForgotten,
  openOnOneScreen as openPurchase,
  purchase,
  putOnFile,
  review,
  startTomorrow,
  writeDay as write,
} from './insurance.ts';
import { asks, button, field, heading, holdBack, journey, settle } from './journey.ts';
import { tapTwice } from './phone.ts';

const home = 'residency-moving-in';
const bind = 'rentersInsuranceBind';
const check = 'rentersInsuranceScrubAddress';
const quotes = 'rentersInsuranceQuote';

const row = (page: Page, title: string) => button(page, new RegExp(`^${title}`));
const plan = (page: Page) => row(page, 'Coverage plan');
/** Answers the open dialog. */
async function answer(page: Page, choice: string) {
  await page.getByRole('dialog').getByRole('button', { name: choice }).click();
  await page.getByRole('dialog').waitFor({ state: 'hidden' });
}
const leaveModal = (page: Page) => button(page, 'Cancel').last().click();

type State = Parameters<TestSandbox['patchState']>[1];

const livesAt = (address1: string): State => ({
  residencies: { [home]: { unitAddress: { address1 } } },
});

type Input = {
  policy: { effectiveDate: string; paymentPlan: string; coverageList: { name: string }[] };
  personalInfo: { phoneNumber: string; roommates: unknown[] };
  property: { address: { address1: string; address2: string; postalCode: string } };
};

journey(
  'What the screen shows is what is bought, with the card that was entered first',
  async (way) => {
    const { page, sandbox } = way;
    await openPurchase(way, {
      residencies: { [home]: { onboardingStatus: 'InProgress' } },
      features: { renters_insurance_single_step_buy_flow_wardella_plus: true },
    });
    const offered = /\$([\d.]+)\/month/.exec(await page.getByText(/^From/).innerText())![1]!;
    await page.getByRole('link', { name: 'Review and finalize' }).click();
    await plan(page).getByText(`$${offered}/mo`).waitFor();
    await page.getByRole('radio', { name: `Monthly $${offered}` }).waitFor();
    await enterCard(page);
    await button(page, 'Purchase').waitFor();

    // An add-on holds at once, a date only when it is saved.
    await plan(page).click();
    await page.getByRole('checkbox', { name: /^Earthquake coverage/ }).click();
    await leaveModal(page);
    await plan(page)
      .getByText(`$${(Number(offered) + 3.5).toFixed(2)}/mo`)
      .waitFor();
    await row(page, 'Additional residents').click();
    await page.getByRole('checkbox', { name: 'Tomás Rivera' }).click();
    await button(page, 'Save').click();
    await page.getByText('None').waitFor();
    await plan(page)
      .getByText(`$${(Number(offered) + 2.5).toFixed(2)}/mo`)
      .waitFor();

    const due = /\$([\d.]+) due today/.exec(await page.getByText(/due today/).innerText())![1]!;
    await tapTwice(button(page, 'Purchase'));
    await heading(page, "You're covered, Maya!").waitFor();
    await settle(page, sandbox);
    await button(page, 'Why?').click();
    await page.getByText('Tomás Rivera has not provided proof of coverage.').waitFor();
    await button(page, 'Close').last().click();

    const [input, ...others] = await sandbox.inputsOf<Input>(bind);
    assert.deepEqual(others, []);
    assert.deepEqual(
      input!.policy.coverageList.map(({ name }) => name),
      ['liability', 'contents', 'water_backup', 'earthquake'],
    );
    assert.equal(input!.policy.paymentPlan, 'Monthly');
    assert.deepEqual(input!.personalInfo.roommates, []);
    const [charged] = await eventsOf(sandbox, 'renters_insurance_down_payment_amount_snapshot');
    assert.equal(charged!.down_payment_amount, Number(due));
    const numbers = (await eventsOf(sandbox, 'renters_insurance_one_tap_buy_flow')).map(
      ({ policy_number: number }) => number !== null,
    );
    assert.equal(numbers.filter(Boolean).length, 1);
    assert.equal((await sandbox.patchState('Moving in', {})).buyFlows[home], undefined);

    await button(page, 'Done').click();
    await page.getByText('Coverage needed from others').click();
    await page.getByText("You're already covered").waitFor();
  },
);

journey('What the lease doesn’t say, or says wrongly, is mended on the spot', async (way) => {
  const { page, sandbox } = way;
  await openPurchase(way, {
    path: review,
    user: { phoneNumber: null, email: 'maya@example' },
    ...livesAt('611 SW Salmon Street'),
  });
  await page.getByText('Suggested address').waitFor();
  await row(page, 'Insured details').click();
  // The form opens with the question about the address that the purchase's screen has checked.
  const dialog = page.getByRole('dialog', { name: 'Confirm your address' });
  await dialog.getByText('97205').waitFor();
  await answer(page, 'Back');
  await page.getByText('Phone number is required').waitFor();
  assert.ok(await button(page, 'Save').isDisabled());
  await field(page, 'Phone number').fill('503555014');
  await field(page, 'Phone number').blur();
  await page.getByText('Invalid phone number format').waitFor();
  await field(page, 'Phone number').fill('5035550142');
  await field(page, 'Email').fill('maya@example.com');
  await field(page, 'Email').blur();
  await page.getByRole('textbox', { name: 'Email', disabled: true }).waitFor();

  // After "Save", the dialog speaks of what was typed.
  await field(page, 'Suite, Unit, Apt').fill('Apt 9');
  await button(page, 'Save').click();
  await dialog.getByText('Apt 9').last().waitFor();
  await answer(page, 'Use this address');
  await page.getByText('Verified address').waitFor();
  await page.getByText('611 SW Salmon St, Apt 9, Portland, OR 97205').waitFor();

  await row(page, 'Insured details').click();
  await button(page, 'Save').click();
  await heading(page, 'Confirm your coverage').waitFor();
  assert.equal(await sandbox.timesAsked(check), 2);
});

journey('A suggested address is looked at before it is saved', async (way) => {
  const { page, sandbox } = way;
  await openPurchase(way, { path: review, ...livesAt('611 SW Salmon Street') });
  await page.getByText('Suggested address').waitFor();
  await row(page, 'Insured details').click();
  await answer(page, 'Use this address');
  assert.equal(await field(page, 'Zip code').inputValue(), '97205');
  await leaveModal(page);
  await page.getByText('Suggested address').waitFor();
  await row(page, 'Insured details').click();
  await answer(page, 'Use this address');
  await button(page, 'Save').click();
  await page.getByText('Verified address').waitFor();
  assert.equal(await sandbox.timesAsked(check), 1);
});

journey('An address that is refused can be changed, and is right from then on', async (way) => {
  const { page, sandbox } = way;
  await openPurchase(way, { path: review, ...livesAt('9999 NE Alder Street') });
  await page.getByText('Invalid address').waitFor();
  await row(page, 'Insured details').click();
  await answer(page, 'Update address');
  await page.getByText('The unit is missing or wrong').waitFor();
  assert.ok(await button(page, 'Save').isDisabled());
  await page.getByRole('textbox', { name: /^Address/ }).fill('2418 NE Alder Street');
  await sandbox.answer({ field: check, answer: { none: 'before' }, times: 1 });
  await button(page, 'Save').click();
  await page.getByRole('dialog', { name: "We couldn't check your address" }).waitFor();
  await answer(page, 'OK');
  await button(page, 'Save').click();
  await page.getByText('Verified address').waitFor();
  await row(page, 'Insured details').click();
  await field(page, 'City').waitFor();
  assert.equal(await page.getByText('The unit is missing or wrong').count(), 0);
  assert.equal(await page.getByRole('dialog').count(), 0);
});

journey('A bad connection takes nothing away that was chosen', async (way) => {
  const { page, sandbox } = way;
  await sandbox.answer({ field: check, answer: { none: 'before' }, times: 1 });
  await openPurchase(way, { path: review });
  await page.getByText('How would you like to pay?').waitFor();
  assert.equal(await sandbox.timesAsked(check), 1);
  await page.getByRole('radio', { name: /^Annually/ }).click();
  await plan(page).click();
  await page.getByRole('checkbox', { name: /^Pet damage/ }).click();
  await leaveModal(page);
  const price = await page.getByText(/\/year$/).innerText();

  await sandbox.answer({ field: quotes, answer: { status: 503 }, times: 1 });
  await row(page, 'Additional residents').click();
  await page.getByRole('checkbox', { name: 'Tomás Rivera' }).click();
  await button(page, 'Save').click();
  // The price is asked for again, and the page stays.
  await page.getByText('Please check your connection.').waitFor();
  await page.getByText('None').waitFor();
  const other = await page.getByText(/\/year$/).innerText();
  assert.equal(Math.round((parseFloat(price.slice(1)) - parseFloat(other.slice(1))) * 100), 1100);
  // The first question about the address was lost, so it was asked once more.
  assert.equal(await sandbox.timesAsked(check), 2);

  await enterCard(page);
  await sandbox.answer({ field: bind, answer: { none: 'long before' }, delay: 3_000, times: 1 });
  await button(page, 'Purchase').click();
  const stillChecking = page.getByText("We're still checking");
  await stillChecking.waitFor();
  const goOn = await holdBack(page, 'rentersInsuranceCoveragePolicies');
  // Nothing else is offered meanwhile.
  await button(page, 'Back').click();
  await page.waitForURL('**/single-step/start');
  await stillChecking.waitFor();
  goOn();
  await heading(page, "You're covered, Maya!").waitFor();
  assert.equal(await sandbox.timesAsked(bind), 1);
});

journey('A home gets its own package, and a first day that is possible', async (way) => {
  const { page, sandbox } = way;
  await openPurchase(way, {
    residencies: { [home]: { moveInOn: dayIn(-20), property: { propertyType: 'StudentHousing' } } },
    insurances: { [home]: { lease: { requiredCoverageAmount: '300000.00' } } },
    features: { renters_insurance_single_step_buy_flow_wardella_plus: true },
  });
  await page.getByText('$10,000 for your belongings').waitFor();
  // The package insures less than this lease requires.
  await heading(page, 'Your lease requires $300,000').waitFor();
  await page.getByText('$100,000 in liability protection').waitFor();
  await page.getByText('This policy does not meet the $300,000 liability requirement').waitFor();
  assert.equal(await page.getByText(/Meets? (lease|your) requirement/).count(), 0);
  await page.getByRole('link', { name: 'Review and finalize' }).click();
  await page.getByText(`Starts ${write(dayIn(0))}`).waitFor();
  await enterCard(page);
  await plan(page).click();
  await page.getByTestId('coverage-summary').getByText('Loss of use$3,000').waitFor();
  await startTomorrow(page);
  await page.getByText(`Starts ${write(dayIn(1))}`).waitFor();
  await button(page, 'Purchase').click();
  await heading(page, "You're covered, Maya!").waitFor();
  await page.getByText(dayIn(1).replace(/(\d+)-(\d+)-(\d+)/, '$2/$3/$1')).waitFor();
  const [input] = await sandbox.inputsOf<Input>(bind);
  assert.equal(input!.policy.effectiveDate, dayIn(1));
});

journey('An app that ends during the purchase opens with its confirmation', async (way) => {
  const { page, sandbox, open } = way;
  await openPurchase(way, { path: review });
  await enterCard(page);
  await sandbox.answer({ field: bind, delay: 1_500, times: 1 });
  await button(page, 'Purchase').click();
  while ((await sandbox.timesAsked(bind)) === 0) await page.waitForTimeout(50);
  await open(`${purchase}/single-step/start`);
  await heading(page, "You're covered, Maya!").waitFor();
  await isForgotten(page);
  await open(`${purchase}/single-step/start`);
  await page.getByRole('link', { name: 'Review and finalize' }).waitFor();
  assert.equal(await sandbox.timesAsked(bind), 1);
});

journey('A server that gives up on the carrier sells one policy', async (way) => {
  const { page, sandbox } = way;
  await openPurchase(way, { path: review });
  await enterCard(page);
  const answer = { error: 'INTERNAL_SERVER_ERROR' };
  await sandbox.answer({ field: bind, answer, times: 1 });
  await tapTwice(button(page, 'Purchase'));
  await page.getByText("We're still checking").waitFor();
  assert.equal(await button(page, 'Purchase').count(), 0);
  await putOnFile(sandbox, forBoth('WRD-1', { submittedBy: undefined }));
  await heading(page, "You're covered, Maya!").waitFor();
  assert.equal(await sandbox.timesAsked(bind), 1);
});

journey('Whoever leaves the offer without insurance is warned once', async (way) => {
  const { page, sandbox, open } = way;
  await openPurchase(way, { residencies: { [home]: { onboardingStatus: 'InProgress' } } });
  await tapTwice(page.getByRole('link', { name: 'Add your existing policy instead' }));
  await button(page, "I'm ready to upload").waitFor();
  const asksAgain = ['OccupancyCoverage', 'CoveragePolicies'].map((query) =>
    page.waitForResponse((answer) => asks(answer.request(), `query RentersInsurance${query}`)),
  );
  await page.goBack();
  await page.getByText('Meets lease requirement').waitFor();
  // Whether there is a policy by now.
  await Promise.all(asksAgain);
  await settle(page, sandbox);
  await button(page, 'Cancel').click();
  await page.getByRole('dialog').getByRole('button').click();
  await page.waitForURL('**/onboarding');

  // The offer names a document that is looked at.
  await putOnFile(
    sandbox,
    forBoth('scanned', { source: 'SmartScan', status: 'UnderReview', submittedBy: undefined }),
  );
  await open(purchase);
  const offer = page.getByTestId('ri-buy-flow-single-step-page');
  await offer.getByText('We need a little more time to review your policy').waitFor();
  await button(page, 'Cancel').last().click();
  await page.waitForURL('**/onboarding');
});

journey('Without a network, the purchase waits for one', async (way) => {
  const { page, sandbox } = way;
  await openPurchase(way);
  const goOn = page.getByRole('link', { name: 'Review and finalize' });
  await goOn.waitFor();
  await settle(page, sandbox);
  await page.context().setOffline(true);
  await goOn.click();
  await heading(page, 'Something went wrong').waitFor();
  await page.context().setOffline(false);
  await page.getByText('How would you like to pay?').waitFor();
});

journey('A state in which nothing is sold leads back to the address', async (way) => {
  const { page, sandbox } = way;
  const chooseState = async (state: string) => {
    await row(page, 'Insured details').click();
    await page.getByRole('button', { name: 'State' }).last().click();
    await page.getByText(state, { exact: true }).click();
    await button(page, 'Save').click();
  };
  await openPurchase(way, { path: review });
  await enterCard(page);
  await chooseState('TX');
  await page.getByText('Wardella sells no insurance there.').waitFor();
  assert.ok(await plan(page).isDisabled());
  assert.ok(await button(page, 'Purchase').isDisabled());
  // The card is still there for the right address.
  await chooseState('OR');
  await button(page, 'Purchase').click();
  await heading(page, "You're covered, Maya!").waitFor();
  await isForgotten(page);

  await sandbox.patchState('Moving in', {
    residencies: { [home]: { unitAddress: { state: 'TX' } } },
    insurances: { [home]: { policies: {} } },
  });
  await button(page, 'Done').click();
  await page.goto(new URL(`${purchase}/single-step/start`, page.url()).href);
  await page.getByText('Wardella sells no insurance there.').waitFor();
  await page.getByRole('link', { name: 'Add your existing policy instead' }).click();
  await button(page, "I'm ready to upload").waitFor();
  await page.goBack();
  await page.getByRole('link', { name: 'Update address' }).click();
  await field(page, 'City').waitFor();
});
