/*
 * Walks a resident's move-out request through the browser and checks both what the screen shows
 * and what the sandbox has stored afterwards. The request runs from date and reason to forwarding
 * address, then to the way the deposit comes back, then to review and submission; journeys that
 * start at bank-info join it at the address. Helpers fill one step each, and the journeys join
 * them with links, back presses and lost connections. Replies are shaped or held back before the
 * step that asks for them, so that setup has to come first. At the end noticeOf reads the stored
 * notice, which shows what really arrived.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import { reportsOf } from './business-events.ts';
import { atHome, chooseHome, homes } from './homes.ts';
import { asks, button, field, holdBack, journey, settle, until } from './journey.ts';
import { happens, isAt, tapTwice } from './phone.ts';

const accountNumber = (page: Page) => field(page, /^Account Number/);
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
/**
 * Continue is pressed twice at every step, so a form that took both presses would run past a
 * screen, and the wait for the next heading would fail.
 */
const goOn = (page: Page) => tapTwice(button(page, 'Continue'));
/**
 * Searches start from this element so that the same words on a screen underneath can't match.
 * Waiting for it to be detached is how the journeys tell that the request has ended.
 */
const request = (page: Page) => page.getByTestId('move-out-new-request');
/**
 * Despite the name this is a locator, not a yes or no: callers have to wait for it or count it.
 * Used alone as a condition it would always be truthy.
 */
const isConfirmed = (page: Page) => page.getByText('A move-out Request has been submitted.');

/**
 * The whole storage becomes one string, so a single pattern can show that an answer was left under
 * no key at all.
 */
const remembered = (page: Page) => page.evaluate(() => JSON.stringify(localStorage));

/**
 * An empty patch changes nothing and gives back the state, so this is a read. The home picks both
 * the resident and the key: 'every-kind-current' reads 'Every kind of home' and then
 * 'residency-every-kind-current'. A home without a notice gives undefined, which differs from the
 * empty notice {}.
 */
const noticeOf = async (sandbox: TestSandbox, home = 'living-in') => {
  const resident = home === 'living-in' ? 'Living in' : 'Every kind of home';
  return (await sandbox.patchState(resident, {})).moveOutNotices[`residency-${home}`];
};

/** What the review says, row by row. */
const reviewed = (page: Page, ...rows: string[]) =>
  Promise.all(rows.map((row) => request(page).getByText(row, { exact: true }).waitFor()));

/**
 * Fill replaces what is in a field, so this also works on a form that is already partly filled.
 * The date typed as 03/01/2031 is expected as 'March 1, 2031' in the review and as
 * 2031-03-01T12:00:00.000Z in the notice.
 */
async function fillDetails(page: Page) {
  await heading(page, 'Move Out Date').waitFor();
  await field(page, 'Request Move-Out Date').fill('03/01/2031');
  await field(page, 'Reason for Moving Out').fill('A new job');
  await goOn(page);
}

async function skipAddress(page: Page) {
  await heading(page, 'Forwarding Address').waitFor();
  // A name given as a string matches any part of a label, whatever its case. A second radio with
  // "no" in its label would make this click fail for being ambiguous.
  await page.getByRole('radio', { name: 'No' }).click();
  await goOn(page);
}

/**
 * Leaves Continue to the caller, so a journey can set up replies first. The values are untidy on
 * purpose: ' 1234-5678-0 ' has to be stored as 123456780 and ' Reyes ' as Reyes. The confirmation
 * has no spaces, so the two account numbers must be compared without them, and the leading zeros
 * must survive.
 */
async function fillAccount(page: Page) {
  await page.getByRole('radio', { name: 'Enter a new bank account' }).click();
  // As banks print them.
  await field(page, 'Routing Number').fill(' 1234-5678-0 ');
  await accountNumber(page).fill('0009 8765 4321');
  await field(page, 'Confirm Account Number').fill('000987654321');
  await field(page, 'First name').fill('Daniel');
  await field(page, 'Last name').fill(' Reyes ');
  await page.getByRole('radio', { name: 'Savings' }).click();
}

