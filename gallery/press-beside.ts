import type { Page } from 'playwright-core';

/** Just after a window has opened, a press beside it closes nothing: it could be the second of two. */
export const untilPressBesideCounts = (page: Page) =>
  page.locator('dialog [aria-hidden] [aria-disabled=true]').waitFor({ state: 'detached' });
