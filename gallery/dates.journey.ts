import assert from 'node:assert/strict';
import { test } from 'node:test';
import { galleryUrl, openGalleryPage } from '../e2e/app.ts';
import { until } from '../e2e/journey.ts';

// The first and the last place that a day reaches, and one where March 9, 2025 had no midnight.
for (const timezoneId of ['Pacific/Kiritimati', 'Pacific/Pago_Pago', 'America/Havana']) {
  test(`A day stays the same day in ${timezoneId}`, async () => {
    const page = await openGalleryPage({ timezoneId });
    await page.goto(`${galleryUrl}/dates`);
    const field = page.getByRole('textbox', { name: 'Coverage start' });

    await field.fill('03/03/2025');
    assert.equal(await page.getByText(/Date cannot/).count(), 0, 'The first day allowed');
    await field.fill('03/02/2025');
    await page.getByText('Date cannot come before 03/03/2025.').waitFor();
    // The last day allowed.
    await field.fill('03/28/2025');
    await page.getByText(/Date cannot/).waitFor({ state: 'detached' });

    await page.getByRole('button', { name: 'Open calendar picker' }).nth(1).click();
    await page.getByRole('button', { name: 'Sunday, March 9, 2025' }).click();
    await until(page, async () => (await field.inputValue()) === '03/09/2025');
    await page.close();
  });
}

test('In a low window the calendar keeps its month, and shows the day that is chosen', async () => {
  const low = { width: 740, height: 360 };
  const page = await openGalleryPage({ viewport: low, screen: low });
  await page.goto(`${galleryUrl}/dates`);
  await page.getByRole('textbox', { name: 'Coverage start' }).fill('03/28/2025');
  await page.getByRole('button', { name: 'Open calendar picker' }).nth(1).click();
  for (const part of [
    page.getByText('March 2025'),
    page.getByRole('button', { name: 'Friday, March 28, 2025' }),
    page.getByRole('button', { name: 'Cancel' }),
  ]) {
    await until(page, async () => {
      const { y, height } = (await part.boundingBox())!;
      return y >= 0 && y + height <= low.height;
    });
  }
  await page.close();
});
