/*
 * Opens menus of the gallery by key, by tap and by click, and checks where they stand, which
 * option gets chosen and where the focus goes. Each test has its own page. As menus come and go
 * with a delay, the steps wait for the focus, for a box or for the menu to be gone before they go
 * on.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { galleryUrl, openGalleryPage } from '../e2e/app.ts';
import { until } from '../e2e/journey.ts';
import { tapTwice } from '../e2e/phone.ts';

test('The arrow keys go through a menu, from what is chosen', async () => {
  const page = await openGalleryPage();
  await page.goto(`${galleryUrl}/choices`);
  const state = page.getByRole('button', { name: /^State/ }).first();
  const choose = async (...keys: string[]) => {
    await state.focus();
    await page.keyboard.press('Enter');
    await page.getByRole('radio', { name: 'Alabama' }).waitFor();
    // Keys pressed before an option has the focus would not reach the menu.
    await page.waitForFunction(() => document.activeElement?.role === 'radio');
    for (const key of [...keys, 'Enter']) await page.keyboard.press(key);
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    // The next call starts at this button again, so the focus must have come back before it does.
    await until(page, () => state.evaluate((field) => field === document.activeElement));
    return state.innerText();
  };
  assert.match(await choose('ArrowDown', 'ArrowDown'), /Arizona/);
  // Each call goes on from the last choice: one step down from Arizona gives California, and one
  // step up from there gives Arizona again.
  assert.match(await choose('ArrowDown'), /California/);
  assert.match(await choose('ArrowUp'), /Arizona/);
  await page.close();
});

test('A menu opens at its trigger, also at one that keeps its reference to itself', async () => {
  const page = await openGalleryPage();
  await page.goto(`${galleryUrl}/files`);
  const zone = page.getByRole('button', { name: 'Add a confirmation' });
  // Pressed twice, it doesn't close what it has opened.
  await tapTwice(zone);
  const menu = page.getByRole('menu');
  await page.getByRole('menuitem', { name: 'Take photo' }).waitFor();
  await until(page, async () => {
    const [above, below] = [(await zone.boundingBox())!, (await menu.boundingBox())!];
    // The menu may not start left of its trigger, and its top lies less than 12 pixels from the
    // trigger's lower edge: for a trigger at 100 that is 80 high, between 168 and 192.
    return below.x >= above.x && Math.abs(below.y - above.y - above.height) < 12;
  });
  await page.getByRole('menuitem', { name: 'Take photo' }).click();
  await menu.waitFor({ state: 'detached' });
  await page.close();
});

test('All the countries are there, and the chosen one is in sight', async () => {
  const page = await openGalleryPage();
  await page.goto(`${galleryUrl}/address`);
  const country = page.getByRole('button', { name: /^Country/ });
  const option = (name: string) => page.getByRole('radio', { name, exact: true });
  await country.click();
  await option('Zimbabwe').click();
  await country.getByText('Zimbabwe').waitFor();
  await country.click();
  await option('United States').waitFor({ state: 'attached' });
  await until(page, async () => {
    const menu = (await page.getByRole('radiogroup').boundingBox())!;
    const chosen = (await option('Zimbabwe').boundingBox())!;
    // The whole option has to lie within the group's box, so one that is cut off at an edge
    // doesn't pass.
    return chosen.y >= menu.y && chosen.y + chosen.height <= menu.y + menu.height;
  });
  await page.close();
});
