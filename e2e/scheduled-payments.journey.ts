/*
 * Cancels one-time payments and deletes autopays through their sheets, while the sandbox refuses,
 * delays, loses or holds back the answers. The journeys compare what the page shows with what
 * reached the server, which `removals` reads from the recorded requests, and with the business
 * events that `cancelled` counts. Where an answer is held back, the journey first closes the sheet
 * or goes elsewhere and then releases it, to see that it touches nothing but its own payment. The
 * last journeys read the wording of rows and sheets, with dates in another time zone and in
 * Spanish.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import { countOf } from './business-events.ts';
import { button, holdBack, journey, logIn, settle, text } from './journey.ts';
import { happens, tapTwice } from './phone.ts';

const living = 'residency-living-in';

const charges = (page: Page) => page.getByTestId('PaymentsHome');
const card = (page: Page) => page.getByTestId('ScheduledPayments');
const row = (page: Page, words: string) => card(page).getByText(words, { exact: true });
/**
 * A name is matched by a part of it, so the date after "on" can stay open. `amount` is what the
 * row shows, which for one autopay is 'Full balance' instead of a sum.
 */
const trash = (page: Page, amount: string) =>
  card(page).getByRole('button', { name: `Cancel payment of ${amount} on` });
const sheet = (page: Page, name: 'Cancel scheduled payment?' | 'Delete autopay?') =>
  page.getByRole('dialog', { name });
/**
 * Looks inside the sheet alone, so a notice behind it doesn't count as its error.
 */
const errorIn = (page: Page) => page.getByRole('dialog').getByRole('alert');

async function closeSheet(page: Page) {
  // The notice of what failed may show behind it, and can be closed too.
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  // Without this wait, the next step could still find the sheet that is going away.
  await page.getByRole('dialog').waitFor({ state: 'detached' });
}

/**
 * What the app asked to remove, in the order of the record and whatever the answer was. A refused
 * request is in it too, so this counts tries, while `cancelled` counts successes.
 */
const removals = async (sandbox: TestSandbox) =>
  (await sandbox.requests()).flatMap((request) => {
    // The record also holds requests that have no variables, and these are passed over.
    const isRemoval =
      'variables' in request &&
      request.rootFields?.some((field) => /^(cancelScheduled|deleteAuto)Payment$/.test(field));
    return isRemoval ? (request.variables as { input: { id: string; residencyId: string } }) : [];
  });
const countRemovals = async (sandbox: TestSandbox) => (await removals(sandbox)).length;
/**
 * Deleting an autopay is reported under this name as well, so the count covers both kinds.
 */
const cancelled = (sandbox: TestSandbox) => countOf(sandbox, 'Scheduled Payment Cancelled');

journey('A payment is gone only when the server has called it off', async (way) => {
  const { page, sandbox, openAs } = way;
  await openAs('Living in', '/payments');
  await charges(page).getByText('$95.00 payment scheduled for').waitFor();

  // Refused, it stays.
  const refusal = { problem: 'PaymentsDomainProblem', message: 'It is being made.' };
  // With `times: 1` the refusal is used up by the first press, and the later one gets another
  // answer.
  await sandbox.answer({ field: 'cancelScheduledPayment', answer: refusal, times: 1 });
  await trash(page, '$95.00').click();
  await button(page, 'Cancel payment').click();
  await errorIn(page).getByText('It is being made.').waitFor();
  await closeSheet(page);
  await row(page, '$95.00').waitFor();
  assert.equal(await cancelled(sandbox), 0);

  // Two presses count as one. The payment leaves the list, which can't be read again, and the charges.
  await settle(page, sandbox);
  await trash(page, '$95.00').click();
  await sheet(page, 'Cancel scheduled payment?').waitFor();
  // The refusal was read in the sheet before it was closed, so it doesn't come back on opening. A
  // failure that nobody has seen yet does, as later journeys show.
  assert.equal(await errorIn(page).count(), 0);
  // The delay keeps the first press under way while the second one comes.
  await sandbox.answer({ field: 'cancelScheduledPayment', delay: 300, times: 1 });
  // The list can't be read again after the cancellation, so the row must go on the strength of the
  // answer alone.
  await sandbox.answer({ field: 'upcomingPayments', answer: { status: 503 }, times: 1 });
  await tapTwice(button(page, 'Cancel payment'));
  await sheet(page, 'Cancel scheduled payment?').waitFor({ state: 'detached' });
  assert.equal(await row(page, '$95.00').count(), 0);
  await charges(page).getByText('You have an upcoming autopay on').waitFor();
  // One request was refused and one came from the double press, which makes 2. A second press that
  // got through would make 3.
  assert.equal(await countRemovals(sandbox), 2);
  assert.equal(await cancelled(sandbox), 1);
});

