/*
 * Checks the component gallery in a browser: first the accessibility of the pages its home page
 * links to, then the keyboard handling of the radio rows. The addresses are read from the home
 * page, so a new page is covered as soon as it is linked there. Four tabs work through one queue
 * and add to one list of problems, which must be empty at the end. Each test opens a page of its
 * own and closes it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { findProblems } from '../e2e/accessibility.ts';
import { galleryUrl, openGalleryPage } from '../e2e/app.ts';

/** What opens when it is pressed, by page and name: windows and menus have states of their own. */
const openers: Record<string, string[]> = {
  dialogs: ['Confirmation', 'Information', 'Long text', 'Waiting', 'Message above'],
  dates: ['Open calendar picker'],
  choices: ['State'],
  sheets: ['Help', 'House rules', 'Form'],
};

async function findProblemsAt(page: Page, address: string) {
  await page.goto(galleryUrl + address);
  const problems = await findProblems(page, address);
  // '/dialogs' becomes `dialogs`, which has five windows to open; an address without an entry,
  // such as '/chat', is checked only as it loads.
  for (const name of openers[address.slice(1)] ?? []) {
    // Loading the page again closes what the round before has opened, so each check sees one open
    // window.
    await page.goto(galleryUrl + address);
    // A page can have several matches, as the choices page has two "State" fields; the first will
    // do.
    await page.getByRole('button', { name }).first().click();
    await page.getByRole('dialog').waitFor();
    problems.push(...(await findProblems(page, `${address}, "${name}" open`)));
  }
  return problems;
}

test('Everybody can use every component in both themes', async () => {
  const page = await openGalleryPage();
  await page.goto(galleryUrl);
  const links = page.getByRole('main').getByRole('link');
  await links.first().waitFor();
  const addresses = await links.evaluateAll((all) =>
    all.map((link) => link.getAttribute('href') ?? ''),
  );

  const left = ['/', ...addresses];
  const problems: string[] = [];
  const walk = async (tab: Page) => {
    // shift() reads and removes in one step with no await between, so two tabs never get the same
    // address. A tab that finishes early simply takes the next one.
    for (let address = left.shift(); address; address = left.shift()) {
      problems.push(...(await findProblemsAt(tab, address)));
    }
  };
  const others = await Promise.all([1, 2, 3].map(() => page.context().newPage()));
  await Promise.all([page, ...others].map(walk));
  await Promise.all([page, ...others].map((tab) => tab.close()));
  assert.deepEqual(problems, []);
});

test('The space bar makes a choice, as Enter does', async () => {
  const page = await openGalleryPage();
  await page.goto(`${galleryUrl}/radio-rows`);
  // A different row for each key, so that the second check can't pass on what the first key has
  // chosen.
  for (const [name, key] of [
    ['Every month', 'Space'],
    ['Once a year', 'Enter'],
  ] as const) {
    const row = page.getByRole('radio', { name });
    await row.focus();
    await page.keyboard.press(key);
    assert.equal(await row.getAttribute('aria-checked'), 'true');
  }
  await page.close();
});

test('A group of choices is one stop for the Tab key, and the arrows go through it', async () => {
  const page = await openGalleryPage();
  await page.goto(`${galleryUrl}/radio-rows`);
  const group = page.getByRole('radiogroup').first();
  await group.getByRole('radio', { name: 'Once a year' }).tap();
  // Position of the focused row within the group, counted from 0, or -1 when the focus is outside
  // it.
  const place = () =>
    group.evaluate((element) =>
      [...element.querySelectorAll('[role=radio]')].findIndex(
        (row) => row === document.activeElement,
      ),
    );
  const chosen = await place();
  await page.keyboard.press('ArrowDown');
  assert.notEqual(await place(), chosen);
  await page.keyboard.press('Tab');
  assert.equal(await place(), -1);
  // Back at the choice, which the arrow has not changed.
  await page.keyboard.press('Shift+Tab');
  assert.equal(await place(), chosen);
  await page.close();
});
