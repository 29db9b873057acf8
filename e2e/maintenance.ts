import type { Page } from 'playwright-core';
import { button } from './journey.ts';

/** Opens a new request. The manager's instructions come first, if the app knows of them by then. */
export async function beginRequest(page: Page) {
  await button(page, 'New maintenance request').click();
  const intake = page.getByText('If this is an emergency');
  const goOn = button(page, 'Continue');
  await intake.or(goOn).first().waitFor();
  if (await goOn.isVisible()) await goOn.click();
  await intake.waitFor();
}

/** The answer with this name in the last question that has one. */
export const chip = (page: Page, name: string) =>
  page.getByTestId('maintenance-new-screen').getByRole('radio', { name, exact: true }).last();

/** A moment after a question or a notice has come, the list moves to its end: a press before that may miss. */
export const isAtEnd = (page: Page) =>
  page.waitForFunction(() => {
    const list = document.querySelector(
      '[data-testid=maintenance-new-screen] [data-testid=message-list]',
    )!;
    return list.scrollTop + list.clientHeight > list.scrollHeight - 2;
  });

export async function pressChip(page: Page, name: string) {
  await chip(page, name).waitFor();
  await isAtEnd(page);
  await chip(page, name).click();
}
