/*
 * Drives the payments page against a sandbox whose books change while the app runs, and checks
 * amounts, days, warnings and what happens when reads are slow or fail. `changeBooks` alters only
 * what the server will answer; the page shows it after its next read, which the journeys often
 * bring about with `lookElsewhere` and `comeBack`. A press on the button to pay ends in `warning`
 * when a payment is pending and otherwise in `entry`. Counts of events and requests show what
 * happened twice or not at all.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Patch, TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import type { Books } from '../sandbox/seed/payments.ts';
import { countOf, events, eventsOf } from './business-events.ts';
import { atHome, chooseHome, homes } from './homes.ts';
import { button, holdBack, journey, settle, text } from './journey.ts';
import { happens, setAway, tapTwice } from './phone.ts';

const living = 'residency-living-in';

const spinner = (page: Page) => page.getByLabel('Page loading indicator');
const pay = (page: Page) => button(page, 'Make a payment');
const warning = (page: Page) => page.getByRole('dialog', { name: 'Pending payment' });
/** Where every way to pay ends, until there is one in the app. */
const entry = (page: Page) => page.getByRole('alertdialog', { name: 'Payments' });

/**
 * The patch is merged into the seeded books: a charge given only a new `dueOn` keeps its amount,
 * and `null` takes away an entry or a whole part.
 */
const changeBooks = (sandbox: TestSandbox, books: Patch<Books>) =>
  sandbox.patchState('Living in', { books: { [living]: books } });

/**
 * The stamp is 02:00 UTC on March 4. The warning is expected to say 03/03, the day in a zone more
 * than two hours behind UTC.
 */
const pending = (id: string, amount: string) => ({
  pendingPayments: { [id]: { amount, createdAt: '2030-03-04T02:00:00Z' } },
});

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
async function lookElsewhere(page: Page) {
  await tab(page, 'Contact').click();
  // Waiting for the heading makes sure that the payments page has been left before anyone comes
  // back to it.
  await page.getByRole('heading', { name: 'Contact' }).waitFor();
}
/**
 * The Home tab keeps its place: pressing it returns to the payments page that was left there. This
 * doesn't wait for the page or its new read, so the caller has to.
 */
const comeBack = (page: Page) => tab(page, 'Home').click();

// The two zones lie on either side of UTC, so a date without a time that is wrongly shifted shows
// up. Read as midnight UTC, 2099-05-01 would be April 30, 14:00, in Honolulu.
for (const timezoneId of ['Pacific/Honolulu', 'Pacific/Auckland']) {
  journey(
    `What is owed reads right in ${timezoneId}`,
    async ({ page, sandbox, openAs }) => {
      await changeBooks(sandbox, {
        charges: {
          rent: { dueOn: '2099-06-15' },
          parking: { dueOn: '2099-05-01' },
        },
        scheduledPayments: { 'payment-parking': { scheduledTransactionDate: '2099-05-01' } },
        autoPayments: {
          'autopay-rent': { nextPostDates: ['2099-06-01', '2099-07-01'] },
          'autopay-balance': null,
        },
      });
      await openAs('Living in', '/payments');
      await text(page, 'Due soon').waitFor();
      await text(page, '$1,885.00').waitFor();
      // The earliest charge gives the day: parking on 5/1, not rent on 6/15.
      await text(page, 'Due 5/1').waitFor();
      await text(page, '$95.00 payment scheduled for 5/1.').waitFor();
      // The credit is a row of -$50.00 in the list below, but it isn't announced while something
      // is owed.
      assert.equal(await page.getByText('You have a credit').count(), 0);

      await button(page, 'List of charges').click();
      const details = page.getByRole('dialog', { name: 'Charge details' });
      await text(page, '-$50.00').waitFor();
      const rows = await details.getByText(/^Due on/).allTextContents();
      // The rows go by their days, although the patch names the rent first.
      assert.deepEqual(rows, ['Due on 5/1', 'Due on 6/15']);
      await button(page, 'Close').click();

      await changeBooks(sandbox, {
        charges: { rent: { dueOn: '2024-12-31' } },
        scheduledPayments: null,
      });
      await lookElsewhere(page);
      await comeBack(page);
      // Rent is now the earliest charge and its day has passed, so what was due soon is past due,
      // even though parking isn't due until 2099.
      await text(page, 'Past due as of 12/31').waitFor();
      // Of the two days on which autopay will post, the nearer one is named.
      await text(page, 'You have an upcoming autopay on 6/1.').waitFor();

      await changeBooks(sandbox, { charges: null });
      await lookElsewhere(page);
      await comeBack(page);
      await text(page, "You're all set!").waitFor();
      await text(page, 'You have a credit of $50.00.').waitFor();
      assert.equal(await button(page, 'List of charges').count(), 0);

      await changeBooks(sandbox, { paymentsEnabled: false });
      const features = { manage_payments_when_payments_disabled: true };
      await sandbox.patchState('Living in', { features });
      await lookElsewhere(page);
      await comeBack(page);
      await page.getByText('You are not able to make payments online.').waitFor();
      await page.getByText('upcoming autopay').first().waitFor({ state: 'detached' });
      // What is scheduled can be called off all the same.
      await page.getByRole('button', { name: 'Cancel payment of $1,029.50' }).waitFor();
    },
    { timezoneId },
  );
}

