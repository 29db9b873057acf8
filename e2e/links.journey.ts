import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { journey, logIn, signIn } from './journey.ts';
import { givePhone, happens } from './phone.ts';

const portal = 'https://harbor-view.portal.hearthlane.example';
const page = `${portal}/connect/payments?month=3`;
const portalPath = `/webview?initialURL=${encodeURIComponent(page)}`;

// The resident has a home of each kind; the one that they are moving into opens by itself.
const resident = 'Every kind of home';
const homeWithPortal = { units: { 'unit-every-kind-portal': { vhostUrl: portal } } };

const links = [
  ['hearthlane://contact', '/contact', '77 SE Division Place Unit 206'],
  [page, portalPath, '905 Westlake Avenue N Unit 118'],
] as const;

async function shows(current: Page, path: string, address: string) {
  await current.getByRole('button', { name: `${address}, Select a unit` }).waitFor();
  await current.waitForURL((url) => url.pathname + url.search === path);
  if (path !== portalPath) return;
  // Once, not twice on top of each other.
  await current.waitForTimeout(500);
  assert.equal(await current.locator(`[aria-label^="${address}"]`).count(), 1);
}

for (const [link, path, address] of links) {
  journey(`${link} launches the app`, async ({ page: app, sandbox, openAs }) => {
    await sandbox.patchState(resident, homeWithPortal);
    await givePhone(app, { link });
    await openAs(resident);
    await shows(app, path, address);
  });

  journey(`${link} comes while the app is open`, async ({ page: app, sandbox, openAs }) => {
    await sandbox.patchState(resident, homeWithPortal);
    await openAs(resident);
    await app.getByRole('dialog').waitFor();
    await happens(app, 'phone:link', link);
    await shows(app, path, address);
  });

  journey(`${link} comes before the sign-in`, async (walk) => {
    const { page: app, sandbox } = walk;
    await sandbox.patchState(resident, homeWithPortal);
    await givePhone(app, { link });
    await signIn(walk, resident);
    await shows(app, path, address);
  });
}

journey(
  'a link that comes while the sign-in page shows is opened after it',
  async ({ page: app, open }) => {
    await open();
    await app.getByRole('button', { name: 'Log in' }).waitFor();
    await happens(app, 'phone:link', 'hearthlane://contact');
    await logIn(app, resident);
    await shows(app, '/contact', '77 SE Division Place Unit 206');
  },
);
