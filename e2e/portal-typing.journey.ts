/*
 * Checks when words in a portal page count as typed, and that the app asks before they are lost.
 * The first journey runs the tellTyping script on small made-up pages and reads its messages from
 * the page title. The others use the portal inside the app: type fills the form, a step tries to
 * leave, and keepEditing or discard answers the question. type has to finish before that step, or
 * the app may not know yet that there is something to lose.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { tellTyping, TYPED } from '../src/features/residesk/portal/tell-typing.ts';
import { atHome, chooseHome, first, homes, second, secondHome } from './homes.ts';
import { button, hub, journey, portalOf } from './journey.ts';
import { happens } from './phone.ts';

const repair = (page: Page) => portalOf(page).getByLabel('What needs repair?');
const question = (page: Page) => page.getByRole('dialog', { name: 'Leave this page?' });

/** Types into the form, and waits until the page has told the app so. */
async function type(page: Page) {
  const body = portalOf(page).locator('body');
  await body.evaluate((_body, typed) => {
    const { ReactNativeWebView: app } = window as unknown as {
      ReactNativeWebView: { postMessage: (text: string) => void };
    };
    const tell = app.postMessage;
    const isTold = new Promise<void>((resolve) => {
      app.postMessage = (text) => {
        tell(text);
        // The bare prefix means that nothing is typed; with more after it, such as the page's
        // address, something is.
        if (text.length > typed!.length && text.startsWith(typed!)) resolve();
      };
    });
    // Kept on the window, not returned: evaluate would wait for a returned promise, which only the
    // fill below can fulfil.
    Object.assign(window, { isTold });
  }, TYPED);
  await repair(page).fill('The tap drips');
  await body.evaluate(() => (window as unknown as { isTold: Promise<void> }).isTold);
}

async function keepEditing(page: Page) {
  await question(page).getByRole('button', { name: 'Keep editing' }).click();
  await question(page).waitFor({ state: 'detached' });
  assert.equal(await repair(page).inputValue(), 'The tap drips');
}
const discard = (page: Page) => question(page).getByRole('button', { name: 'Discard' }).click();

journey('what counts as typed in a page of the portal', async ({ page }) => {
  const runScript = () =>
    page.evaluate((script) => {
      const hear = (text: string) => (document.title = text);
      // The parameter hides any global of that name, so the script talks to the stub, and the
      // title holds its latest message.
      new Function('ReactNativeWebView', script)({ postMessage: hear });
    }, tellTyping);
  /** Shows a page, in which something may be entered before its script runs. */
  const show = async (body: string, enter = async () => {}, status = 200) => {
    // Routes pile up from call to call, but Playwright asks the newest first, so the latest body
    // is served.
    await page.route('**/form', (route) =>
      route.fulfill({ status, body, contentType: 'text/html' }),
    );
    await page.goto('https://harbor-view.portal.hearthlane.example/form');
    await enter();
    await runScript();
  };
  const isTyped = async (expected: boolean) => {
    // A form's fate is known a moment after it was sent.
    await page.evaluate(() => new Promise((resolve) => setTimeout(resolve)));
    // For a typed page the title is the prefix and the address, otherwise the prefix alone, so
    // even "nothing typed" has to be reported.
    assert.equal(await page.title(), TYPED + (expected ? page.url() : ''));
  };
  const field = page.locator('#field');

  // What has a value by itself.
  await show(`<textarea>Kitchen</textarea> <input value="Ana"> <input type="hidden" value="7">
    <input type="checkbox" id="field"> <input type="radio" checked> <input type="range">
    <input type="color">`);
  await isTyped(false);
  await field.check();
  await isTyped(true);
  // What counts is how the box differs from its first state, not that it was touched.
  await field.uncheck();
  await isTyped(false);

  // Before a slow page has loaded.
  await show('<input id="field">', () => field.fill('The tap drips'));
  // The words were there before the script, which still must not take them for the page's own.
  await isTyped(true);
  await field.fill('');
  await isTyped(false);

  // Words that nobody would miss.
  for (const form of [
    '<input type="search" id="field">',
    '<form role="search"><input id="field">',
  ]) {
    await show(form, () => field.fill('parking'));
    await field.fill('where to park');
    await isTyped(false);
  }

  // The page's own script has sent the form.
  await show('<form><input id="field"></form>', () => field.fill('The tap drips'));
  await page.evaluate(() => document.querySelector('form')!.replaceWith('Thank you'));
  await isTyped(false);

  // The portal sends a form back, filled in, with its mistakes.
  for (const status of [200, 422]) {
    // The same markup counts or not by its status: with 200 the value is the portal's own, with
    // 422 it is what the user had sent.
    await show('<input type="hidden" value="7"><input value="The tap drips">', undefined, status);
    await isTyped(status === 422);
  }

  // An error page has nothing to say about the page before it.
  await show('<title>Later</title>', undefined, 503);
  assert.equal(await page.title(), 'Later');
});

