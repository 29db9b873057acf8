import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import { appUrl } from './app.ts';
import { eventsOf, reportsOf } from './business-events.ts';
import { chooseHome, homes } from './homes.ts';
import { asks, button, holdBack, journey, settle } from './journey.ts';
import { happens, pressInFrame } from './phone.ts';

const home = 'residency-moving-in';
const canopyConnect = '/renters-insurance/canopy-connect';
const confirmation = 'rentersInsuranceConfirmCanopyConnectConnection';
const script = '/insurer-sign-in/canopy-connect.js';

/** The app hears of the last step a moment after the press, and tells the server. */
const finish = (page: Page) =>
  Promise.all([
    page.waitForRequest((request) => asks(request, confirmation)),
    press(page, 'Continue'),
  ]);

const widget = (page: Page) => page.frameLocator('iframe');
const press = (page: Page, name: string) =>
  pressInFrame(widget(page).getByRole('button', { name }));
const password = (page: Page) => widget(page).getByLabel('Password');
const code = (page: Page) => widget(page).getByLabel('Code from the text message');
const thanks = (page: Page) =>
  page.getByRole('heading', { name: 'Thank you for connecting your insurance' });
const failure = (page: Page) => button(page, 'Refresh');

const runInWidget = (page: Page, code: string) => page.frames().at(-1)!.evaluate(code);

async function signInHalfway(page: Page) {
  await password(page).fill('secret');
  await press(page, 'Continue');
  await code(page).fill('417');
}

const conversation = '/onboarding/messages/conversation-moving-in-1';
async function openNotification(page: Page) {
  await happens(page, 'phone:link', `hearthlane:/${conversation}`);
  // A "Back" before the title comes would get lost.
  await page.waitForURL(`**${conversation}?title=*`);
}

const switchOn = (sandbox: TestSandbox, partner = 'canopy_connect') =>
  sandbox.patchState('Moving in', { features: { [`renters_insurance_${partner}`]: true } });

/** What the business hears from a partner's page. Nobody waits for it, so it may come a little later. */
async function assertHeard(sandbox: TestSandbox, partner: string, types: string[]) {
  const eventName = `renters_insurance_${partner}_frontend_events`;
  let heard: string[] = [];
  for (let tries = 0; tries < 200 && heard.length < types.length; tries++) {
    await new Promise((resolve) => setTimeout(resolve, 50));
    heard = (await eventsOf<{ type: string }>(sandbox, eventName)).map(({ type }) => type);
  }
  assert.deepEqual(heard, types);
}
const reports = async (sandbox: TestSandbox) =>
  JSON.stringify((await reportsOf(sandbox)).filter(({ path }) => path === '/monitoring'));

const standing = (sandbox: TestSandbox) => sandbox.patchState('Moving in', {});
const connections = async (sandbox: TestSandbox) =>
  Object.values((await standing(sandbox)).insurerAccounts);
const policies = async (sandbox: TestSandbox) =>
  Object.values((await standing(sandbox)).insurances[home]!.policies);

journey('a resident signs in at the insurer, and the tasks show the policy', async (way) => {
  const { page, sandbox, openAs } = way;
  await openAs('Every kind of home');
  await chooseHome(page, homes.next);
  await button(page, 'Get started').tap();
  await page.getByText('Confirm insurance coverage').tap();
  await page.getByRole('link', { name: 'Add my existing policy' }).tap();
  await password(page).fill('wrong');
  await press(page, 'Continue');
  await widget(page).getByText('That password is wrong.').waitFor();
  await signInHalfway(page);
  await sandbox.answer({ field: confirmation, answer: { none: 'before' }, times: 2 });
  await press(page, 'Continue');
  await page.getByText("We're still checking whether this went through").waitFor();
  await thanks(page).waitFor();
  await assertHeard(sandbox, 'canopy_connect', [
    'LOAD',
    'CREDS_SUBMITTED',
    'CREDS_SUBMITTED',
    'MFA_SUBMITTED',
    'AUTHENTICATION_SUCCESS',
  ]);

  await button(page, 'Rate your policy verification experience').tap();
  await page.getByRole('radio', { name: '4-star rating' }).tap();
  await button(page, 'Submit feedback').tap();
  await page.getByText('Policy under review').waitFor();
  await page.getByText('Policy confirmed').waitFor({ timeout: 40_000 });
});

