import assert from 'node:assert/strict';
import { test } from 'node:test';
import { galleryUrl, openGalleryPage } from '../e2e/app.ts';
import { until } from '../e2e/journey.ts';
import { tapTwice } from '../e2e/phone.ts';

test('A dialog keeps the keyboard inside and gives it back when it closes', async () => {
  const page = await openGalleryPage();
  await page.goto(`${galleryUrl}/dialogs`);
  const opener = page.getByRole('button', { name: 'Information' });
  const dialog = page.getByRole('dialog', { name: 'Charge details' });
  const hasFocus = (name: string) =>
    until(page, () =>
      page.getByRole('button', { name }).evaluate((button) => button === document.activeElement),
    );

  await opener.focus();
  await page.keyboard.press('Enter');
  await dialog.waitFor();
  await hasFocus('Done');
  for (let presses = 0; presses < 4; presses++) {
    await page.keyboard.press('Tab');
    const isBehind = await page.evaluate(
      () => !document.activeElement?.closest('dialog') && document.activeElement !== document.body,
    );
    assert(!isBehind, 'No key reaches what lies behind the dialog');
  }
  await page.keyboard.press('Escape');
  await dialog.waitFor({ state: 'detached' });
  // It is back where it was.
  await hasFocus('Information');

  await tapTwice(opener);
  assert(await dialog.isVisible(), 'The second press closes nothing');
  await page.getByTestId('dialog-backdrop').tap({ position: { x: 200, y: 880 } });
  await dialog.waitFor({ state: 'detached' });
  await page.close();
});

test('The second of two quick taps reaches nothing behind what the first has closed', async () => {
  const page = await openGalleryPage();
  const press = (name: string) => page.getByRole('button', { name }).first().click();
  for (const [address, opener, way] of [
    ['dialogs', 'Information', page.getByRole('button', { name: 'Done' })],
    ['sheets', 'House rules', page.getByRole('button', { name: 'I agree' })],
    ['choices', 'State', page.getByRole('radio', { name: 'Alabama' })],
  ] as const) {
    await page.goto(`${galleryUrl}/${address}`);
    await press(opener);
    await way.waitFor();
    await page.evaluate(() => {
      window.pressedBehind = 0;
      document.addEventListener('click', ({ target }) => {
        const place = target as Element;
        if (place.closest('main, header') && !place.closest('dialog')) window.pressedBehind += 1;
      });
    });
    await tapTwice(way);
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    assert.equal(await page.evaluate(() => window.pressedBehind), 0, address);
  }
  await page.close();
});

declare global {
  interface Window {
    pressedBehind: number;
  }
}

test('A dialog takes most of a narrow screen, and keeps off both its sides', async () => {
  for (const [width, part] of [
    [320, 0.95],
    [412, 0.91],
  ] as const) {
    const size = { width, height: 800 };
    const page = await openGalleryPage({ viewport: size, screen: size });
    await page.goto(`${galleryUrl}/dialogs`);
    await page.getByRole('button', { name: 'Long text' }).click();
    await until(page, async () => {
      const card = await page.getByTestId('dialog-content').boundingBox();
      const isCentred = Math.abs(card!.x * 2 + card!.width - width) < 1;
      return isCentred && Math.abs(card!.width - width * part) < 1;
    });
    await page.close();
  }
});

test('A dialog that asks for a decision stays until there is one', async () => {
  const page = await openGalleryPage();
  await page.goto(`${galleryUrl}/dialogs`);
  await page.getByRole('button', { name: 'Confirmation' }).click();
  const dialog = page.getByRole('dialog', { name: 'Skip this task?' });
  await dialog.waitFor();
  const action = (name: string) => dialog.getByRole('button', { name });
  const placeOf = async (name: string) => (await action(name).boundingBox())!.x;
  assert((await placeOf('Cancel')) < (await placeOf('Skip')));
  for (let presses = 0; presses < 3; presses++) await page.keyboard.press('Escape');
  await page.mouse.click(200, 880);
  await page.waitForTimeout(300);
  assert(await dialog.isVisible());
  await action('Skip').click();
  await dialog.waitFor({ state: 'detached' });
  await page.close();
});