journey('another home takes no page in which something is typed, unless it may', async (walk) => {
  const { page, sandbox, openAs } = walk;
  await sandbox.patchState('Web portal', secondHome);
  await openAs('Web portal');
  await chooseHome(page, first);
  await type(page);
  await atHome(page, first).click();
  await chooseHome(page, second);
  await keepEditing(page);
  assert(await atHome(page, first).evaluate((address) => address === document.activeElement));
  await atHome(page, first).click();
  await chooseHome(page, first);
  // Choosing the home already shown asks nothing and keeps the words, which the next choice needs
  // for its question.
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  await atHome(page, first).click();
  await chooseHome(page, second);
  await discard(page);
  await portalOf(page).getByText('18 Pine Street, Unit 7').waitFor();
});

journey('what covers the page for a while ends no question', async (walk) => {
  const { page, openAs } = walk;
  await openAs('Web portal');
  const goTo = (name: string) => portalOf(page).getByRole('link', { name, exact: true }).click();
  const payments = portalOf(page).getByRole('heading', { name: 'Payments' });
  await goTo('Payments');
  await payments.waitFor();
  await goTo('Home');
  await repair(page).waitFor();
  // Back moves within the portal while nothing is typed. Going Home again then leaves Payments
  // behind the form, for the later Back to lead to.
  await happens(page, 'phone:back', null);
  await payments.waitFor();
  await goTo('Home');
  await repair(page).waitFor();
  await type(page);
  await portalOf(page).getByRole('link', { name: 'Open in the app' }).click();
  await button(page, 'New message').waitFor();
  await button(page, 'Close').click();
  await happens(page, 'phone:link', 'https://harbor-view.portal.hearthlane.example/payments');
  await keepEditing(page);

  // From where the phone's Back leads, nothing leads forward again.
  await happens(page, 'phone:back', null);
  await keepEditing(page);

  await portalOf(page).getByRole('link', { name: 'Sign in again' }).click();
  // The form and its words outlast this screen, so leaving by Home asks; after Discard the field
  // is empty.
  await button(page, 'Home').click();
  await keepEditing(page);
  await button(page, 'Home').click();
  await discard(page);
  await button(page, 'Home').waitFor({ state: 'detached' });
  assert.equal(await repair(page).inputValue(), '');
});

journey("the portal above a move-in's tasks asks before typed words go", async (walk) => {
  const { page, sandbox, openAs } = walk;
  await sandbox.patchState('Every kind of home', {
    residencies: { 'residency-every-kind-next': { onboardingStatus: 'InProgress' } },
  });
  await openAs('Every kind of home');
  await chooseHome(page, homes.next);
  // Puts a form into the task's page under the label that repair looks for, so type and
  // keepEditing work on it too.
  const openForm = async () => {
    await page.getByText('Sign your lease').click();
    await portalOf(page)
      .locator('main')
      .evaluate((main) => (main.innerHTML = '<label>What needs repair?<input></label>'));
    await type(page);
  };
  const close = () => button(page, 'Close').click();
  const goBack = () => page.goBack();
  // Each way out is refused once and then accepted; the hub must be back before the form can be
  // opened again.
  for (const leave of [close, goBack]) {
    await openForm();
    await leave();
    await keepEditing(page);
    await leave();
    await discard(page);
    await hub(page).waitFor();
  }

  // The page itself knows when it is done.
  await openForm();
  // Typed words are still there, yet no question is answered here: the frame has to go without
  // one.
  await portalOf(page)
    .locator('body')
    .evaluate(() => void (location.href = 'hearthlane://onboarding'));
  await page.locator('iframe').waitFor({ state: 'detached' });
});
