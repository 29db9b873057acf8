/*
 * Walks through the wallet in a browser while a sandbox scripts the server's replies, and checks
 * that a card goes from the list only when the server has removed it. The first journey takes one
 * page through refused, delayed and lost removals, so each part starts from the cards the part
 * before has left. The second cuts a removal off with a reload, and the third opens the wallet
 * under different payment settings. The locators at the top take the page and are looked up afresh
 * at each use, so they stay valid across reloads and tab changes.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { countOf } from './business-events.ts';
import { button, holdBack, journey, settle } from './journey.ts';
import { isAt, tapTwice } from './phone.ts';

const wallet = (page: Page) => page.getByTestId('my-wallet');
const trash = (page: Page, digits: string) =>
  page.getByRole('button', { name: `Cancel payment method ending in ${digits}?` });
const sheet = (page: Page) => page.getByRole('dialog', { name: 'Remove payment method?' });
const failure = (page: Page) => sheet(page).getByText('There was an issue with your deletion.');
const notice = (page: Page) => page.getByText('Payment method removed');
/**
 * Shared by the scripted answers and the held request, so that both act on the same operation.
 */
const field = 'updatePaymentMethod';

journey('Only what the server has removed leaves the wallet', async (way) => {
  const { page, sandbox, openAs } = way;
  await openAs('Living in', '/payments');
  await page.getByRole('link', { name: 'Wallet' }).click();
  await wallet(page).getByText('Saved from Application').waitFor();
  // Two buttons for the two cards that can be removed, 4242 and 1234. The phone's own method has
  // no button, so it isn't in this count.
  assert.equal(await wallet(page).getByRole('button').count(), 2);

  const noYes = [{ error: 'OOPS' }, { status: 503 }, { problem: 'GenericProblem' }] as const;
  // Looks only for the `problem` key: { status: 503 } gives 2, { problem: 'GenericProblem' } gives
  // 1. That is how often the sandbox gives the answer for one press of "Remove".
  const tries = (answer: object) => ('problem' in answer ? 1 : 2);
  await trash(page, '4242').click();
  await sheet(page).getByText('will continue to operate as normal').waitFor();
  // The sheet is opened once before the rounds and closed after them: a failure must leave it open
  // with "Remove" ready for another press.
  for (const answer of noYes) {
    await sandbox.answer({ field, answer, times: tries(answer) });
    await button(page, 'Remove').click();
    await failure(page).waitFor();
    // count() reads the page at once and doesn't wait, so it has to come after the failure is on
    // the screen.
    assert.equal(await notice(page).count(), 0);
  }
  await button(page, 'Close').click();
  await sheet(page).waitFor({ state: 'detached' });
  await trash(page, '4242').waitFor();

  // When the sheet is closed too early, the card is removed all the same, once.
  const remove = await holdBack(page, field);
  await sandbox.answer({ field: 'paymentMethods', answer: { status: 503 }, times: 1 });
  await trash(page, '4242').click();
  // The failures of the earlier rounds must not show when the sheet is opened anew.
  assert.equal(await failure(page).count(), 0);
  // Two quick taps must still make one removal; the event count of 1 below checks it.
  await tapTwice(button(page, 'Remove'));
  await button(page, 'Close').click();
  await sheet(page).waitFor({ state: 'detached' });
  await trash(page, '4242').click();
  // The request is still held back, so the reopened sheet must know that this card is on its way
  // out and refuse a second press.
  assert.equal(await button(page, 'Remove').isDisabled(), true);
  // Lets the held request go. The notice can't be awaited before this, because the server has not
  // yet answered.
  remove();
  await notice(page).waitFor();
  await sheet(page).waitFor({ state: 'detached' });
  // The message ends with the next question: after "Close", it would pass for the answer.
  await trash(page, '1234').click();
  await notice(page).waitFor({ state: 'detached', timeout: 2000 });
  await button(page, 'Close').click();
  await sheet(page).waitFor({ state: 'detached' });
  assert.equal(await notice(page).count(), 0);
  assert.equal(await trash(page, '4242').count(), 0);
  assert.equal(await countOf(sandbox, 'Payment Method Removed'), 1);

  // The server has it, although its answer is lost.
  await sandbox.answer({ field, answer: { none: 'after' }, times: 1 });
  await trash(page, '1234').click();
  // Held before "Remove" is pressed, so that the list asked for after the removal can't arrive
  // before the tab has changed.
  const bringList = await holdBack(page, 'query paymentMethods');
  await button(page, 'Remove').click();
  await sheet(page).waitFor({ state: 'detached' });
  // The message is for this page alone, and leaves the tabs free.
  await page.getByRole('tab', { name: 'Contact' }).click();
  bringList();
  await settle(page, sandbox);
  // The list has arrived by now, but the page shown is Contact, so the message must wait for Home.
  assert.equal(await notice(page).count(), 0);
  await page.getByRole('tab', { name: 'Home' }).click();
  await notice(page).waitFor();
  await trash(page, '1234').waitFor({ state: 'detached' });
  // A click waits until nothing covers its target, so the short limit fails the journey if the
  // message lies over the tabs.
  await page.getByRole('tab', { name: 'Contact' }).click({ timeout: 2000 });
  await notice(page).waitFor({ state: 'detached', timeout: 2000 });
  await page.getByRole('tab', { name: 'Home' }).click();
  // The phone's own way to pay is still there, though it can't be removed here.
  const isEmpty = wallet(page).getByText('Your wallet is empty.');
  assert.equal(await isEmpty.count(), 0);
  assert.equal(await wallet(page).getByRole('button').count(), 0);
  await settle(page, sandbox);
  // One more than before: the second removal counts although its answer never came.
  assert.equal(await countOf(sandbox, 'Payment Method Removed'), 2);
  // Null takes the last method out of the sandbox's state; after the reload the wallet has to say
  // that it is empty.
  await sandbox.patchState('Living in', { paymentMethods: { 'method-phone': null } });
  await page.reload();
  await isEmpty.waitFor();

  // Autopays go on with it.
  await page.goBack();
  const autopay = page.getByRole('button', { name: 'Cancel payment of $1,029.50 on' });
  await autopay.click();
  await page.getByText('Visa Credit •4242').waitFor();
});