journey('A payment that was made first wasn’t called off', async ({ page, sandbox, openAs }) => {
  await openAs('Living in', '/payments');
  await trash(page, '$95.00').click();
  // The sheet is already open when the payment moves from the scheduled to the pending ones under
  // the same id, so the app still offers to cancel what has been made.
  const [id, amount, createdAt] = ['payment-parking', '95.00', new Date().toISOString()];
  await sandbox.patchState('Living in', {
    books: {
      [living]: {
        scheduledPayments: { [id]: null },
        pendingPayments: { [id]: { amount, createdAt } },
      },
    },
  });
  await button(page, 'Cancel payment').click();
  await errorIn(page).getByText('This payment is no longer scheduled.').waitFor();
  await closeSheet(page);
  await row(page, '$95.00').waitFor({ state: 'detached' });
  assert.equal(await cancelled(sandbox), 0);
});

journey('An autopay with the id of a payment goes, and goes alone', async (way) => {
  const { page, sandbox, openAs } = way;
  // An empty patch changes nothing and returns the state, from which the parking payment is taken
  // as a pattern.
  const { books } = await sandbox.patchState('Living in', {});
  const parking = books[living]!.scheduledPayments!['payment-parking']!;
  // This one-time payment is stored under the id of the autopay for the rent. Its amount of 11.00
  // tells its row from the others.
  const sameId = { ...parking, amount: '11.00', scheduledTransactionDate: '2099-05-01' };
  await sandbox.patchState('Living in', {
    books: { [living]: { scheduledPayments: { 'autopay-rent': sameId } } },
  });
  await openAs('Living in', '/payments');
  for (const [amount, remove] of [
    ['$95.00', 'Cancel payment'],
    ['$1,029.50', 'Delete payment'],
  ] as const) {
    await trash(page, amount).click();
    await button(page, remove).click();
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    await row(page, amount).waitFor({ state: 'detached' });
  }
  // The autopay with the same id has been deleted by now. Had the app removed rows by id alone,
  // this one would be gone too.
  await row(page, '$11.00').waitFor();
});

journey('A late answer closes no other sheet', async ({ page, sandbox, openAs }) => {
  await openAs('Living in', '/payments');
  const answer = { problem: 'GenericProblem', message: 'Not now.' };
  await sandbox.answer({ field: 'deleteAutoPayment', answer, times: 1 });
  // Set up before the press, as it holds what is asked afterwards. The refusal reaches the page
  // when `refuse` is called.
  const refuse = await holdBack(page, 'deleteAutoPayment');
  await trash(page, '$1,029.50').click();
  await button(page, 'Delete payment').click();
  await closeSheet(page);
  await trash(page, '$1,029.50').click();
  // The first deletion has no answer yet, so the sheet opened again for the same autopay must not
  // send a second.
  assert.equal(await button(page, 'Delete payment').isDisabled(), true);
  await closeSheet(page);
  await trash(page, 'Full balance').click();
  await sheet(page, 'Delete autopay?').waitFor();
  refuse();
  await settle(page, sandbox);
  // The refusal belongs to the $1,029.50 autopay, while the sheet of another one is open. It may
  // neither close that sheet nor show in it.
  assert.equal(await errorIn(page).count(), 0);
  await closeSheet(page);

  // The one refusal is used up, so this deletion succeeds once it is released.
  const remove = await holdBack(page, 'deleteAutoPayment');
  await trash(page, '$1,029.50').click();
  // This is the payment that wasn't deleted, and the failure hasn't been seen yet.
  await errorIn(page).waitFor();
  await button(page, 'Delete payment').click();
  await closeSheet(page);
  await trash(page, '$95.00').click();
  await sheet(page, 'Cancel scheduled payment?').waitFor();
  remove();
  await row(page, '$1,029.50').waitFor({ state: 'detached' });
  await settle(page, sandbox);
  assert(await sheet(page, 'Cancel scheduled payment?').isVisible());
  // The refused and the successful deletion make 2. The sheets for the other two payments were
  // opened but sent nothing.
  assert.equal(await countRemovals(sandbox), 2);
});

