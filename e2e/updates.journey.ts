/*
 * Checks how the app behaves when it is told that it is out of date. The first journeys have the
 * sandbox server answer version checks with soft, hard or useless advice and look at what the
 * resident then sees. The later ones give the page a phone with an update manifest, derived from
 * the build configuration so that it is newer than the build under test. Answers and phones are
 * set before `openAs`, so that they are in place when the app starts.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import build from '../src/shared/configuration/build.json' with { type: 'json' };
import { journey, settle, until } from './journey.ts';
import { givePhone, phoneOf, setAway } from './phone.ts';

/**
 * `text` is spread after the title and may replace it. It also decides whether there is a message:
 * `{}` leaves an alert with only a title and a button.
 */
const advice = (update: 'soft' | 'hard', text: object = { message: 'This version is old.' }) => ({
  data: {
    update,
    alert: { title: 'Time to update', ...text, button: 'Update' },
    update_url: 'https://store.example/hearthlane',
  },
});

const showsHome = (page: Page) => page.getByText('2418 NE Alder Street Apt 1A').first().waitFor();

journey('the server suggests an update once, and the app goes on', async (walk) => {
  const { page, sandbox, openAs } = walk;
  // Both checks give the same advice, so an app that showed one dialog per answer would fail the
  // count below.
  for (const field of ['/version_check', '/user_version_check']) {
    await sandbox.answer({ field, answer: advice('soft') });
  }
  await openAs('Living in');
  const alert = page.getByRole('alertdialog', { name: 'Time to update' });
  await alert.getByRole('button', { name: 'Later' }).click();
  await showsHome(page);
  // Gives a second dialog time to appear; a count taken at once could be 0 merely because it was
  // early.
  await page.waitForTimeout(500);
  assert.equal(await alert.count(), 0);
});

journey('an unsupported version only leads to the update', async ({ page, sandbox, openAs }) => {
  await sandbox.answer({ field: '/user_version_check', answer: advice('hard') });
  // Set on the context and not on the page, because the store opens as a page of its own.
  await page.context().route('https://store.example/**', (route) => route.fulfill({ body: '' }));
  await openAs('Living in');
  await page.getByTestId('forced-update').getByText('This version is old.').waitFor();
  const [store] = await Promise.all([
    page.context().waitForEvent('page'),
    page.getByRole('button', { name: 'Update' }).click(),
  ]);
  assert.equal(store.url(), 'https://store.example/hearthlane');
});

// A message can be empty or absent, and each case comes through a different check.
for (const [field, text] of [
  ['/user_version_check', { message: '' }],
  ['/version_check', {}],
] as const) {
  const name = `an update whose title says it all is forced too: ${field}`;
  journey(name, async ({ page, sandbox, openAs }) => {
    await sandbox.answer({ field, answer: advice('hard', text) });
    await openAs('Living in');
    const notice = page.getByTestId('forced-update');
    await notice.getByText('Time to update').waitFor();
    // `join()` puts a comma between the lines, so the exact text also rules out a further button
    // such as "Later".
    assert.equal((await notice.innerText()).trim().split(/\n+/).join(), 'Time to update,Update');
  });
}

// A failed check, an empty one, and a hard one without the alert and address it would need: none
// may lock the resident out.
for (const answer of [{ status: 500 }, { data: null }, { data: { update: 'hard' } }]) {
  const name = JSON.stringify(answer);
  journey(`the version check answers ${name}: the app goes on`, async (walk) => {
    const { page, sandbox, openAs } = walk;
    await sandbox.answer({ field: '/user_version_check', answer });
    await openAs('Living in');
    await showsHome(page);
    await page.waitForTimeout(500);
    assert.equal(await page.getByTestId('forced-update').count(), 0);
  });
}

const newer = {
  fullConfigVersion: build.versionNumber.replace(/\d+$/, (count) => `${Number(count) + 1}`),
  forcedOTAIndex: build.forceUpdateIndex + 1,
};
const manifestOf = (corvanta: object) => ({ extra: { expoClient: { extra: { corvanta } } } });
const manifest = manifestOf(newer);

journey('a forced update is installed before anything else', async ({ page, openAs }) => {
  await givePhone(page, { update: { manifest, seconds: 6 } });
  await openAs('Living in');
  await page.getByText('Getting things ready...').waitFor();
  await page.getByRole('progressbar', { name: 'Downloading update' }).waitFor();
  // After the restart was asked for, the old scripts run on for a moment, and do nothing more.
  await page.evaluate(() =>
    addEventListener('pagehide', () => sessionStorage.setItem('last', document.body.innerText)),
  );
  // Holds the new document back for a second, which gives the old page time to do something it
  // shouldn't before `pagehide` notes its text.
  await page.route('**/', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 1_000));
    await route.continue();
  });
  await page.waitForEvent('load');
  // `sessionStorage` outlives a reload in the same tab, so the new page can read what the old one
  // showed last.
  assert.equal(
    await page.evaluate(() => sessionStorage.getItem('last')),
    'Getting things ready...',
  );
});

journey('a forced update that fails lets the resident in', async ({ page, openAs }) => {
  await givePhone(page, { update: { manifest, fails: true } });
  await openAs('Living in');
  await showsHome(page);
});

journey('an update that can wait interrupts nobody, at the start or later', async (way) => {
  const { page, sandbox, openAs } = way;
  const isFetched = async () => Boolean((await phoneOf(page))?.update?.isFetched);
  let starts = 0;
  // Counts page loads; a restart for an update would make it 2.
  page.on('load', () => (starts += 1));
  await page.clock.install();
  // The version is newer, but the index equals the build's own, which is what makes this update
  // optional.
  const optional = manifestOf({ ...newer, forcedOTAIndex: build.forceUpdateIndex });
  await givePhone(page, { update: { manifest: optional } });
  await openAs('Living in');
  await until(page, isFetched);
  await showsHome(page);
  await settle(page, sandbox);

  // Nobody is interrupted, not even by an update that is forced at a start.
  await page.evaluate((update) => Object.assign(window, { phone: { update } }), { manifest });
  await setAway(page, true);
  await page.clock.fastForward(30_000);
  await setAway(page, false);
  // The phone was replaced above by one whose update has no `isFetched` yet, so this waits for the
  // second manifest and not for the first.
  await until(page, isFetched);
  await settle(page, sandbox);
  await showsHome(page);
  assert.equal(starts, 1);
  // A version check without the resident's token is refused, and nobody would notice.
  assert(!(await sandbox.requests()).some(({ answered }) => answered?.status === 401));
});