journey('Whoever has paid is warned before they pay again', async ({ page, sandbox, openAs }) => {
  await changeBooks(sandbox, pending('pending-1', '120.00'));
  await openAs('Living in', '/payments');
  await tapTwice(pay(page));
  await warning(page).getByText('•  Payment 1: $120.00 on 03/03').waitFor();
  await button(page, 'Cancel').click();
  await warning(page).waitFor({ state: 'detached' });
  await pay(page).click();
  // Going on in spite of the warning leads to the same place as paying with nothing pending.
  await button(page, 'Continue').click();
  await entry(page).waitFor();
  await button(page, 'Close').click();
  // One for the double tap and one for the single press after Cancel. A double tap that opened the
  // warning twice would make three.
  assert.equal(await countOf(sandbox, 'Pending Payment Dialog Shown'), 2);

  // When the resident leaves before the payment opens, it doesn't.
  const leave = await tab(page, 'Contact').elementHandle();
  await pay(page).click();
  // Both clicks run in one go within the page, so nothing that the first one puts off can happen
  // before the second. Two separate clicks from the test would leave time in between.
  await button(page, 'Continue').evaluate((goOn: HTMLElement, tab) => {
    goOn.click();
    (tab as HTMLElement).click();
  }, leave);
  await page.getByRole('heading', { name: 'Contact' }).waitFor();
  // The way to pay opens a moment after the warning has closed, so its absence means something
  // only after a pause.
  await page.waitForTimeout(700);
  assert.equal(await entry(page).count(), 0);

  await changeBooks(sandbox, { pendingPayments: null });
  await comeBack(page);
  await pay(page).click();
  await entry(page).getByText('Payments that are already scheduled go on as planned.').waitFor();
  await button(page, 'Go to Contact').click();
  await page.getByRole('heading', { name: 'Contact' }).waitFor();

  await changeBooks(sandbox, pending('pending-1', '120.00'));
  await sandbox.patchState('Living in', { features: { pending_payments_warning: false } });
  await comeBack(page);
  // The press must not come before the page has the new flag, since with the old one the pending
  // payment would still bring up the warning.
  await settle(page, sandbox);
  await pay(page).click();
  await entry(page).waitFor();
  // The risk service is off here.
  assert.deepEqual(await eventsOf(sandbox, 'threatmetrix_profiling_event'), []);
});

