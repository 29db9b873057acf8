/*
 * Measures boxes and computed styles on gallery pages at chosen window sizes. The first two tests
 * take widths right below and right at a breakpoint, so a limit that is off by one pixel fails.
 * The other two check that a chip stays within a narrow screen and that a label stays on its
 * field's outline.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { galleryUrl, openGalleryPage } from '../e2e/app.ts';

test('A style by width holds from its breakpoint up to the next one', async () => {
  const page = await openGalleryPage();
  await page.setViewportSize({ width: 364, height: 900 });
  await page.goto(`${galleryUrl}/layout`);
  const box = page.getByTestId('box');
  await box.waitFor();
  const styles = () =>
    box.evaluate((element) => {
      const { marginLeft, transform } = getComputedStyle(element);
      // The matrix is the computed form of a shift by 4 pixels down, without scaling or turning.
      return { margin: marginLeft, isMoved: transform === 'matrix(1, 0, 0, 1, 0, 4)' };
    });

  for (const [width, margin] of [
    [364, '0px'],
    [599, '0px'],
    [600, '16px'],
    [1439, '16px'],
    [1440, '24px'],
    [1527, '24px'],
    [1528, '40px'],
  ] as const) {
    await page.setViewportSize({ width, height: 900 });
    // The new size has to reach the page before styles are read, or the values of the last width
    // could be compared.
    await page.waitForFunction((wanted) => innerWidth === wanted, width);
    assert.deepEqual(await styles(), { margin, isMoved: width >= 600 }, `${width} wide`);
  }
  await page.close();
});

test('Columns stand side by side from their breakpoint on', async () => {
  const page = await openGalleryPage();
  const first = page.getByText('First column');
  const second = page.getByText(/^Second column/);
  for (const [width, isBeside] of [
    [1439, false],
    [1440, true],
  ] as const) {
    await page.setViewportSize({ width, height: 900 });
    await page.goto(`${galleryUrl}/layout`);
    // Side by side, both columns start at the same top and the difference is 0. Stacked, the
    // second one starts lower.
    const distance = await first.evaluate(
      (left, right) => right!.getBoundingClientRect().top - left.getBoundingClientRect().top,
      await second.elementHandle(),
    );
    assert.equal(distance === 0, isBeside, `${width} wide`);
  }
  await page.close();
});

test('A long answer takes more lines in its chip, not more than the screen', async () => {
  const page = await openGalleryPage({ viewport: { width: 320, height: 640 } });
  await page.goto(`${galleryUrl}/choices`);
  const chip = (await page.getByRole('radio', { name: /^Several rooms/ }).boundingBox())!;
  assert(chip.x >= 0 && chip.x + chip.width <= 320);
  await page.close();
});

test('The label of a filled field stands on its outline, however much a phone enlarges its line', async () => {
  const page = await openGalleryPage();
  await page.goto(`${galleryUrl}/text-fields`);
  const label = page.getByText('First name', { exact: true });
  await label.waitFor();
  for (const lineHeight of [24, 40]) {
    // The tags add up on the page. Both rules weigh the same, so the later one with 40px wins in
    // the second round.
    await page.addStyleTag({ content: `[dir=auto] { line-height: ${lineHeight}px !important }` });
    const distance = await label.evaluate((text) => {
      const frame = document.querySelector('input[value=Dana]')!.parentElement!;
      const { top, height } = text.getBoundingClientRect();
      // The middle of the label is held against the top edge of the field's frame: a label from 90
      // to 110 and a frame that starts at 100 give 0.
      return Math.abs(top + height / 2 - frame.getBoundingClientRect().top);
    });
    assert(distance <= 1, `${distance} px beside the outline`);
  }
  await page.close();
});
