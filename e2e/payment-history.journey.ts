/*
 * Checks that the payment history shows the same days whatever the browser's time zone, and that a
 * ledger which can't be read gives a message. The first journey runs in Honolulu and again in
 * Auckland with the same entries and the same expected texts, switching from payments to charges
 * and back.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { journey } from './journey.ts';

const text = (page: Page, words: string) => page.getByText(words, { exact: true });
const segment = (page: Page, name: string) => page.getByRole('radio', { name });

for (const timezoneId of ['Pacific/Honolulu', 'Pacific/Auckland']) {
  journey(
    `The history names its days right in ${timezoneId}`,
    async ({ page, sandbox, openAs }) => {
      const entry = { description: 'Deposit', amount: '10.00', date: '2025-03-07' };
      await sandbox.patchState('Living in', {
        books: {
          'residency-living-in': {
            ledger: {
              payments: {
                'entry-0': { date: '2025-03-07T18:30:00-08:00', paymentMethod: 'Visa' },
                'entry-1': { date: '2025-03-07', paymentMethod: 'Visa', paidBy: 'Robin' },
                'entry-2': { date: '2025-03-09', paymentMethod: '' },
              },
              // The same id as a payment's.
              charges: {
                'entry-0': entry,
                'entry-1': { ...entry, amount: '-10.00' },
                'entry-2': { ...entry, amount: '0.00', date: '2025-03-08' },
              },
            },
          },
        },
      });
      await openAs('Living in', '/payments');
      await page.getByRole('link', { name: 'Full payment history' }).click();
      // 18:30 at -08:00 is 02:30 UTC on March 8, and that day is shown, although it is still March
      // 7, 16:30, in Honolulu.
      await text(page, 'Paid 3/8/25 with Visa').waitFor();
      // This entry has Visa as well, but whoever paid is named instead of the method.
      await text(page, 'Paid 3/7/25 by Robin').waitFor();
      await text(page, 'Paid 3/9/25').waitFor();

      await segment(page, 'Charges').click();
      await text(page, 'Charged 3/7/25').waitFor();
      // The sign chooses the word: -10.00 is credited, while 10.00 and 0.00 are charged.
      await text(page, 'Credited 3/7/25').waitFor();
      await text(page, '-$10.00').waitFor();
      await text(page, 'Charged 3/8/25').waitFor();
      await segment(page, 'Payments').click();
      await text(page, 'Paid 3/8/25 with Visa').waitFor();
      // One reading of the ledger serves both segments, also after switching back.
      assert.equal(await sandbox.timesAsked('tenantLedger'), 1);
    },
    { timezoneId },
  );
}

journey('A history that can’t be read says so', async ({ page, sandbox, openAs }) => {
  await sandbox.answer({ field: 'tenantLedger', answer: { problem: 'GenericProblem' }, times: 1 });
  await openAs('Living in', '/payments/history');
  await text(page, 'There was an unexpected problem.').waitFor();
  assert(await segment(page, 'Charges').isVisible());
});