journey('A press waits while the page reads what is pending', async (resident) => {
  const { page, sandbox, openAs } = resident;
  await changeBooks(sandbox, { pendingPayments: null });
  // The page's clock is taken over before the app opens, so that time limits can be run through
  // further down without waiting for them.
  await page.clock.install();
  await openAs('Living in', '/payments');
  await pay(page).waitFor();
  await lookElsewhere(page);
  await changeBooks(sandbox, pending('pending-1', '77.00'));
  const field = 'immediatePendingPayments';
  // The answer is held until `goOn` is called. Meanwhile the page still knows of nothing pending,
  // while the server already has the payment of 77.00.
  const goOn = await holdBack(page, field);
  await comeBack(page);
  await tapTwice(pay(page));
  await page.getByLabel('Loading...').filter({ visible: true }).waitFor();
  assert.equal(await pay(page).isDisabled(), true);
  goOn();
  // The waiting press goes on by itself with the new answer. Had it used the old one, it would
  // have opened the way to pay without a warning.
  await warning(page).getByText('$77.00').waitFor();
  await button(page, 'Cancel').click();
  assert.equal(await countOf(sandbox, 'Pending Payment Dialog Shown'), 1);

  // The page has read it on this visit.
  const asked = await sandbox.timesAsked(field);
  await pay(page).click();
  await button(page, 'Cancel').click();
  assert.equal(await sandbox.timesAsked(field), asked);

  // Without an answer what is known counts, unless the resident has left the page.
  await sandbox.answer({ field, delay: 60_000 });
  // The first round leaves the page while the press is waiting, so nothing may come up later. The
  // second stays, and the 77.00 read earlier is enough for the warning.
  for (const isLeft of [true, false]) {
    await lookElsewhere(page);
    await comeBack(page);
    await pay(page).click();
    if (isLeft) await lookElsewhere(page);
    // The server holds its answer for a minute of real time, while this moves only the page's
    // clock. So it is the app's own time limit that runs out, not the answer that arrives.
    await page.clock.runFor(31_000);
    if (isLeft) assert.equal(await warning(page).count(), 0);
    else await warning(page).getByText('$77.00').waitFor();
  }
});

journey('The page stays while it is read again', async ({ page, sandbox, openAs }) => {
  await sandbox.patchState('Living in', { features: { threatmetrix_android: true } });
  await openAs('Living in');
  const goOn = await holdBack(page, 'immediatePendingPayments');
  await page.getByRole('link', { name: 'Payments' }).click();
  // The first read has to show the sign. This also proves that the label is right, without which
  // the count of zero further down would mean nothing.
  await spinner(page).waitFor();
  goOn();
  await text(page, '$1,885.00').waitFor();

  let spinners = 0;
  await page.exposeFunction('countSpinner', () => (spinners += 1));
  // The observer looks after changes to the document, so a sign that comes and goes between two
  // steps of the test is counted too.
  await page.evaluate(() =>
    new MutationObserver(() => {
      const sign = document.querySelector('[aria-label="Page loading indicator"]');
      if (sign) (window as unknown as { countSpinner: () => void }).countSpinner();
    }).observe(document.body, { childList: true, subtree: true }),
  );
  const fields = ['features', 'paymentSettings', 'openChargeBalance', 'immediatePendingPayments'];
  for (const answer of [
    { none: 'before' },
    { problem: 'GenericProblem' },
    { error: 'OOPS' },
  ] as const) {
    // All four reads get the same kind of bad answer in a round, and the figures of the first good
    // read have to stay, without an error card.
    for (const field of fields) await sandbox.answer({ field, answer });
    await lookElsewhere(page);
    await comeBack(page);
    await settle(page, sandbox);
    await text(page, '$1,885.00').waitFor();
    assert.equal(await page.getByTestId('error-card').count(), 0);
  }
  assert.equal(spinners, 0);
  await pay(page).click();
  // The pending payment known from the first visit still counts after three rounds of failed
  // reads.
  await warning(page).waitFor();

  // The first visit and one return in each of the three rounds: 1 + 3 = 4.
  const visits = 4;
  assert.equal(await countOf(sandbox, 'Payments Home Page Shown'), visits);
  const profiles = (await events(sandbox)).flatMap(({ eventName, data }) =>
    eventName === 'threatmetrix_profiling_event' ? data.sessionId : [],
  );
  assert.equal(profiles.length, visits);
  // Each visit has a session id of its own; one used twice would make the set smaller than the
  // list.
  assert.equal(new Set(profiles).size, visits);
});

journey('A phone that lay there overnight shows what is owed by now', async (way) => {
  const { page, sandbox, openAs } = way;
  await page.clock.install();
  await openAs('Living in', '/payments');
  await text(page, '$1,885.00').waitFor();
  // The books change and eight hours pass while the app is hidden. Nobody leaves the page or
  // presses anything, so coming to the front has to be enough for a new read.
  await setAway(page, true);
  await changeBooks(sandbox, { charges: { parking: null } });
  await page.clock.fastForward('08:00:00');
  await setAway(page, false);
  // $1,885.00 less the $95.00 for parking.
  await text(page, '$1,790.00').waitFor();
});

