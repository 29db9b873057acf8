import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import { events, eventsOf } from './business-events.ts';
import {
  cardNumber,
  dayIn,
  enterCard,
  forBoth,
  isForgotten,
  purchase,
  putOnFile,
  sleep,
} from './insurance.ts';
import { button, holdBack, journey, settle } from './journey.ts';
import { happens, tapTwice } from './phone.ts';

const home = 'residency-moving-in';
const payment = `${purchase}/standard/payment-information`;
const bind = 'rentersInsuranceBind';
const policies = 'rentersInsuranceCoveragePolicies';

const buy = (page: Page) => tapTwice(button(page, 'Purchase'));
const insuranceTask = (page: Page) => page.getByRole('button', { name: /insurance/i });
const confirmation = (page: Page) => page.getByText('Thank you for your Wardella purchase');
const failure = (page: Page, text = 'Sorry, something went wrong. Please try again later.') =>
  page.getByText(text);
const noForm = (page: Page) => page.getByText("The card form hasn't loaded.");
const stillChecking = (page: Page) => page.getByText("We're still checking");
type Bind = {
  paymentInfo: { paymentData: { creditCardInfo: { last4Digits: string; expirationDate: string } } };
};

/** After a purchase without an answer. It can be repeated, so "Purchase" doesn't tell when the card is there. */
async function changeCard(page: Page, last4Digits: string) {
  await enterCard(page, last4Digits);
  await failure(page).waitFor({ state: 'hidden' });
}

/** The app has heard of the policy, whatever it shows. */
const isKnownToBeBought = (page: Page) =>
  page.waitForFunction(() => JSON.stringify(localStorage).includes('policyNumber'));

/** The cards with which a policy was to be bought, in their order. */
const charged = async (sandbox: TestSandbox) =>
  (await sandbox.inputsOf<Bind>(bind)).map(
    ({ paymentInfo }) => paymentInfo.paymentData.creditCardInfo,
  );

const policiesOnFile = async (sandbox: TestSandbox) =>
  Object.values((await sandbox.patchState('Moving in', {})).insurances[home]?.policies ?? {});

/** What the business is told of a price that was shown or charged. */
const snapshots = async (sandbox: TestSandbox) =>
  (await events(sandbox)).flatMap(({ eventName, data }) =>
    eventName.endsWith('_snapshot') ? (data.down_payment_amount ?? 'coverages') : [],
  );

/** The card's token is sent with the purchase, and is nowhere else. */
async function expectNoTrace(page: Page, sandbox: TestSandbox) {
  const others = (await sandbox.requests()).filter(
    (request) => !('rootFields' in request && request.rootFields?.includes(bind)),
  );
  const kept = await page.evaluate(() => JSON.stringify(localStorage));
  assert.doesNotMatch(JSON.stringify(others) + kept, /card-token-\w/);
}

journey(
  'One policy is bought with the card that was entered last, and the hub shows it',
  async (way) => {
    const { page, sandbox, openAs } = way;
    await sandbox.patchState('Moving in', {
      residencies: { [home]: { onboardingStatus: 'InProgress' } },
    });
    await openAs('Moving in');
    await insuranceTask(page).click();
    await page.getByRole('link', { name: 'Purchase policy' }).waitFor();
    await happens(page, 'phone:link', `hearthlane:/${payment}`);
    await enterCard(page, '1111');
    await button(page, 'Purchase').waitFor();
    const due = await page.getByText(/^\$[\d.]+ due today$/).innerText();
    await sandbox.answer({ field: policies, delay: 500, times: 1 });
    const goOn = await holdBack(page, bind);
    await enterCard(page);
    await buy(page);
    await button(page, 'Purchasing...').waitFor();
    goOn();
    await expectNoTrace(page, sandbox);
    await confirmation(page).waitFor();

    const [card, ...others] = await charged(sandbox);
    assert.deepEqual(others, []);
    assert.equal(card?.last4Digits, '4242');
    assert.equal(card?.expirationDate, '0327');
    assert.equal((await policiesOnFile(sandbox)).length, 1);
    await expectNoTrace(page, sandbox);
    await settle(page, sandbox);
    assert.deepEqual(await snapshots(sandbox), ['coverages', parseFloat(due.slice(1))]);
    const told = await eventsOf(sandbox, 'renters_insurance_buy_flow_payment_widget_events');
    const steps = ['token_generation_completed', 'token_generation_initiated', 'widget_loaded'];
    assert.deepEqual([...new Set(told.map(({ type }) => type))].sort(), steps);
    await button(page, 'Done').click();
    await insuranceTask(page).getByText('Coverage needed from others').waitFor();
  },
);