journey('The notice says what the review showed', async ({ page, sandbox, openAs }) => {
  await openAs('Living in', '/contact');
  await page.getByText('Request Move-Out').click();

  // An incomplete date keeps the form from going on.
  await heading(page, 'Move Out Date').waitFor();
  await field(page, 'Request Move-Out Date').fill('03/01');
  await field(page, 'Reason for Moving Out').fill('A new job');
  await goOn(page);
  // Staying put gives no event to wait for, so this leaves time for a wrong step forward.
  // fillDetails then needs the Move Out Date heading to be there still.
  await page.waitForTimeout(500);
  await fillDetails(page);

  await field(page, 'Address 1').fill('12 Rue Cler');
  await field(page, 'City').fill('Paris');
  await field(page, 'Zip Code').fill('75001');
  // A state is chosen before the country changes to France. The review then reads 'Paris, 75001',
  // and the strict comparison of the notice fails if a state is still in the address.
  await button(page, /^State/).click();
  await page.getByText('Oregon', { exact: true }).click();
  await page.getByRole('button', { name: /^Country/ }).click();
  await page.getByText('France', { exact: true }).click();
  // The choice has to show on the button itself before going on; otherwise Continue could be
  // pressed with the old country.
  await button(page, /^Country/)
    .getByText('France')
    .waitFor();
  await goOn(page);

  // The saved account must already be selected, so that its late arrival can't undo the choice
  // that fillAccount makes.
  await page.getByRole('radio', { name: 'saved bank account', checked: true }).waitFor();
  await fillAccount(page);
  await goOn(page);
  await heading(page, 'Review').waitFor();
  await reviewed(page, 'March 1, 2031', 'A new job', '12 Rue Cler\nParis, 75001');
  await reviewed(page, 'Direct Deposit account ending in •4321');
  await page.getByText('I authorize my property company to deposit any funds').waitFor();

  // When the resident chooses another account, the typed one isn't sent.
  await button(page, 'Back').click();
  await page.getByRole('radio', { name: 'saved bank account', checked: true }).waitFor();
  await goOn(page);
  await reviewed(page, 'Direct Deposit account ending in •1234');
  // Two presses must send one notice; the count of submitMoveOutNotice below proves it.
  await tapTwice(button(page, 'Submit'));
  await isConfirmed(page).waitFor();
  const notice = {
    desiredMoveOutDate: '2031-03-01T12:00:00.000Z',
    moveOutReason: 'A new job',
    forwardingAddress: {
      address1: '12 Rue Cler',
      city: 'Paris',
      postalCode: '75001',
      country: 'FR',
    },
  };
  // Noon UTC is still March 1 everywhere from UTC-12 to UTC+11.
  assert.deepEqual(await noticeOf(sandbox), {
    ...notice,
    sdrBankAccountId: 'method-checking',
    existingAccount: false,
  });
  assert.equal(await sandbox.timesAsked('submitMoveOutNotice'), 1);

  // The confirmation shows only once.
  await page.getByRole('tab', { name: 'Home' }).click();
  await isConfirmed(page).waitFor({ state: 'hidden' });
  await page.getByRole('tab', { name: 'Contact' }).click();
  await page.getByTestId('contact-screen').waitFor();
  // A count doesn't wait, so a confirmation that comes back late gets 300 ms to appear first.
  // Hidden copies are left out because a tab's screen can stay in the page while another one is
  // shown.
  await page.waitForTimeout(300);
  assert.equal(await isConfirmed(page).filter({ visible: true }).count(), 0);
});

