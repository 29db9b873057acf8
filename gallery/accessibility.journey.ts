import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import axe from 'axe-core';
import type { Page } from 'playwright-core';
import { closeBrowser, galleryUrl, openPhone } from '../e2e/app.ts';

/** What opens when it is pressed, by page and name: windows and menus have states of their own. */
const openers: Record<string, string[]> = {
  dialogs: ['Confirmation', 'Information', 'Long text', 'Waiting', 'Message above'],
  dates: ['Open calendar picker'],
  choices: ['State'],
  sheets: ['Help', 'House rules', 'Form'],
};

const standards = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'];

after(closeBrowser);

for (const colorScheme of ['light', 'dark'] as const) {
  test(`Everybody can use every component in the ${colorScheme} theme`, async () => {
    const page = await openPhone(undefined, { colorScheme });
    await page.goto(galleryUrl);
    const links = page.getByRole('main').getByRole('link');
    await links.first().waitFor();
    const addresses = await links.evaluateAll((all) =>
      all.map((link) => link.getAttribute('href') ?? ''),
    );

    const problems: string[] = [];
    for (const address of ['/', ...addresses]) {
      await page.goto(galleryUrl + address);
      problems.push(...(await findProblems(page, address)));
      for (const name of openers[address.slice(1)] ?? []) {
        await page.goto(galleryUrl + address);
        await page.getByRole('button', { name }).first().click();
        await page.getByRole('dialog').waitFor();
        problems.push(...(await findProblems(page, `${address}, "${name}" open`)));
      }
    }
    assert.deepEqual(problems, []);
    await page.context().close();
  });
}

test('The space bar makes a choice, as Enter does', async () => {
  const page = await openPhone(undefined);
  await page.goto(`${galleryUrl}/radio-rows`);
  for (const [name, key] of [
    ['Every month', 'Space'],
    ['Once a year', 'Enter'],
  ] as const) {
    const row = page.getByRole('radio', { name });
    await row.focus();
    await page.keyboard.press(key);
    assert.equal(await row.getAttribute('aria-checked'), 'true');
  }
  await page.context().close();
});

test('A group of choices is one stop for the Tab key, and the arrows go through it', async () => {
  const page = await openPhone(undefined);
  await page.goto(`${galleryUrl}/radio-rows`);
  const group = page.getByRole('radiogroup').first();
  await group.getByRole('radio', { name: 'Once a year' }).tap();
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
  await page.context().close();
});

async function findProblems(page: Page, place: string): Promise<string[]> {
  await page.waitForFunction(() => document.body.innerText.trim() !== '');
  await page.evaluate(axe.source);
  const problems = await page.evaluate(async (runOnly) => {
    const rules = {
      // Browsers let the keyboard into a scrolling area that holds nothing else to focus.
      'scrollable-region-focusable': { enabled: false },
      // Spoken names say in whole words what a badge or a field's place says to the eye.
      'label-content-name-mismatch': { enabled: false },
    };
    const { violations } = await window.axe.run(
      // Its label is meant to be paler than text has to be.
      { exclude: '[data-testid=neutral-status]' },
      { runOnly, rules },
    );
    const controls = 'a, button, input, textarea, [role=button], [role=link], [role=switch]';
    const outOfReach = [...document.querySelectorAll<HTMLElement>(controls)].filter(
      (control) =>
        control.tabIndex < 0 &&
        control.checkVisibility() &&
        !control.closest('[aria-hidden=true], [aria-disabled=true], :disabled'),
    );
    return [
      ...violations.flatMap(({ nodes }) =>
        nodes.map(({ html, failureSummary }) => `${failureSummary} ${html.slice(0, 200)}`),
      ),
      ...outOfReach.map((control) => `No key reaches ${control.outerHTML.slice(0, 200)}`),
    ];
  }, standards);
  return problems.map((problem) => `${place}: ${problem}`);
}

declare global {
  interface Window {
    axe: typeof axe;
  }
}