journey('A refusal says why, and another card buys', async ({ page, sandbox, openAs }) => {
  await openAs('Moving in', payment);
  await enterCard(page, '0002');
  await failure(page, 'Something went wrong verifying the payment details').waitFor();
  assert.equal(await button(page, 'Purchase').isDisabled(), true);

  await enterCard(page, '0009');
  await buy(page);
  const refusal = page.getByText(/declined this card. Your reference number is \d+\.$/);
  const told = await refusal.innerText();
  // Overnight the price is asked for again, and its number isn't the one that was written down.
  const field = 'rentersInsuranceQuote';
  await sandbox.answer({ field: `${field}.quotes.referenceNumber`, answer: { data: 4711 } });
  const asked = await sandbox.timesAsked(field);
  await page.clock.install();
  await sleep(page);
  while ((await sandbox.timesAsked(field)) === asked) await page.waitForTimeout(50);
  await settle(page, sandbox);
  assert.equal(await refusal.innerText(), told);
  assert.equal(await button(page, 'Purchase').isDisabled(), true);
  assert.equal((await policiesOnFile(sandbox)).length, 0);

  await enterCard(page);
  await buy(page);
  await confirmation(page).waitFor();
  assert.equal((await policiesOnFile(sandbox)).length, 1);
});

journey('Too little for the lease: the step says so above the card', async (way) => {
  const { page, sandbox, openAs } = way;
  await sandbox.patchState('Moving in', {
    insurances: { [home]: { lease: { requiredCoverageAmount: '300000.00' } } },
  });
  await openAs('Moving in', payment);
  await page.getByText('does not meet the $300,000 liability requirement').waitFor();
});

journey('After a lost answer the app looks, and never buys twice', async (way) => {
  const { page, sandbox, openAs } = way;
  await openAs('Moving in', payment);
  await enterCard(page);
  await page.context().setOffline(true);
  await buy(page);
  const offline = failure(page, "We can't connect. Please check your internet connection");
  await offline.waitFor();
  await page.context().setOffline(false);
  await settle(page, sandbox);
  await offline.waitFor();
  // While the policies on file aren't known, the purchase isn't sent.
  await sandbox.answer({ field: policies, answer: { none: 'before' } });
  await buy(page);
  await settle(page, sandbox);
  await offline.waitFor();
  await sandbox.answer({ field: policies });
  assert.equal(await button(page, 'Call').count(), 0);
  assert.deepEqual(await charged(sandbox), []);

  // The purchase never arrived. No other one is sent for as long as the carrier may be at work.
  await page.clock.install();
  await sandbox.answer({ field: bind, answer: { none: 'before' }, times: 1 });
  await buy(page);
  await stillChecking(page).waitFor();
  assert.equal(await button(page, 'Purchase').count(), 0);
  await page.clock.fastForward(120_000);
  await failure(page).waitFor();
  assert.equal((await charged(sandbox)).length, 1);
  assert.equal((await policiesOnFile(sandbox)).length, 0);

  // The policy is written long after the connection broke.
  await sandbox.answer({ field: bind, answer: { none: 'long before' }, delay: 2_000, times: 1 });
  await changeCard(page, '4444');
  await buy(page);
  await stillChecking(page).waitFor();
  await confirmation(page).waitFor();
  await page.getByText(/-4444$/).waitFor();
  assert.equal((await charged(sandbox)).length, 2);
  assert.equal((await policiesOnFile(sandbox)).length, 1);
});

