import { mkdtempSync, truncateSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import type { Locator, Page } from 'playwright-core';
import type { BrowserPhone } from '../src/shared/platform/browser-phone.ts';

/** What the phone knows before the app starts, each time it starts. */
export const givePhone = (page: Page, phone: BrowserPhone) =>
  page.addInitScript((known) => Object.assign(window, { phone: known }), phone);

/** The same with what the app has changed of it. */
export const phoneOf = (page: Page) =>
  page.evaluate(() => (window as { phone?: BrowserPhone }).phone);

/** Something happens on the phone while the app runs. */
export const happens = (page: Page, name: string, detail: unknown) =>
  page.evaluate(
    ([type, data]) => void window.dispatchEvent(new CustomEvent(type as string, { detail: data })),
    [name, detail],
  );

/** A phone tells the app that another one is in front. */
export const setAway = (page: Page, isAway: boolean) =>
  page.evaluate(
    (state) => {
      Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    },
    isAway ? 'hidden' : 'visible',
  );

/** The path of a new file. Given as a path, a large one reaches the browser at once. */
export function emptyFile(name: string, size: number) {
  const file = path.join(mkdtempSync(path.join(import.meta.dirname, '../.cache/file-')), name);
  writeFileSync(file, '');
  truncateSync(file, size);
  return file;
}

/** Presses as a thumb that taps twice by habit: the second tap meets whatever stands there by then. */
export async function tapTwice(target: Locator) {
  const page = target.page();
  const finger = await page.context().newCDPSession(page);
  await target.tap({ trial: true });
  const thumb = await page.evaluateHandle(leaveOutLateTaps);
  const { x, y, width, height } = (await target.boundingBox())!;
  const touch = (type: 'touchStart' | 'touchEnd', touchPoints: { x: number; y: number }[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints });
  const tap = () => [
    touch('touchStart', [{ x: x + width / 2, y: y + height / 2 }]),
    touch('touchEnd', []),
  ];
  // A thumb doesn't wait for a busy phone.
  const first = tap();
  await page.waitForTimeout(80);
  await Promise.all([...first, ...tap()]);
  // With a page that has gone, this is over.
  await thumb.evaluate((control) => control.abort()).catch(() => {});
  await finger.detach();
}

/** On a busy machine, a second tap may reach the page later than any thumb's. */
function leaveOutLateTaps() {
  const control = new AbortController();
  const { signal } = control;
  let first: number | undefined;
  const leaveOut = (touch: Event) => {
    first ??= performance.now();
    if (performance.now() - first > 150) touch.preventDefault();
  };
  // An element that is removed while it is touched is the only one to hear how the touch ends.
  const follow = ({ target }: Event) => target!.addEventListener('touchend', leaveOut, { signal });
  window.addEventListener('touchstart', follow, { capture: true, signal });
  return control;
}

/** Waits until nothing lies over the frame: a press inside doesn't do so by itself. */
export async function pressInFrame(button: Locator) {
  await button.waitFor();
  await button.page().locator('iframe').tap({ trial: true });
  await button.tap();
}

/** The address changes a moment after what is shown. */
export const isAt = (page: Page, path: string) =>
  page.waitForURL(({ pathname }) => pathname === path);

export async function pullDown(page: Page) {
  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 200, y }] : [] });
  await touch('touchStart', 250);
  for (const y of [300, 400, 500]) await touch('touchMove', y);
  await touch('touchEnd');
  await finger.detach();
}
