import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { closeBrowser, galleryUrl, openPhone } from '../e2e/app.ts';

after(closeBrowser);

test('The arrow keys go through a menu, from what is chosen', async () => {
  const page = await openPhone(undefined);
  await page.goto(`${galleryUrl}/choices`);
  const state = page.getByRole('button', { name: /^State/ }).first();
  const choose = async (...keys: string[]) => {
    await state.focus();
    await page.keyboard.press('Enter');
    await page.getByRole('radio', { name: 'Alabama' }).waitFor();
    for (const key of [...keys, 'Enter']) await page.keyboard.press(key);
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    assert(await state.evaluate((field) => field === document.activeElement));
    return state.innerText();
  };
  assert.match(await choose('ArrowDown', 'ArrowDown'), /Arizona/);
  assert.match(await choose('ArrowDown'), /California/);
  assert.match(await choose('ArrowUp'), /Arizona/);
  await page.context().close();
});

test('A menu opens at its trigger, also at one that keeps its reference to itself', async () => {
  const page = await openPhone(undefined);
  await page.goto(`${galleryUrl}/files`);
  const zone = page.getByRole('button', { name: 'Add a confirmation' });
  await zone.click();
  const menu = page.getByRole('menu');
  await page.getByRole('menuitem', { name: 'Take photo' }).waitFor();
  const [above, below] = [(await zone.boundingBox())!, (await menu.boundingBox())!];
  assert(below.x >= above.x && Math.abs(below.y - above.y - above.height) < 12);
  await page.getByRole('menuitem', { name: 'Take photo' }).click();
  await menu.waitFor({ state: 'detached' });
  await page.context().close();
});
