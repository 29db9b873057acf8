import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { findProblems } from './accessibility.ts';
import { journey } from './journey.ts';

/** Opens one screen after the other, each with a text that stands there once it is complete. */
async function checkScreens(
  page: Page,
  open: (path: string) => Promise<unknown>,
  screens: Record<string, string>,
) {
  const problems: string[] = [];
  for (const [address, text] of Object.entries(screens)) {
    await open(address);
    await page.getByText(text).filter({ visible: true }).first().waitFor();
    problems.push(...(await findProblems(page, address)));
  }
  assert.deepEqual(problems, []);
}

const screens = {
  'what a home shows': {
    resident: 'Living in',
    addresses: {
      '/': 'Kitchen faucet drips',
      '/documents': 'Residential lease agreement',
      '/payments': 'My payment details',
      '/maintenance': 'Light in the hallway flickers',
      '/maintenance/request-radiator/overview': 'Technician Contacted',
      '/maintenance/request-faucet/overview/details': 'Does water reach the floor?',
    },
  },
  'what residents write in': {
    resident: 'Living in',
    addresses: {
      '/maintenance/new': 'If this is an emergency',
      '/contact': 'Alder Court',
      '/contact/messages/conversation-living-in-1': 'the bucket catches it',
      '/contact/move-out': 'Move Out Date',
      '/account/property-details/residency-living-in/address': 'Mailing address for',
    },
  },
  'what comes before a move': {
    resident: 'Moving in',
    addresses: {
      '/onboarding/documents': 'Pet addendum',
      '/onboarding/utilities': 'Rose City Light',
      '/security-deposit-alternative': 'We partnered to reduce your costs',
      '/renters-insurance/upload/standard/example-policy': 'Example policy',
      '/renters-insurance/buy/standard/payment-information': 'Billing address',
    },
  },
} as const;

for (const [name, { resident, addresses }] of Object.entries(screens)) {
  journey(`Everybody can use ${name}, in both themes`, async ({ page, open, openAs }) => {
    await openAs(resident);
    await checkScreens(page, open, addresses);
  });
}

journey('Everybody can sign in', async ({ page, open }) => {
  await checkScreens(page, open, { '/sign-in': 'Log in' });
});
