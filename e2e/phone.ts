import type { Locator, Page } from 'playwright-core';
import type { BrowserPhone } from '../src/shared/platform/browser-phone.ts';

/** What the phone knows before the app starts, each time it starts. */
export const givePhone = (page: Page, phone: BrowserPhone) =>
  page.addInitScript((known) => Object.assign(window, { phone: known }), phone);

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

/** Waits until nothing lies over the frame: a press inside doesn't do so by itself. */
export async function pressInFrame(button: Locator) {
  await button.waitFor();
  await button.page().locator('iframe').tap({ trial: true });
  await button.tap();
}

/** The address changes a moment after what is shown. */
export const isAt = (page: Page, path: string) =>
  page.waitForURL(({ pathname }) => pathname === path);
