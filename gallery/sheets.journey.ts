/*
 * Opens the house rules sheet and leaves it in each of the ways in waysToClose, then opens it once
 * more and agrees. The page writes down the answer it got, which shows whether the sheet gave back
 * a choice or a dismissal. After a dismissal the focus must also be back on the button that opened
 * the sheet.
 */
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { galleryUrl, openGalleryPage } from '../e2e/app.ts';
import { until } from '../e2e/journey.ts';

const waysToClose: Record<string, (page: Page) => Promise<void>> = {
  'the back key': (page) => page.keyboard.press('Escape'),
  'a touch beside it': (page) => page.touchscreen.tap(200, 20),
  'its handle': (page) => page.getByRole('button', { name: 'Dismiss' }).tap(),
  'a drag': async (page) => {
    const handle = (await page.getByRole('button', { name: 'Dismiss' }).boundingBox())!;
    const [x, y] = [handle.x + handle.width / 2, handle.y + handle.height / 2];
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(x, y + 500, { steps: 10 });
    await page.mouse.up();
  },
};

test('A sheet gives back what was chosen in it, or nothing when it is dismissed', async () => {
  const page = await openGalleryPage();
  page.setDefaultTimeout(15_000);
  await page.goto(`${galleryUrl}/sheets`);
  const sheet = page.getByRole('dialog', { name: 'House rules' });
  const opener = page.getByRole('button', { name: 'House rules' });
  for (const close of Object.values(waysToClose)) {
    await opener.click();
    // A trial click waits until the button stands still and can be hit, but doesn't press it, so
    // the sheet is fully open before it is closed.
    await page.getByRole('button', { name: 'I agree' }).click({ trial: true });
    await close(page);
    await sheet.waitFor({ state: 'detached' });
    await page.getByText('Answer: dismissed').waitFor();
    await until(page, () => opener.evaluate((button) => button === document.activeElement));

    // Agreeing also replaces the text "dismissed", so the next round can't pass on the answer of
    // this one.
    await opener.click();
    await page.getByRole('button', { name: 'I agree' }).click();
    await page.getByText('Answer: agreed').waitFor();
  }
  await page.close();
});