journey(
  'An error isn’t the end while the carrier works on, and "Log out" asks first',
  async (way) => {
    const { page, sandbox, openAs, open } = way;
    await sandbox.patchState('Moving in', {
      residencies: { [home]: { onboardingStatus: 'InProgress' } },
    });
    await page.clock.install();
    await openAs('Moving in', payment);
    await enterCard(page);
    await sandbox.answer({ field: bind, answer: { error: 'UNKNOWN_ERROR' }, times: 1 });
    await buy(page);
    await stillChecking(page).waitFor();

    await open('/onboarding');
    await button(page, 'Settings').click();
    await button(page, 'Log out').click();
    await page.getByRole('dialog', { name: 'Log out?' }).getByText('Cancel').click();
    await open(purchase);
    await stillChecking(page).waitFor();
    await putOnFile(sandbox, forBoth('WRD-1', { submittedBy: undefined }));
    await page.clock.fastForward(120_000);
    await confirmation(page).waitFor();
    assert.equal((await charged(sandbox)).length, 1);
  },
);

journey('Whoever reads the terms while a purchase is looked for comes back to it', async (way) => {
  const { page, sandbox, openAs } = way;
  // Without the tenant's id, the policy is found by the name on it.
  await sandbox.patchState('Moving in', { residencies: { [home]: { tenantUuid: null } } });
  await openAs('Moving in', payment);
  await enterCard(page);
  await sandbox.answer({ field: bind, answer: { none: 'long before' }, delay: 8_000, times: 1 });
  await buy(page);
  await stillChecking(page).waitFor();
  const goOn = await holdBack(page, policies);
  await page.getByRole('link', { name: 'terms and conditions' }).click();
  await page.waitForURL('**/terms-and-conditions');
  goOn();
  await isKnownToBeBought(page);
  await button(page, 'Back').last().click();
  await confirmation(page).waitFor();
  assert.equal((await charged(sandbox)).length, 1);
});

journey('An app that ends during the purchase tells what came of it', async (way) => {
  const { page, sandbox, openAs, open } = way;
  await page.clock.install();
  await openAs('Moving in', payment);
  await enterCard(page);
  await sandbox.answer({ field: bind, answer: { none: 'before' }, delay: 2_000, times: 1 });
  await buy(page);
  while ((await charged(sandbox)).length === 0) await page.waitForTimeout(50);
  await open(purchase);
  await stillChecking(page).waitFor();
  await page.clock.fastForward(120_000);
  await page.waitForURL(`**${payment}`);
  await button(page, 'Continue').click();
  await failure(page).waitFor();

  await enterCard(page);
  await sandbox.answer({ field: bind, delay: 2_000, times: 1 });
  await buy(page);
  while ((await policiesOnFile(sandbox)).length === 0) await page.waitForTimeout(50);
  await open(purchase);
  await confirmation(page).waitFor();
  assert.equal(await page.getByRole('dialog').count(), 0);
  assert.equal((await policiesOnFile(sandbox)).length, 1);

  await isForgotten(page);
  await open(purchase);
  await page.waitForURL('**/property-information');
});

journey('Nobody is thanked for a policy that has ended since', async (way) => {
  const { page, sandbox, openAs, open } = way;
  await openAs('Moving in', payment);
  await enterCard(page);
  await sandbox.answer({ field: bind, delay: 20_000, times: 1 });
  await buy(page);
  while ((await policiesOnFile(sandbox)).length === 0) await page.waitForTimeout(50);
  await open('/onboarding');
  await isKnownToBeBought(page);
  const [policy] = await policiesOnFile(sandbox);
  await sandbox.patchState('Moving in', {
    insurances: { [home]: { policies: { [policy!.id]: { status: 'Cancelled' } } } },
  });
  await open(purchase);
  await page.waitForURL(`**${payment}`);
  await button(page, 'Continue').click();
  await enterCard(page, '1111');
  await buy(page);
  await confirmation(page).waitFor();
  await page.getByText(/-1111$/).waitFor();
});

for (const [language, texts] of Object.entries({
  'en-US': [/^A policy on file already covers you/, 'View policy details', 'Back', 'Purchase'],
  'es-US': [
    /^Una póliza registrada ya te cubre/,
    'Ver los detalles de la póliza',
    'Atrás',
    'Comprar',
  ],
} as const)) {
  const [refusal, look, back, purchaseButton] = texts;
  journey(
    `Nobody pays for a policy when a room-mate has just bought one for both (${language})`,
    async ({ page, sandbox, openAs }) => {
      await openAs('Moving in', payment);
      await enterCard(page);
      await putOnFile(sandbox, forBoth('WRD-1'), forBoth('WRD-2'));
      // The second press comes when the answer is there.
      await tapTwice(button(page, purchaseButton));
      await page.getByText(refusal).waitFor();
      assert.deepEqual(await charged(sandbox), []);

      await button(page, look).click();
      await page.getByText('WRD-1').waitFor();
      await page.getByText('Tomás Rivera, maya  Okafor').waitFor();
      await button(page, back).last().click();
      // Residents who know of it may want another.
      await button(page, purchaseButton).click();
      await page.waitForURL('**/confirmation');
      assert.equal((await charged(sandbox)).length, 1);
    },
    { locale: language },
  );
}