journey('After a lost answer the list tells', async ({ page, sandbox, openAs }) => {
  await openAs('Living in', '/payments');
  const field = 'deleteAutoPayment';
  // The deletion's answer is lost. The sheet must close all the same once the payment is known to
  // be gone, and one event is reported.
  await sandbox.answer({ field, answer: { none: 'after' }, times: 1 });
  await trash(page, '$1,029.50').click();
  await button(page, 'Delete payment').click();
  await sheet(page, 'Delete autopay?').waitFor({ state: 'detached' });
  assert.equal(await row(page, '$1,029.50').count(), 0);
  assert.equal(await cancelled(sandbox), 1);

  // Two failures in a row make the first press end in an error with the row still there. The
  // second press then goes through.
  await sandbox.answer({ field, answer: { status: 503 }, times: 2 });
  await trash(page, 'Full balance').click();
  await button(page, 'Delete payment').click();
  await errorIn(page).getByText('[Network]').waitFor();
  await row(page, 'Full balance').waitFor();
  await button(page, 'Delete payment').click();
  await sheet(page, 'Delete autopay?').waitFor({ state: 'detached' });
  assert.equal(await row(page, 'Full balance').count(), 0);

  await trash(page, '$95.00').click();
  await button(page, 'Cancel payment').click();
  await card(page).getByText('Nothing to show here!').waitFor();
  // The autopay whose answer was lost, the one deleted at the second press and the one-time
  // payment make 3. The failed press adds nothing.
  assert.equal(await cancelled(sandbox), 3);
});

journey('Whoever has gone on reads that a payment wasn’t called off', async (way) => {
  const { page, sandbox, openAs } = way;
  const unsent = text(page, "We couldn't cancel your scheduled payment.");
  // Leaves a cancellation without its answer and the sheet closed. The returned function lets the
  // failure come, at a moment the caller chooses.
  const failBehindAnotherPage = async () => {
    await sandbox.answer({ field: 'cancelScheduledPayment', answer: { status: 503 }, times: 2 });
    const fail = await holdBack(page, 'cancelScheduledPayment');
    await trash(page, '$95.00').click();
    await button(page, 'Cancel payment').click();
    await closeSheet(page);
    return fail;
  };
  await openAs('Living in', '/payments');
  const fail = await failBehindAnotherPage();
  await happens(page, 'phone:link', 'hearthlane://contact/messages/new');
  const words = page.getByRole('textbox');
  await words.fill('Where do I park?');
  fail();
  await unsent.waitFor();
  assert.equal(await words.inputValue(), 'Where do I park?');
  // A trial click presses nothing but checks that the field could be pressed, so the notice must
  // not cover it.
  await words.click({ trial: true });
  await button(page, 'Open').click();
  await unsent.waitFor({ state: 'detached' });
  // The notice told of the failure elsewhere, but the sheet hasn't shown it yet, so it does now.
  await trash(page, '$95.00').click();
  await errorIn(page).waitFor();
  await closeSheet(page);

  // Nobody else hears of it.
  const failLate = await failBehindAnotherPage();
  await happens(page, 'phone:link', 'hearthlane://sign-out');
  await page.getByRole('dialog').getByRole('button', { name: 'Log out' }).click();
  await logIn(page, 'Moving in');
  await button(page, 'Get started').waitFor();
  failLate();
  await settle(page, sandbox);
  // Gives the notice time to appear to the next resident, as its absence can't be waited for.
  await page.waitForTimeout(600);
  assert.equal(await unsent.count(), 0);
});

journey('A payment is called off in its own home', async ({ page, sandbox, openAs }) => {
  const [first, second] = ['residency-every-kind-current', 'residency-every-kind-next'];
  const payment = (id: string, amount: string) => ({
    [id]: {
      amount,
      fee: '0.00',
      scheduledTransactionDate: '2099-05-01',
      paymentMethodId: 'method-checking',
    },
  });
  await sandbox.patchState('Every kind of home', {
    units: { 'unit-every-kind-next': { category: 'Hearthlane' } },
    books: {
      [first]: { scheduledPayments: payment('of-first', '11.00') },
      [second]: {
        paymentsEnabled: true,
        mustPayBalanceInFull: false,
        credit: '0.00',
        scheduledPayments: payment('of-second', '22.00'),
      },
    },
  });
  // The link names a unit, while the books and the requests go by residency.
  const go = (unit: string) =>
    happens(page, 'phone:link', `hearthlane://payments?residencyId=unit-every-kind-${unit}`);
  await openAs('Every kind of home');
  await page.getByRole('dialog').waitFor();
  await go('current');
  await trash(page, '$11.00').click();
  const callOff = await holdBack(page, 'cancelScheduledPayment');
  await button(page, 'Cancel payment').click();
  // Changing homes closes the sheet of the first payment while its cancellation is still held.
  await go('next');
  await row(page, '$22.00').waitFor();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await trash(page, '$22.00').click();
  await sheet(page, 'Cancel scheduled payment?').waitFor();
  callOff();
  await settle(page, sandbox);
  assert(await sheet(page, 'Cancel scheduled payment?').isVisible());
  await closeSheet(page);
  await row(page, '$22.00').waitFor();
  // The answer comes while the second home is shown, yet the request must carry the payment and
  // the residency of the first.
  assert.deepEqual(await removals(sandbox), [{ input: { id: 'of-first', residencyId: first } }]);
  await go('current');
  await card(page).getByText('Nothing to show here!').waitFor();
});

