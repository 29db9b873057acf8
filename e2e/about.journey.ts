import assert from 'node:assert/strict';
import packages from '../package.json' with { type: 'json' };
import build from '../src/shared/configuration/build.json' with { type: 'json' };
import { journey, settle, until } from './journey.ts';

journey('signed out, About copies the support id and leads to the licenses', async (resident) => {
  const { page, open } = resident;
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await open();
  await page.getByRole('link', { name: 'About' }).click();

  await page.getByRole('button', { name: 'Copy Support ID' }).click();
  await page.getByRole('alert').getByText('Copied to clipboard').waitFor();
  const copied = await page.evaluate(() => navigator.clipboard.readText());
  await page.getByTestId('about-screen').getByText(copied, { exact: true }).waitFor();
  assert.equal(await page.getByText('User ID').count(), 0);

  await page.getByRole('link', { name: 'Licenses' }).click();
  const licenses = page.frameLocator('iframe[title="Licenses"]');
  await licenses.getByRole('heading', { name: 'MIT' }).first().waitFor();
  // The browser shows the long list while it still reads it.
  await until(page, () =>
    licenses.locator('body').evaluate(() => document.readyState === 'complete'),
  );
  const named = new Set(await licenses.locator('li span').allTextContents());
  // For browsers and for the compiler alone.
  for (const name of ['react-dom', 'react-native-web', 'graphql', 'gql.tada']) named.add(name);
  const missing = Object.keys(packages.dependencies).filter((name) => !named.has(name));
  assert.deepEqual(missing, [], 'node scripts/run.mjs licenses writes the page anew');
});

journey('signed in, About shows the user id to staff only', async (resident) => {
  const { page, sandbox, openAs } = resident;
  await openAs('Living in', '/about');
  await page.getByText('Support ID').waitFor();
  await settle(page, sandbox);
  assert.equal(await page.getByText('User ID').count(), 0);

  await sandbox.patchState('Living in', {
    user: { email: `daniel${build.addresses.staffEmailDomain}` },
  });
  await openAs('Living in', '/about');
  await page.getByRole('link', { name: 'User ID' }).getByText('user-living-in').waitFor();
});