journey('A deposit goes to the account that was entered', async ({ page, sandbox, openAs }) => {
  const creation = 'createBankAccountPaymentMethod';
  await sandbox.answer({
    field: 'sdrEligiblePaymentMethod',
    answer: { problem: 'GenericProblem' },
  });
  await openAs('Living in', '/contact/move-out');
  await fillDetails(page);
  await skipAddress(page);

  // The saved account can't be told: the resident chooses another way.
  await page.getByRole('radio', { name: 'Paper check' }).waitFor();
  // Going on without a choice must neither leave this step nor pick something for the resident.
  // fillAccount needs the same screen right after.
  await goOn(page);
  assert.equal(await page.getByRole('radio', { checked: true }).count(), 0);
  await fillAccount(page);
  // The account number is put into the server's message on purpose. The last lines of this journey
  // look for the message in the reports with the number cut out.
  const message = 'No account 000987654321 there: accountNumber=000987654321';
  // The same failure in three forms: a problem inside the answer, an error, and a bare HTTP
  // status. Each serves one try, and all must lead to the same words on screen.
  for (const answer of [
    { problem: 'UnableToUseBankAccountProblem', message },
    { error: 'BAD_USER_INPUT', message },
    { status: 503 },
  ]) {
    await sandbox.answer({ field: creation, answer, delay: 500, times: 1 });
    await goOn(page);
    await page.getByText('There was an unexpected problem.').waitFor();
  }
  // The number stays as it was typed, spaces included, so the resident can try again without
  // retyping. The pattern 8765 finds it in storage with or without the spaces.
  assert.equal(await accountNumber(page).inputValue(), '0009 8765 4321');
  assert.doesNotMatch(await remembered(page), /A new job|8765/);
  // While the account is saved, nothing else can be chosen.
  const save = await holdBack(page, creation);
  await goOn(page);
  const paperCheck = page.getByRole('radio', { name: 'Paper check' });
  // Force skips the check that the radio is enabled; a plain click would wait for that until it
  // timed out.
  await paperCheck.click({ force: true });
  assert.equal(await paperCheck.isChecked(), false);
  save();
  await reviewed(page, 'Direct Deposit account ending in •4321');

  // The first try is refused, the second arrives without an answer: the home still has one notice.
  const submission = 'submitMoveOutNotice';
  await sandbox.answer({ field: submission, answer: { data: { success: false } }, times: 1 });
  await sandbox.answer({ field: submission, answer: { none: 'after' }, times: 1 });
  const failure = page.getByText('There was an error submitting your request.');
  await button(page, 'Submit').click();
  await failure.waitFor();
  // The clock is replaced before the second try so that its timers can be moved on by hand.
  // Fifteen seconds then pass at once, and the wait ends in the message that the request may have
  // arrived.
  await page.clock.install();
  await button(page, 'Submit').click();
  await page.getByText("We're still checking whether this went through").waitFor();
  assert(await button(page, 'Submit').isDisabled());
  await page.clock.fastForward(15_000);
  const mayHaveArrived = page.getByText('Your request may have reached your property manager.');
  await mayHaveArrived.waitFor();
  // A press that doesn't get out changes nothing about that.
  await page.context().setOffline(true);
  await button(page, 'Submit').click();
  await page.waitForTimeout(1_000);
  await mayHaveArrived.waitFor();
  await page.context().setOffline(false);
  await button(page, 'Submit').click();
  await isConfirmed(page).waitFor();

  // The id is taken out because it is the key to both records below. The fallback lets a missing
  // notice fail in the comparison, with a readable difference, instead of while unpacking.
  const { sdrBankAccountId = '', ...notice } = (await noticeOf(sandbox)) ?? {};
  assert.deepEqual(notice, {
    desiredMoveOutDate: '2031-03-01T12:00:00.000Z',
    moveOutReason: 'A new job',
    existingAccount: true,
  });
  const { bankAccounts, paymentMethods } = await sandbox.patchState('Living in', {});
  assert.partialDeepStrictEqual(paymentMethods[sdrBankAccountId], { accountType: 'Savings' });
  assert.deepEqual(bankAccounts[sdrBankAccountId], {
    accountNumber: '000987654321',
    routingNumber: '123456780',
    firstName: 'Daniel',
    lastName: 'Reyes',
  });
  // Nothing on the phone remembers it.
  assert.doesNotMatch(await remembered(page), /A new job|8765/);
  const reports = JSON.stringify(await reportsOf(sandbox));
  assert.ok(reports.includes('No account …'));
  assert.ok(!reports.includes('987654321'));
});

journey('Notice can be given where nobody knows how the deposit comes back', async (walk) => {
  const { page, sandbox, open, openAs } = walk;
  const eligibility = 'moveOutEligibilitySettings';
  // Stops right after the address, since what follows depends on the reply about eligibility: the
  // review if it can't be had, the choice of payment if it can.
  const reach = async () => {
    await open('/contact/bank-info');
    await skipAddress(page);
  };
  await openAs('Living in');
  for (const answer of [{ problem: 'GenericProblem' }, { status: 503 }]) {
    await sandbox.answer({ field: eligibility, answer });
    await reach();
    await heading(page, 'Review').waitFor();
  }
  await sandbox.answer({ field: eligibility });
  // The reply is kept back until bring() is called, so this first pass reaches the review with the
  // question still open.
  const bring = await holdBack(page, eligibility);
  await reach();
  await heading(page, 'Review').waitFor();

  // Without a network there is no hurry.
  await reach();
  await page.context().setOffline(true);
  await page.getByText("We can't connect.").waitFor();
  await page.waitForTimeout(6_000);
  assert(await heading(page, 'Forwarding Address').isVisible());
  await page.context().setOffline(false);
  // Without the saved account, there are other ways.
  await holdBack(page, 'sdrEligiblePaymentMethod');
  bring();
  await page.getByRole('radio', { name: 'Paper check' }).click();
  await goOn(page);
  await heading(page, 'Review').waitFor();
});