journey('with the other partner, documents do as well', async (way) => {
  const { page, sandbox, openAs, open } = way;
  await switchOn(sandbox, 'measure_one');
  await openAs('Moving in', '/renters-insurance/upload');
  await press(page, 'Report an error');
  // The server confirms the connection, but its answer is lost.
  let isLost = false;
  await page.route('**/graphql', async (route) => {
    const isMeant = route.request().postData()?.includes('confirmMeasureOneConnection');
    if (isLost || !isMeant) return route.fallback();
    isLost = true;
    await route.fetch();
    return route.abort();
  });
  await press(page, 'Send documents instead');
  await thanks(page).waitFor();
  await assertHeard(sandbox, 'measure_one', ['load', 'error', 'itemsCreated']);
  assert.doesNotMatch(await reports(sandbox), /Cascade Mutual|datarequest-|token-/);
  assert.deepEqual(
    (await policies(sandbox)).map(({ source, status }) => [source, status]),
    [['MeasureOne', 'UnderReview']],
  );
  // What is next stands among the tasks, also for whoever still comes by a link.
  await button(page, 'Close').tap();
  await page.waitForURL('**/onboarding');
  await open('/renters-insurance/get-started');
  await button(page, 'Done').tap();
  await page.waitForURL('**/onboarding');

  await open(canopyConnect);
  await page.waitForURL('**/renters-insurance/get-started');
});

journey('with the network cut at the last step, nobody signs in again', async (way) => {
  const { page, sandbox, openAs } = way;
  await switchOn(sandbox);
  await openAs('Moving in', canopyConnect);
  await signInHalfway(page);
  await assertHeard(sandbox, 'canopy_connect', ['LOAD', 'CREDS_SUBMITTED']);
  await page.context().setOffline(true);
  await press(page, 'Continue');
  await failure(page).waitFor();
  await failure(page).tap();
  await failure(page).waitFor();
  assert.equal((await policies(sandbox)).length, 0);

  // The phone ends the app, without a word to it.
  const next = await page.context().newPage();
  await page.close();
  await next.context().setOffline(false);
  // What arrives before its page opens has no thanks there.
  await sandbox.answer({ field: confirmation, delay: 2_000 });
  await next.goto(appUrl + canopyConnect);
  await thanks(next).waitFor();
  assert.equal((await connections(sandbox)).length, 1);
  assert.equal((await policies(sandbox)).length, 1);
  const heard = ['LOAD', 'CREDS_SUBMITTED', 'AUTHENTICATION_SUCCESS'];
  await assertHeard(sandbox, 'canopy_connect', heard);

  // Then it is over: the next visit begins anew.
  await next.goto(appUrl + canopyConnect);
  await password(next).waitFor();
});

journey('a page in use stays, and its thanks wait for the resident', async (way) => {
  const { page, sandbox, openAs } = way;
  await switchOn(sandbox);
  await openAs('Moving in', canopyConnect);
  await signInHalfway(page);
  await runInWidget(
    page,
    `document.querySelector('form').insertAdjacentHTML('beforeend',
      '<a href="https://cascade-mutual.example/help">Help</a>');
    ReactNativeWebView.postMessage('null');`,
  );
  const [help] = await Promise.all([
    page.context().waitForEvent('page'),
    widget(page).getByRole('link', { name: 'Help' }).tap(),
  ]);
  await help.close();
  assert.equal(await code(page).inputValue(), '417');
  await openNotification(page);
  await page.emulateMedia({ colorScheme: 'dark' });
  await page.goBack();
  assert.equal(await code(page).inputValue(), '417');

  await sandbox.answer({ field: confirmation, delay: 1_500 });
  await finish(page);
  await openNotification(page);
  await settle(page, sandbox);
  assert.equal(new URL(page.url()).pathname, conversation);
  await page.goBack();
  await thanks(page).waitFor();
  assert.equal((await connections(sandbox)).length, 1);
});

