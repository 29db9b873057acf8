import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import { journey } from './journey.ts';
import { happens } from './phone.ts';

const home = 'residency-moving-in';
const purchase = '/renters-insurance/buy/standard';
const check = 'rentersInsuranceScrubAddress';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name });
const card = (page: Page, text: string) => page.getByRole('button', { name: text });
const notConfirmed = (page: Page) => page.getByText('We could not confirm your address');

/** Opens a step of a purchase, past the words with which it greets. */
async function openStep(
  { page, openAs }: Parameters<Parameters<typeof journey>[1]>[0],
  step: string,
) {
  await page.clock.install();
  await openAs('Moving in', `${purchase}/${step}`);
  const greeting = page.getByText("You're on the way to browse plans");
  await greeting.waitFor();
  await page.clock.fastForward(3_000);
  await greeting.waitFor({ state: 'hidden' });
}

/** Two presses of a finger on one place, whatever lies there by the second. */
async function pressTwice(page: Page, name: string) {
  const { x, y, width, height } = (await button(page, name).boundingBox())!;
  await button(page, name).click();
  await page.waitForTimeout(120);
  await page.mouse.click(x + width / 2, y + height / 2);
}

/** Answers the open dialog. */
async function answer(page: Page, title: string, choice: string) {
  const dialog = page.getByRole('dialog', { name: title });
  await dialog.getByRole('button', { name: choice }).click();
  await page.getByRole('dialog').waitFor({ state: 'hidden' });
}

const checkedStreets = async (sandbox: TestSandbox) =>
  (await sandbox.requests()).flatMap((request) => {
    if (!('rootFields' in request) || !request.rootFields?.includes(check)) return [];
    return (request.variables as { input: { address: { address1: string } } }).input.address
      .address1;
  });

const saved = async (sandbox: TestSandbox) =>
  (await sandbox.patchState('Moving in', {})).buyFlows[home];

/** What the lease says of the home. */
const livesAt = (sandbox: TestSandbox, address1: string) =>
  sandbox.patchState('Moving in', { residencies: { [home]: { unitAddress: { address1 } } } });

journey('An address that is confirmed is checked once and stays as it is written', async (way) => {
  const { page, sandbox } = way;
  await openStep(way, 'property-information');
  await pressTwice(page, 'Continue');
  await heading(page, 'is your contact info up to date').waitFor();
  assert.deepEqual(await checkedStreets(sandbox), ['2418 NE Alder Street']);
  assert.deepEqual((await saved(sandbox))?.property.address, {
    address1: '2418 NE Alder Street',
    address2: 'Apt 3B',
    city: 'Portland',
    state: 'OR',
    postalCode: '97212',
    verified: true,
  });
  await page.getByRole('link', { name: 'Back' }).click();
  await page.getByText('Verified').waitFor();
  await button(page, 'Continue').click();
  await heading(page, 'is your contact info up to date').waitFor();
  assert.equal((await checkedStreets(sandbox)).length, 1);
});

journey('Another address is only suggested: the resident chooses', async (way) => {
  const { page, sandbox } = way;
  await livesAt(sandbox, '611 SW Salmon Street');
  await openStep(way, 'property-information');
  await button(page, 'Continue').click();
  await answer(page, 'Confirm your address', 'Back');
  assert.equal(await notConfirmed(page).count(), 0);

  await button(page, 'Continue').click();
  await page.getByRole('radio', { name: 'Original address' }).click();
  await answer(page, 'Confirm your address', 'Use this address');
  await page.getByText('Verified').waitFor();
  await card(page, '611 SW Salmon Street Apt 3B Portland, OR 97212').click();

  // The same again from the modal, and now the server's own.
  await field(page, 'Apt, Suite, etc.').fill(' Apt  4 ');
  await button(page, 'Save').click();
  await answer(page, 'Confirm your address', 'Use this address');
  await card(page, '611 SW Salmon St Apt 4 Portland, OR 97205').waitFor();
  await button(page, 'Continue').click();
  await heading(page, 'is your contact info up to date').waitFor();
  assert.equal((await saved(sandbox))?.property.address?.postalCode, '97205');
});

journey(
  'A refused address is corrected by its resident, and is right from then on',
  async (way) => {
    const { page, sandbox } = way;
    await livesAt(sandbox, '2418 Alder');
    await openStep(way, 'property-information');
    await button(page, 'Continue').click();
    assert.ok(await page.getByRole('radio', { name: 'Original address' }).isDisabled());
    await answer(page, 'Confirm your address', 'Edit');
    await notConfirmed(page).waitFor();
    assert.ok(await button(page, 'Continue').isDisabled());

    // The way to the edit screen opens by itself.
    await page.getByText('Sorry, your address is invalid').waitFor();
    assert.ok(await button(page, 'Save').isDisabled());
    await field(page, 'Street address').fill('9999 NE Alder Street');
    await button(page, 'Save').click();
    await answer(page, 'Address Error', 'Update address');
    await page.getByText('The house number is not on this street').waitFor();
    await field(page, 'Street address').fill('2418 Alder');
    await field(page, 'Apt, Suite, etc.').fill('Apt 4');
    await button(page, 'Save').click();
    await answer(page, 'Confirm your address', 'Use this address');

    await page.getByText('Verified').waitFor();
    assert.equal(await notConfirmed(page).count(), 0);
    const checks = (await checkedStreets(sandbox)).length;
    await card(page, '2418 NE Alder St Apt 4').click();
    await field(page, 'Street address').waitFor();
    assert.equal(await page.getByText('your address is invalid').count(), 0);
    await pressTwice(page, 'Save');
    await heading(page, 'Is this the address').waitFor();
    await page.waitForTimeout(300);
    assert.equal(await page.getByRole('dialog').count(), 0);
    assert.equal((await checkedStreets(sandbox)).length, checks);
  },
);

journey('A bad connection says nothing about an address', async (way) => {
  const { page, sandbox } = way;
  await openStep(way, 'property-information');
  await page.context().setOffline(true);
  await button(page, 'Continue').click();
  await answer(page, 'Address Error', 'Update address');
  await page.context().setOffline(false);
  assert.equal(await notConfirmed(page).count(), 0);

  await field(page, 'Apt, Suite, etc.').fill('Apt 4');
  await sandbox.answer({ field: check, answer: { status: 503 }, times: 1 });
  await button(page, 'Save').click();
  await answer(page, 'Address Error', 'Update address');
  assert.equal(await field(page, 'Apt, Suite, etc.').inputValue(), 'Apt 4');
  await button(page, 'Save').click();
  await card(page, '2418 NE Alder Street Apt 4').waitFor();
  await page.getByText('Verified').waitFor();
});

journey('An answer that comes after the resident has gone changes nothing', async (way) => {
  const { page, sandbox } = way;
  await livesAt(sandbox, '611 SW Salmon Street');
  await openStep(way, 'property-information');
  await sandbox.answer({ field: check, delay: 1_500, times: 1 });
  await button(page, 'Continue').click();
  await happens(page, 'phone:link', 'hearthlane://onboarding/messages');
  await heading(page, 'Messages').waitFor();
  await page.waitForTimeout(1_700);
  assert.equal(await page.getByRole('dialog', { name: 'Confirm your address' }).count(), 0);
  await page.getByRole('button', { name: 'Cancel' }).click();
  await heading(page, 'Is this the address').waitFor();
  assert.equal(await page.getByRole('dialog').count(), 0);
  await button(page, 'Continue').click();
  await answer(page, 'Confirm your address', 'Use this address');
  await card(page, '611 SW Salmon St Apt 3B Portland, OR 97205').waitFor();
});