// Honolulu is ten hours behind UTC. A date such as '2099-05-01' read as midnight UTC would be the
// afternoon of April 30 there, so a slip in reading dates would show as 4/30 instead of 5/1.
journey(
  'The sheets say what is known of a payment',
  async ({ page, sandbox, openAs }) => {
    // One payment has no date and one autopay no next dates, and both must read "unknown" in the
    // list.
    await sandbox.patchState('Living in', {
      books: {
        [living]: {
          scheduledPayments: {
            'payment-parking': {
              scheduledTransactionDate: '2099-05-01',
              paymentMethodId: 'method-card',
            },
            undated: { amount: '7.00', fee: '1.00', paymentMethodId: 'method-phone' },
          },
          autoPayments: {
            'autopay-rent': { nextPostDates: ['2099-05-22', '2099-06-22'] },
            'autopay-balance': {
              feeRate: { __typename: 'PercentageFeeRate', percentage: '2.95' },
              nextPostDates: [],
            },
          },
        },
      },
    });
    await openAs('Living in', '/payments');
    await row(page, 'One-time payment on 5/1').waitFor();
    await row(page, 'One-time payment on unknown').waitFor();
    await row(page, 'Autopay, scheduled next on 5/22').waitFor();
    await row(page, 'Autopay, scheduled next on unknown').waitFor();

    const readSheet = async (amount: string) => {
      await trash(page, amount).click();
      await button(page, 'Close').waitFor();
      const words = await page.getByRole('dialog').innerText();
      await closeSheet(page);
      // An icon is a letter of its font.
      return words.split('\n').filter((line) => /\w/.test(line));
    };
    const buttons = ['Close', 'Cancel payment'];
    // Compared from the end, so the title above these lines is left out.
    assert.deepEqual((await readSheet('$95.00')).slice(-6), [
      '$95.00',
      'Includes a $0.00 transaction fee',
      'Scheduled for 5/01',
      'via Visa Credit •4242',
      ...buttons,
    ]);
    // The amount of 7.00 and the fee of 1.00 make $8.00. Without a date, the line about the
    // schedule is missing, which leaves five lines instead of six.
    assert.deepEqual((await readSheet('$8.00')).slice(-5), [
      '$8.00',
      'Includes a $1.00 transaction fee',
      'via GooglePay',
      ...buttons,
    ]);
    const autopay = await readSheet('$1,029.50');
    assert(autopay.includes('$1,029.50'));
    assert(autopay.includes('Includes a $29.50 transaction fee'));
    assert(autopay.includes('Autopays the 22nd of each month'));
    // Leaves off the last two lines, which are the buttons, and takes the three before them.
    assert.deepEqual(autopay.slice(-5, -2), ['Next 2 scheduled dates:', '5/22/2099', '6/22/2099']);
    assert.deepEqual((await readSheet('Full balance')).slice(-6), [
      'Full balance',
      'Includes a 2.95% transaction fee',
      'via Personal Checking •1234',
      'No payments made so far.',
      'Close',
      'Delete payment',
    ]);
  },
  { timezoneId: 'Pacific/Honolulu' },
);

// Written as 5/1, the first of May would be the fifth of January to those who put the day first,
// so the month is spelled.
journey(
  'In Spanish, nobody takes the day of a payment for its month',
  async ({ page, sandbox, openAs }) => {
    const payment = { scheduledTransactionDate: '2099-05-01' };
    await sandbox.patchState('Living in', {
      books: { [living]: { scheduledPayments: { 'payment-parking': payment } } },
    });
    await openAs('Living in', '/payments');
    await card(page).getByText('Pago único el 1 may').waitFor();
    // The sheet is opened through the row, because `trash` looks for an English name.
    await card(page).getByRole('button', { name: '$95.00' }).click();
    await page.getByRole('dialog').getByText('Programado para el 1 may').waitFor();
  },
  { locale: 'es-US' },
);
