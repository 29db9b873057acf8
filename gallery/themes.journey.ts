/*
 * Compares a page that turns dark while it is open with one that was dark from the start. For each
 * address both are loaded, the first in light, and their colours are read element by element until
 * the two lists agree. An element that keeps a light colour shows up as a difference.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { isDeepStrictEqual } from 'node:util';
import type { Page } from 'playwright-core';
import { galleryUrl, openGalleryPage } from '../e2e/app.ts';
import { until } from '../e2e/journey.ts';

const pages = ['rows', 'form-in-page', 'choices', 'text-and-buttons', 'feedback', 'chat', 'files'];

test('A system that turns dark while the app runs leaves nothing in its old colours', async () => {
  const turning = await openGalleryPage({ colorScheme: 'light' });
  const dark = await openGalleryPage({ colorScheme: 'dark' });
  for (const address of pages) {
    await turning.emulateMedia({ colorScheme: 'light' });
    await Promise.all([turning, dark].map((page) => page.goto(`${galleryUrl}/${address}`)));
    await Promise.all([turning, dark].map((page) => page.getByRole('heading').first().waitFor()));
    const light = await coloursOf(turning);
    await turning.emulateMedia({ colorScheme: 'dark' });
    let [turned, wanted] = [light, light];
    // Both are drawn a moment later.
    await until(turning, async () => {
      [turned, wanted] = [await coloursOf(turning), await coloursOf(dark)];
      // If the lists never agree, the assertion in the catch compares the last two readings and
      // names the address.
      return isDeepStrictEqual(turned, wanted);
    }).catch(() => assert.deepEqual(turned, wanted, address));
    // Without this, a page that ignores the system's colours would pass, being the same in both
    // windows.
    assert.notDeepEqual(turned, light, address);
  }
  await Promise.all([turning, dark].map((page) => page.close()));
});

const coloursOf = (page: Page) =>
  page.evaluate(async () => {
    await document.fonts.ready;
    await new Promise((resolve) => setTimeout(resolve, 100));
    return [...document.querySelectorAll('[role=main] *')].map((element) => {
      const { color, backgroundColor, borderTopColor } = getComputedStyle(element);
      // The text is part of each entry, so a difference tells which element it belongs to.
      return `${color} on ${backgroundColor} in ${borderTopColor}: ${element.textContent}`;
    });
  });