journey('Back ends the request with its answers', async ({ page, openAs }) => {
  await openAs('Living in', '/contact');
  await page.getByText('Request Move-Out').click();
  await fillDetails(page);
  await heading(page, 'Forwarding Address').waitFor();
  // Two presses must go back one step, not out of the request, and the reason must still be filled
  // in.
  await tapTwice(button(page, 'Back'));
  await heading(page, 'Move Out Date').waitFor();
  assert.equal(await field(page, /^Reason/).inputValue(), 'A new job');
  await goOn(page);
  await heading(page, 'Forwarding Address').waitFor();
  // The browser's own back leaves the whole request even from the second step, and its answers go
  // with it: opened again, the reason is empty.
  await page.goBack();
  await request(page).waitFor({ state: 'detached' });
  await page.getByText('Request Move-Out').click();
  await heading(page, 'Move Out Date').waitFor();
  assert.equal(await field(page, /^Reason/).inputValue(), '');
});

journey('Nothing that happens half-way costs an answer', async ({ page, sandbox, openAs }) => {
  await openAs('Living in', '/contact');
  await page.getByText('Request Move-Out').click();
  await fillDetails(page);
  await skipAddress(page);

  // With the paper check, the account that was chosen before is given up.
  await page.getByRole('radio', { name: 'saved bank account', checked: true }).waitFor();
  await goOn(page);
  await reviewed(page, 'Direct Deposit account ending in •1234');
  await button(page, 'Back').click();
  await page.getByRole('radio', { name: 'Paper check' }).click();
  await goOn(page);
  await heading(page, 'Review').waitFor();

  const openConversation = async () => {
    await happens(page, 'phone:link', 'hearthlane://contact/messages/new?title=Hello');
    await page.waitForURL('**/contact/messages/new*');
  };
  // The question about features is set to fail twice just before something opens above the
  // request. Coming back must still show the answers given so far.
  await sandbox.answer({ field: 'features', answer: { status: 503 }, times: 2 });
  await openConversation();
  await page.goBack();
  await reviewed(page, 'March 1, 2031', 'A new job');

  // While it is on its way the request stays; what opens above it is left in peace.
  const arrive = await holdBack(page, 'submitMoveOutNotice');
  await button(page, 'Submit').click();
  // Close disappears once the notice is on its way. Without this wait the back presses below could
  // come too early and end the request.
  await button(page, 'Close').waitFor({ state: 'detached' });
  await happens(page, 'phone:back', null);
  // This back is expected to lead nowhere, so it may time out, and that is ignored. What counts is
  // that the review is still there.
  await page.goBack({ timeout: 500 }).catch(() => {});
  await reviewed(page, 'A new job');
  await openConversation();
  // The wait is set up before the answer is let go, or a quick answer could be missed.
  const answer = page.waitForResponse((got) => asks(got.request(), 'submitMoveOutNotice'));
  arrive();
  await answer;
  await page.waitForTimeout(500);
  assert.match(page.url(), /messages\/new/);
  await page.goBack();
  await isConfirmed(page).waitFor();
  // The strict comparison also shows that no account id was sent, although the saved account had
  // been chosen first.
  assert.deepEqual(await noticeOf(sandbox), {
    desiredMoveOutDate: '2031-03-01T12:00:00.000Z',
    moveOutReason: 'A new job',
  });
});

