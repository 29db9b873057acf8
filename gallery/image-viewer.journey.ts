/*
 * Drives the fullscreen picture on the gallery's chat page through three ways of closing it: a
 * long drag, the close button and Escape. The drag helper returns where the picture stood just
 * before the release, so the test can tell that it followed the pointer. One page serves the whole
 * test, and each way waits until the viewer has left the document before the picture is opened
 * again.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { galleryUrl, openGalleryPage } from '../e2e/app.ts';
import { until } from '../e2e/journey.ts';

/** Moves a finger down over the picture, holds it there, never quite still, and lets go. */
async function drag(page: Page, distance: number) {
  const x = 200;
  const y = 400;
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x, y + distance, { steps: 12 });
  await page.waitForTimeout(300);
  await page.mouse.move(x, y + distance + 1);
  const viewer = page.getByRole('dialog', { name: 'Fullscreen Image View' });
  // Measured while the button is still down, because the release may send the picture back or
  // away. A missing box counts as 0, which fails the check for more than 50.
  const top = (await viewer.getByRole('img').first().boundingBox())?.y ?? 0;
  await page.mouse.up();
  return top;
}

test('A picture opens over the screen and closes by a drag, its button and Escape', async () => {
  const page = await openGalleryPage();
  await page.goto(`${galleryUrl}/chat`);
  const picture = page.getByRole('button', { name: 'valve.jpg' });
  const viewer = page.getByRole('dialog', { name: 'Fullscreen Image View' });

  await picture.click();
  const shown = await viewer.getByRole('img', { name: 'valve.jpg' }).elementHandle();
  // Stable means an unchanged box over two animation frames, so the opening movement doesn't mix
  // with the drag.
  await shown!.waitForElementState('stable');
  assert((await drag(page, 100)) > 50, 'The picture did not follow the finger');
  await page.waitForTimeout(1000);
  // It comes to rest where it was.
  await until(page, async () => {
    const { y } = (await viewer.getByRole('img').first().boundingBox())!;
    return Math.abs(y) <= 1;
  });
  await drag(page, 250);
  await viewer.waitFor({ state: 'detached' });

  await picture.click();
  await viewer.getByRole('button', { name: 'Close image' }).click();
  await viewer.waitFor({ state: 'detached' });

  await picture.press('Enter');
  await viewer.waitFor();
  await page.keyboard.press('Escape');
  await viewer.waitFor({ state: 'detached' });
  await until(page, () => picture.evaluate((element) => element === document.activeElement));
  await page.close();
});
