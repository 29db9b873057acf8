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
