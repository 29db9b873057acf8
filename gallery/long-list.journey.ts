import assert from 'node:assert/strict';
import { test } from 'node:test';
import { galleryUrl, openGalleryPage } from '../e2e/app.ts';

test('A list of 1,000 rows mounts at most 30 of them', async () => {
  const page = await openGalleryPage();
  await page.goto(`${galleryUrl}/page-list`);
  const rows = page.getByText(/^Payment \d+$/);
  await rows.first().waitFor();
  assert((await rows.count()) <= 30, `${await rows.count()} rows are mounted`);

  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 20_000);
  await page.getByText('Payment 360', { exact: true }).waitFor();
  assert((await rows.count()) <= 30, `${await rows.count()} rows are mounted after scrolling`);
  await page.close();
});
