/*
 * Checks the contact page against a sandbox server: what its links open, that a failed refresh
 * leaves its contents in place, and which links remain when the property gives no details. The
 * first journey replaces window.open before the app loads and later reads the recorded addresses
 * back from the page. Both journeys prepare the sandbox before the step that makes the app ask it.
 */
import assert from 'node:assert/strict';
import { atHome, chooseHome, homes } from './homes.ts';
import { journey, settle, until } from './journey.ts';

journey('The property is one press away', async ({ page, sandbox, openAs }) => {
  // What the phone is asked to open, and whether it can. Calls take another way in a browser.
  await page.addInitScript(() => {
    const opened: string[] = [];
    Object.assign(window, { opened });
    // The address is recorded before the refusal, so a text that no app can take still counts, and
    // the map link after it must still work.
    window.open = (address) => {
      opened.push(String(address));
      if (String(address).startsWith('sms:')) throw new Error('No app for texts');
      return window;
    };
    navigation.addEventListener('navigate', ({ destination: { url } }) => {
      if (url.startsWith('tel:')) opened.push(url);
    });
  });
  await openAs('Living in', '/contact');
  for (const name of ['www.alder-court.example', /0140/, /0141/, /Portland/]) {
    await page.getByRole('link', { name }).click();
  }
  const opened = () => page.evaluate(() => (window as unknown as { opened: string[] }).opened);
  // A click may return before its address is recorded. Once four are there, the comparison also
  // checks their order.
  await until(page, async () => (await opened()).length >= 4);
  assert.deepEqual(await opened(), [
    'https://www.alder-court.example',
    'tel:(503) 555-0140',
    'sms:(503) 555-0141',
    'geo:0,0?q=2418%20NE%20Alder%20Street%0ALeasing%20office%0APortland%2C%20OR%2097212',
  ]);

  // The page keeps what it shows during a refresh, also when that fails.
  const messages = page.getByRole('link', { name: 'Write to your property manager' });
  await sandbox.answer({ field: 'features', answer: { problem: 'GenericProblem' }, delay: 500 });
  await sandbox.answer({ field: 'propertyContactInfo', answer: { status: 503 } });
  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByRole('tab', { name: 'Contact' }).click();
  await page.getByRole('heading', { name: 'Contact' }).waitFor();
  // Ten looks, 100 ms apart, take about a second, so they span the 500 ms before features is
  // refused and some time after it.
  for (let looks = 0; looks < 10; looks += 1) {
    assert.ok(await messages.isVisible());
    await page.waitForTimeout(100);
  }
  await page.getByTestId('contact-screen').getByText('Alder Court', { exact: true }).waitFor();
  await messages.click();
  await page.waitForURL('**/contact/messages');
});

journey('Only what the property has given shows', async ({ page, sandbox, openAs }) => {
  await sandbox.patchState('Every kind of home', {
    residencies: {
      'residency-every-kind-current': {
        propertyContactInfo: {
          logoUrl: null,
          website: null,
          phoneNumber: null,
          smsPhoneNumber: null,
          address: null,
        },
      },
    },
    moveOutSettings: { 'residency-every-kind-current': { onlineNoticeToVacateAllowed: false } },
  });
  await openAs('Every kind of home', '/contact');
  await chooseHome(page, homes.current);
  await page.getByRole('tab', { name: 'Contact' }).click();
  await atHome(page, homes.current).filter({ visible: true }).waitFor();
  await page.getByTestId('contact-screen').getByText('Alder Court', { exact: true }).waitFor();
  const ways = page.getByTestId('contact-screen').getByRole('link');
  await ways.filter({ hasText: 'Messages' }).waitFor();
  // The count waits until the page is quiet, or a link that arrives late would be missed. The one
  // left is Messages.
  await settle(page, sandbox);
  assert.equal(await ways.count(), 1);
});