journey('A notice is for the home that it was written for', async ({ page, sandbox, openAs }) => {
  await sandbox.patchState('Every kind of home', {
    units: { 'unit-every-kind-next': { category: 'Hearthlane' } },
  });
  await openAs('Every kind of home', '/contact');
  await chooseHome(page, homes.current);
  await page.getByRole('tab', { name: 'Contact' }).click();
  await page.getByText('Request Move-Out').click();
  await fillDetails(page);
  // The link names the unit while notices are kept by residency: 'next' gives
  // residencyId=unit-every-kind-next here and residency-every-kind-next in noticeOf.
  const follow = (path: string, home: string) =>
    happens(page, 'phone:link', `hearthlane://${path}?residencyId=unit-every-kind-${home}`);
  await follow('contact', 'next');
  await atHome(page, homes.next).filter({ visible: true }).waitFor();
  await request(page).waitFor({ state: 'detached' });

  // The manager has begun this one: date and reason are known, and the deposit comes by check.
  await follow('contact/bank-info', 'current');
  await request(page).getByText(homes.current).waitFor();
  await skipAddress(page);
  await heading(page, 'Review').waitFor();
  await button(page, 'Submit').click();
  await isConfirmed(page).waitFor();
  // The empty notice exists but carries no date, reason or account. The other home must have none
  // at all, which is undefined.
  assert.deepEqual(await noticeOf(sandbox, 'every-kind-current'), {});
  assert.equal(await noticeOf(sandbox, 'every-kind-next'), undefined);
});

journey('Who finds the request open again reads what became of theirs', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await openAs('Living in', '/contact/bank-info');
  await skipAddress(page);
  await page.getByRole('radio', { name: 'Paper check' }).click();
  await goOn(page);
  await heading(page, 'Review').waitFor();
  await page.clock.install();
  await sandbox.answer({ field: 'submitMoveOutNotice', delay: 10_000, times: 1 });
  // The wait for the request begins before the click, so it can't be missed. The reload then comes
  // when the notice has gone out but its delayed answer hasn't arrived.
  await Promise.all([
    page.waitForRequest((sent) => asks(sent, 'submitMoveOutNotice')),
    button(page, 'Submit').click(),
  ]);
  // The phone ends the app before it has the answer.
  await page.reload();
  await heading(page, 'Forwarding Address').waitFor();
  await page.getByText("We're still checking whether this went through").waitFor();
  // runFor fires every timer due in those thirty seconds, repeated ones too, so checks made at
  // intervals all take their turn.
  await page.clock.runFor(30_000);
  await page.getByText('Your request may have reached your property manager.').waitFor();
});

journey('Who was led away from a notice on its way hears what became of it', async (walk) => {
  const { page, sandbox, openAs } = walk;
  const openRequest = () => happens(page, 'phone:link', 'hearthlane://contact/move-out');
  const beginsAnew = async () => {
    await heading(page, 'Move Out Date').waitFor();
    assert.equal(await field(page, 'Reason for Moving Out').inputValue(), '');
  };
  // The answer is released when the request has left the page, so it arrives with no form to show
  // it. Released any earlier, it could be shown in the request itself.
  const submitAndLeave = async () => {
    await fillDetails(page);
    await skipAddress(page);
    await page.getByRole('radio', { name: 'Paper check' }).click();
    await goOn(page);
    await heading(page, 'Review').waitFor();
    const goOnWithIt = await holdBack(page, 'submitMoveOutNotice');
    await button(page, 'Submit').click();
    await button(page, 'Close').waitFor({ state: 'detached' });
    await happens(page, 'phone:link', 'hearthlane://account');
    await request(page).waitFor({ state: 'detached' });
    goOnWithIt();
  };
  // This refusal serves once: the first round fails, and the second goes through.
  const answer = { data: { success: false } };
  await sandbox.answer({ field: 'submitMoveOutNotice', answer, times: 1 });
  await openAs('Living in', '/contact/move-out');
  await submitAndLeave();
  await page.getByText("We couldn't send your move-out request.").waitFor();
  await button(page, 'Open').click();
  await beginsAnew();

  await submitAndLeave();
  // The notice has to be stored before the request is opened again. That opening shows the
  // confirmation and closes; the next one starts with an empty form.
  await until(page, async () => (await noticeOf(sandbox)) !== undefined);
  await settle(page, sandbox);
  await openRequest();
  await isConfirmed(page).waitFor();
  await request(page).waitFor({ state: 'detached' });
  await openRequest();
  await beginsAnew();
});

journey('Where no notice is taken, the request leads back', async ({ page, sandbox, openAs }) => {
  const features = { move_out_notice: false, resident_messages: false };
  await sandbox.patchState('Living in', { features });
  await openAs('Living in', '/contact/move-out');
  // The home's name shows that the contact screen has loaded. Counting earlier could find nothing
  // simply because nothing was drawn yet.
  await page.getByTestId('contact-screen').getByText('Alder Court').waitFor();
  await isAt(page, '/contact');
  assert.equal(await page.getByText(/Request Move-Out|Messages/).count(), 0);
});
