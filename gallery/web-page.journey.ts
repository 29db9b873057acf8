/*
 * Plays a partner's page inside a frame of the gallery against a sandbox server, and checks what
 * the screen around it decides. Each test begins with openPartner, which sets the partner's mood
 * and hands out the frame, the helpers and a close function. Decisions are read from the text of
 * the status element, while the partner's own page is reached through the frame.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { galleryUrl, openGalleryPage } from '../e2e/app.ts';
import { startTestSandbox } from '../sandbox/testing/sandbox-client.ts';

/**
 * Starts a sandbox for this test alone and passes its address to the page in the query. The mood
 * is the name of a button on the page; 'html' presses none and leaves the page as it opens. The
 * caller has to call close at the end, or the page and the sandbox stay open.
 */
async function openPartner(mood: string) {
  const sandbox = await startTestSandbox();
  const page = await openGalleryPage();
  page.setDefaultTimeout(15_000);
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
      // The page goes first, so it doesn't call a server that has already stopped.
      await page.close();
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
  // Once a decision has been made, nothing may still look as if it were loading.
  assert.equal(await page.getByRole('progressbar').count(), 0);
  await close();
});

test('A frame inside the partner’s page is not the partner', async () => {
  const { page, decided, partner, close } = await openPartner('foreign');
  await partner.frameLocator('iframe').getByRole('heading', { name: 'Win a prize' }).waitFor();
  // An absence can't be waited for, so the inner frame gets a moment in which a wrong confirmation
  // could appear. The partner's own button then shows that the real one is still heard.
  await page.waitForTimeout(200);
  assert.equal(await page.getByText('Confirmed').count(), 0);
  await partner.getByRole('button', { name: 'Finish' }).click();
  await decided('Confirmed');
  await close();
});

test('A partner lets in who comes with the app’s headers', async () => {
  const { sandbox, partner, close } = await openPartner('members');
  await partner.getByRole('heading', { name: 'Your partner' }).waitFor();
  const asked = (await sandbox.requests()).filter(({ path }) => path === '/partner/members');
  // If no such request came, the left side is undefined and the comparison fails with a plain
  // message.
  assert.equal(asked[0]?.headers.authorization, 'Bearer token');
  await close();
});

test('Each way out of a page is asked about', async () => {
  const { choose, decided, partner, close } = await openPartner('answers');
  await partner.getByRole('link', { name: 'Wallet' }).click();
  // A link with a scheme of its own doesn't open in the frame; the status names its full address,
  // the query included.
  await decided('Not in here: partner-app://wallet');

  await partner.getByRole('link', { name: 'Back to the app' }).click();
  await decided('Not in here: hearthlane://onboarding?signed=true');

  await partner.getByRole('link', { name: 'Terms' }).click();
  await partner.getByRole('heading', { name: 'Terms' }).waitFor();
  await choose('Load anew');
  await partner.getByRole('heading', { name: 'Your partner' }).waitFor();

  await partner.getByRole('link', { name: 'Prices' }).click();
  await decided('No connection');
  // After the failed link, loading anew must bring back the partner's first page.
  await choose('Load anew');
  await partner.getByRole('heading', { name: 'Your partner' }).waitFor();
  await close();
});

test('A page given as HTML stands apart from the app, and stays as it is until it is loaded anew', async () => {
  const { page, choose, decided, partner, close } = await openPartner('html');
  await decided('The page is ready');
  await partner.getByText('Card of </script>').waitFor();
  // An opaque origin reads as the string 'null'. The browser then treats the framed page as
  // foreign to the app, so it can't reach the app's document.
  assert.equal(await partner.locator('html').evaluate(() => origin), 'null');

  const field = partner.getByLabel('Number');
  await field.fill('4111');
  // The typed number is the probe: it would be lost if the change of theme loaded the page again,
  // and it has to be lost after "Load anew".
  await choose('Dark theme');
  assert.equal(await field.inputValue(), '4111');

  await choose('Load anew');
  await page.waitForFunction(() => document.querySelector('[role=status]')?.textContent);
  assert.equal(await field.inputValue(), '');
  await close();
});
