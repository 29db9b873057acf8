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
