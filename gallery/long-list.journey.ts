/*
 * Checks that the long list mounts only a small part of its rows and still shows some while it
 * scrolls. The first test counts the mounted rows before and after a long turn of the wheel. The
 * second scrolls inside the page and looks frame by frame.
 */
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

test('Rows come while one still scrolls', async () => {
  const page = await openGalleryPage();
  await page.goto(`${galleryUrl}/page-list`);
  await page.getByText('Payment 1', { exact: true }).waitFor();
  const seen = await page.evaluate(async () => {
    const list = [...document.querySelectorAll('*')].find((part) => part.scrollHeight > 20_000)!;
    // A row counts when its top lies in the middle half of the window: between 200 and 600 in one
    // 800 pixels high.
    const isInSight = (row: Element) =>
      Math.abs(row.getBoundingClientRect().top - innerHeight / 2) < innerHeight / 4;
    let count = 0;
    while (list.scrollTop < 10_000) {
      list.scrollTop += 100;
      // One frame for each 100 pixels gives the list no pause in which to catch up.
      await new Promise(requestAnimationFrame);
      if ([...list.querySelectorAll('[role=button]')].some(isInSight)) count += 1;
    }
    return count;
  });
  // The first 1,000 pixels have rows anyway.
  assert(seen > 50, `Rows in sight in ${seen} of 100 frames`);
  await page.close();
});
