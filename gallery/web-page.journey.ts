import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { closeBrowser, galleryUrl, openPhone } from '../e2e/app.ts';
import { startTestSandbox } from '../sandbox/testing/sandbox-client.ts';

after(closeBrowser);

async function openPartner(mood: string) {
  const sandbox = await startTestSandbox();
  const page = await openPhone(undefined);
  page.setDefaultTimeout(10_000);
  await page.goto(`${galleryUrl}/web-page?servers=${sandbox.url}`);
  const choose = (name: string) => page.getByRole('button', { name, exact: true }).click();
  if (mood !== 'html') await choose(mood);
  return {
    page,
    sandbox,
    choose,
    partner: page.frameLocator('iframe[title=Partner]'),
    decided: (text: string) => page.getByRole('status').getByText(text, { exact: true }).waitFor(),
    close: async () => {
      await page.context().close();
      await sandbox.stop();
    },
  };
}

test('Whatever a partner does ends in what the screen decided', async () => {
  const { page, choose, decided, partner, close } = await openPartner('answers');
  await partner.getByRole('button', { name: 'Finish' }).click();
  await decided('Confirmed');
  await partner.getByText('Heard: {"thanks":"finished"}').waitFor();

  for (const [mood, decision] of [
    ['refuses', 'The partner says no'],
    ['late', 'It takes too long'],
    ['broken', 'The partner is out of order 503'],
    ['offline', 'No connection'],
  ] as const) {
    await choose(mood);
    await decided(decision);
  }
  assert.equal(await page.getByRole('progressbar').count(), 0);
  await close();
});
