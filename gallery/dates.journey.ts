import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { closeBrowser, galleryUrl, openPhone } from '../e2e/app.ts';

after(closeBrowser);

// The first and the last place that a day reaches, and one where March 9, 2025 had no midnight.
for (const timezoneId of ['Pacific/Kiritimati', 'Pacific/Pago_Pago', 'America/Havana']) {
  test(`A day stays the same day in ${timezoneId}`, async () => {
    const page = await openPhone(undefined, { timezoneId });
    await page.goto(`${galleryUrl}/dates`);
    const field = page.getByRole('textbox', { name: 'Coverage start' });

    await field.fill('03/03/2025');
    assert.equal(await page.getByText(/Date cannot/).count(), 0, 'The first day allowed');
    await field.fill('03/02/2025');
    await page.getByText('Date cannot come before 03/03/2025.').waitFor();
    await field.fill('03/28/2025');
    assert.equal(await page.getByText(/Date cannot/).count(), 0, 'The last day allowed');

    await page.getByRole('button', { name: 'Open calendar picker' }).nth(1).click();
    await page.getByRole('button', { name: 'Sunday, March 9, 2025' }).click();
    assert.equal(await field.inputValue(), '03/09/2025');
    await page.context().close();
  });
}