journey(
  'Who tries again after a slow carrier hears that the first try has arrived',
  async (way) => {
    const { page, sandbox, openAs } = way;
    await openAs('Moving in', payment);
    await enterCard(page);
    await page.clock.install();
    await sandbox.answer({ field: bind, answer: { none: 'before' }, times: 1 });
    await buy(page);
    await stillChecking(page).waitFor();
    await page.clock.fastForward(120_000);
    await failure(page).waitFor();
    await putOnFile(sandbox, forBoth('WRD-2', { tenantNames: [], submittedBy: undefined }));
    await buy(page);
    await page.getByText('nothing was charged this time').waitFor();
    assert.equal((await charged(sandbox)).length, 1);
  },
);

journey('Whose policy has ended or ends soon, or who knows of it, buys at once', async (way) => {
  const { page, sandbox, openAs, open } = way;
  await openAs('Moving in', payment);
  await enterCard(page);
  await putOnFile(
    sandbox,
    forBoth('canceled', { status: 'Cancelled' }),
    forBoth('ends', { status: 'Active', endDate: dayIn(0) }),
    forBoth('of others', { tenantNames: ['Tomás Rivera'] }),
  );
  await buy(page);
  await confirmation(page).waitFor();
  await isForgotten(page);

  await open(payment);
  await page.getByText("You're already covered").waitFor();
  await enterCard(page);
  await buy(page);
  await confirmation(page).waitFor();
  assert.equal((await charged(sandbox)).length, 2);
});

journey('The confirmation waits for a resident who reads a message', async (way) => {
  const { page, sandbox, openAs } = way;
  await openAs('Moving in', payment);
  await enterCard(page);
  const goOn = await holdBack(page, bind);
  await buy(page);
  await button(page, 'Purchasing...').waitFor();
  await happens(page, 'phone:link', 'hearthlane://onboarding/messages');
  await page.getByRole('heading', { name: 'Messages' }).waitFor();
  goOn();
  await isKnownToBeBought(page);
  await settle(page, sandbox);
  await page.getByRole('heading', { name: 'Messages' }).waitFor();
  await button(page, 'Close').last().click();
  await confirmation(page).waitFor();
  assert.equal((await charged(sandbox)).length, 1);
});

journey(
  'The card’s form keeps what is typed, and can be loaded again when it is broken',
  async (way) => {
    const { page, sandbox, openAs } = way;
    const script = '/checkout/client.js';
    await sandbox.answer({ field: script, answer: { status: 500 }, times: 1 });
    await openAs('Moving in', payment);
    // Only the card's place says so.
    await noForm(page).waitFor();
    await page.getByText(/^\$[\d.]+ due today$/).waitFor();
    await button(page, 'Try again').click();
    await cardNumber(page).fill('4242');
    // Messages that aren't the form's own change nothing.
    for (const text of ['null', '"hello"', '{}']) {
      await page
        .frames()
        .at(-1)!
        .evaluate((said) => {
          const { ReactNativeWebView } = window as unknown as {
            ReactNativeWebView: { postMessage: (text: string) => void };
          };
          ReactNativeWebView.postMessage(said);
        }, text);
    }
    // The form has a card, but never says so.
    await page
      .frames()
      .at(-1)!
      .evaluate(() => window.dispatchEvent(new Event('token')));
    await failure(page, 'Something went wrong verifying').waitFor();
    await page.emulateMedia({ colorScheme: 'dark' });
    await page.getByRole('link', { name: 'terms and conditions' }).click();
    await page.waitForURL('**/terms-and-conditions');
    await button(page, 'Back').last().click();
    assert.equal(await cardNumber(page).inputValue(), '4242');
  },
);