journey('What the app’s end has cut off leaves the wallet by itself', async (way) => {
  const { page, sandbox, openAs } = way;
  await openAs('Living in', '/payments/wallet');
  // Set without `times`, unlike the answers above, so it still holds after the reload, until the
  // call below replaces it.
  await sandbox.answer({ field, answer: { none: 'before' } });
  await trash(page, '4242').click();
  await button(page, 'Remove').click();
  await page.getByText("We're still checking").waitFor();
  await page.reload();
  await trash(page, '4242').waitFor();
  // Without an `answer` the removal can go through. Nothing is pressed after the reload, so the
  // page has to finish the removal by itself.
  await sandbox.answer({ field });
  await trash(page, '4242').waitFor({ state: 'detached' });
});

journey('The wallet opens only where there is one', async ({ page, sandbox, openAs }) => {
  await sandbox.answer({ field: 'paymentSettings', answer: { error: 'OOPS' } });
  await openAs('Living in', '/account/wallet');
  await page.getByText('There was an error fetching your payment settings').waitFor();
  // Only a "no" closes it.
  const answer = { data: { paymentsEnabled: null, mustPayBalanceInFull: false } };
  // No reload and no press follows: the page has to ask again by itself and open the wallet on a
  // null.
  await sandbox.answer({ field: 'paymentSettings', answer });
  await wallet(page).waitFor();

  // The reset goes before the patch, so that the feature flag alone closes the wallet from here
  // on.
  await sandbox.reset();
  await sandbox.patchState('Living in', { features: { wallet: false } });
  await page.reload();
  await page.getByTestId('payments-home-screen').waitFor();
  await isAt(page, '/payments');
  await page.getByRole('tab', { name: 'Me', exact: true }).click();
  // Waits for something on the Me tab first; otherwise the count of 0 could come from a page that
  // isn't drawn yet.
  await button(page, 'Log out').waitFor();
  assert.equal(await page.getByRole('link', { name: 'Wallet' }).count(), 0);
});