journey(
  'what comes twice is confirmed once, and thanks come once',
  async ({ page, sandbox, openAs }) => {
    await switchOn(sandbox);
    await openAs('Moving in', '/renters-insurance/get-started');
    await page.getByRole('link', { name: 'Add my existing policy' }).tap();
    await signInHalfway(page);
    await sandbox.answer({ field: confirmation, delay: 1_000 });
    await runInWidget(
      page,
      `const post = ReactNativeWebView.postMessage;
    ReactNativeWebView.postMessage = (text) => [text, text].forEach((each) => post(each));
    document.querySelector('button').click();
    document.querySelector('[name=documents]').click();`,
    );
    await thanks(page).waitFor();
    await settle(page, sandbox);
    const confirmed = await sandbox.inputsOf<Record<string, string>>(confirmation);
    assert.deepEqual(
      confirmed.map(({ latestPullId }) => latestPullId),
      ['pull-1', 'pull-2'],
    );
    assert.equal((await policies(sandbox)).length, 1);
    await page.goBack();
    await page.waitForURL('**/renters-insurance/get-started');
  },
);

journey('a refusal is no success, and what breaks has a way out', async (way) => {
  const { page, sandbox, openAs } = way;
  await switchOn(sandbox);
  await sandbox.answer({ field: confirmation, answer: { problem: 'GenericProblem' }, times: 1 });
  await openAs('Moving in', canopyConnect);
  await signInHalfway(page);
  await press(page, 'Continue');
  await failure(page).waitFor();
  await assertHeard(sandbox, 'canopy_connect', ['LOAD', 'CREDS_SUBMITTED', 'MFA_SUBMITTED']);

  // An error of the server's may pass, but not for ever.
  await sandbox.answer({ field: confirmation, answer: { status: 500 } });
  await failure(page).tap();
  await signInHalfway(page);
  await press(page, 'Continue');
  await failure(page).tap();
  while ((await sandbox.timesAsked(confirmation)) < 4) await page.waitForTimeout(50);
  await failure(page).tap();
  await password(page).waitFor();
  assert.equal(await sandbox.timesAsked(confirmation), 4);
  await runInWidget(page, `ReactNativeWebView.postMessage('swordfish');`);
  await failure(page).waitFor();
  let told = '';
  while (!told.includes('message handling error - SyntaxError')) told = await reports(sandbox);
  assert.doesNotMatch(told, /swordfish/);
  await sandbox.answer({ field: script, answer: { status: 503 }, times: 1 });
  const isAsked = page.waitForRequest(`**${script}`);
  await failure(page).tap();
  await isAsked;
  await failure(page).tap();
  await password(page).waitFor();
});

journey('a slow partner can be waited for, or left', async ({ page, sandbox, openAs, open }) => {
  await switchOn(sandbox);
  await sandbox.answer({ field: script, delay: 2_000, times: 1 });
  await openAs('Moving in', canopyConnect);
  await page.getByRole('progressbar').waitFor();
  await signInHalfway(page);

  // Left at the last step: nothing opens, and the next visit finds the policy.
  const goOn = await holdBack(page, confirmation);
  await finish(page);
  await button(page, 'Cancel').tap();
  await page.waitForURL('**/renters-insurance/get-started');
  goOn();
  await settle(page, sandbox);
  assert.equal(await thanks(page).count(), 0);
  assert.equal((await policies(sandbox)).length, 1);

  await sandbox.answer({
    field: 'rentersInsuranceCanopyConnectSettings.clientScriptUrl',
    answer: { data: `${sandbox.url}${script}?after=never` },
  });
  await open(canopyConnect);
  await page.locator('iframe').waitFor({ state: 'attached' });
  await openNotification(page);
  await page.goBack();
  await page.getByRole('progressbar').waitFor();
  // A page that never came is made anew, with a connection of its own.
  while ((await connections(sandbox)).length < 3) await page.waitForTimeout(50);
  await button(page, 'Cancel').tap();
  await page.waitForURL('**/renters-insurance/get-started');
});