journey('What couldn’t be loaded comes by itself', async ({ page, sandbox, openAs }) => {
  const lost = { answer: { status: 503 } } as const;
  await sandbox.answer({ field: 'paymentSettings', ...lost });
  await sandbox.answer({ field: 'features', ...lost });
  await openAs('Living in', '/payments');
  await page.getByText('Sorry! Something went wrong.').waitFor();
  await button(page, 'Go Back').click();
  await page.getByRole('link', { name: 'Payments' }).click();
  await page.getByText('Sorry! Something went wrong.').waitFor();
  // The server answers again from here on. Nothing is pressed, so the page has to ask once more by
  // itself.
  await sandbox.reset();
  await text(page, '$1,885.00').waitFor();

  // One part that fails leaves the others.
  await sandbox.answer({
    field: 'openChargeBalance',
    answer: { problem: 'GenericProblem', message: 'Closed.' },
  });
  await page.reload();
  await text(page, 'Closed.').waitFor();
  await pay(page).click();
  await warning(page).waitFor();
  assert.equal(await countOf(sandbox, 'Error Message Shown'), 1);

  // When the flags come late, what shows already stays.
  await sandbox.reset();
  await sandbox.answer({ field: 'features', ...lost });
  await page.reload();
  await button(page, 'List of charges').click();
  await sandbox.reset();
  await page.getByText('Make payments in installments').waitFor();
  // The list was opened before the flags arrived. If their arrival built the page anew, the dialog
  // would have closed.
  await page.getByRole('dialog', { name: 'Charge details' }).waitFor({ timeout: 1000 });
});

journey('A payment that couldn’t begin is spoken of once', async ({ page, openAs }) => {
  const failure = page.getByText('An error occurred getting your account information.');
  await openAs('Living in', '/payments?errorMessageCode=flowDataLoadingFailureError');
  await failure.waitFor();
  await lookElsewhere(page);
  await comeBack(page);
  // The amount shows that the page is back. Counting before that would find no message on a page
  // that isn't there yet.
  await text(page, '$1,885.00').waitFor();
  // The code came with the address of the first visit, and returning must not bring its message up
  // again.
  assert.equal(await failure.count(), 0);
});

journey('Charges and warnings close with their home', async ({ page, sandbox, openAs }) => {
  const [first, second] = ['residency-every-kind-current', 'residency-every-kind-next'];
  await sandbox.patchState('Every kind of home', {
    units: { 'unit-every-kind-next': { category: 'Hearthlane' } },
    books: {
      [first]: pending('pending-1', '120.00'),
      [second]: {
        paymentsEnabled: true,
        mustPayBalanceInFull: true,
        charges: { rent: { amount: '12.00', dueOn: '2099-05-01', description: 'Rent' } },
        credit: '0.00',
      },
    },
  });
  // The link names a home by the id of its unit, while the books above are kept by residency.
  const linkTo = (unit: string) => `hearthlane://payments?residencyId=unit-every-kind-${unit}`;
  const go = (unit: string) => happens(page, 'phone:link', linkTo(unit));
  await openAs('Every kind of home');
  await chooseHome(page, homes.current);
  await page.getByRole('link', { name: 'Payments' }).click();
  await text(page, '$1,840.00').waitFor();
  // The lender's page above has its own height.
  await page.getByTestId('skeleton').waitFor({ state: 'detached' });
  await button(page, 'List of charges').click();
  await page.getByRole('dialog', { name: 'Charge details' }).waitFor();
  await go('next');
  await text(page, '$12.00').waitFor();
  // Nobody closes the list: it shows the charges of the home that was left, so it has to go with
  // it.
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  assert.equal(await text(page, '$1,840.00').count(), 0);

  await go('current');
  await text(page, '$1,840.00').waitFor();
  await pay(page).click();
  // In one moment: the way to pay opens as soon as the warning has closed.
  await button(page, 'Continue').evaluate((element: HTMLElement, detail) => {
    element.click();
    dispatchEvent(new CustomEvent('phone:link', { detail }));
  }, linkTo('next'));
  await text(page, '$12.00').waitFor();
  // Time enough for the way to pay to open, if the press made in the first home were still to
  // count in the second.
  await page.waitForTimeout(700);
  assert.equal(await entry(page).count(), 0);
  await pay(page).click();
  await entry(page).waitFor();
  await button(page, 'Close').click();

  await sandbox.patchState('Every kind of home', { books: { [second]: { charges: null } } });
  await lookElsewhere(page);
  await comeBack(page);
  await button(page, 'Set up autopay').waitFor();
  await atHome(page, homes.next).waitFor({ state: 'detached' });
});
