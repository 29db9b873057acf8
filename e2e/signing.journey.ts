/*
 * Runs browser journeys through the tasks of moving in: signing a lease or documents in the
 * portal's frame, reviewing benefits in a popup, and returning to the tasks. A journey prepares
 * the resident's state in the sandbox, opens the hub, acts in the frame or popup, and then waits
 * for the app to show what the server now knows. Some start instead from a link that the phone
 * hands over, as when the app had ended. Many finish with `endsAt`, which proves that the way back
 * left no second hub and no frame behind.
 */
import assert from 'node:assert/strict';
import type { Page, Request } from 'playwright-core';
import { offerLease } from '../sandbox/seed/onboarding.ts';
import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import { atHome, chooseHome, homes, taskOf } from './homes.ts';
import {
  asks,
  button,
  errorPage,
  holdBack,
  hub,
  inPortal,
  journey,
  until,
  type Journey,
} from './journey.ts';
import { givePhone, happens, setAway, tapTwice } from './phone.ts';

/**
 * The residency that `open` sets in progress for a resident. The keys also limit which residents
 * the helpers accept.
 */
const residencies = {
  'Every kind of home': 'residency-every-kind-next',
  'Moving in': 'residency-moving-in',
} as const;

const begun = { onboardingStatus: 'InProgress' } as const;

/**
 * This text is still there to press after signing, so it can't tell whether a lease is signed;
 * `signed` does that.
 */
const toSign = (page: Page) => page.getByText('Sign your lease');
const signed = (page: Page) => page.getByText('Waiting for other parties to sign');
const document = (page: Page) => button(page, 'Pet addendum');
const checkingLease = (page: Page) => page.getByText('Saving your choices...');

/** Opens the app as a resident who is in the middle of their move-in tasks. */
async function open({ sandbox, openAs }: Journey, resident: keyof typeof residencies) {
  // Patched before the app opens, so that its first reading already finds the tasks begun.
  await sandbox.patchState(resident, {
    residencies: { [residencies[resident]]: begun },
  });
  await openAs(resident);
}

async function openHub(way: Journey, resident: keyof typeof residencies = 'Every kind of home') {
  await open(way, resident);
  // This resident has several homes and must choose one before there is a hub; "Moving in" gets
  // there directly.
  if (resident === 'Every kind of home') await chooseHome(way.page, homes.next);
  await hub(way.page).waitFor();
}

/** One screen at this address, and nothing of the portal: neither in front nor behind. */
async function endsAt(page: Page, path: '/onboarding' | '/onboarding/documents') {
  // The query is compared too: "/onboarding?leaseSigned=true" would not pass, so what a link
  // reported must be gone from the address.
  await page.waitForURL((url) => url.pathname + url.search === path);
  // Attached is enough, because the hub may lie hidden behind the list of documents. The count
  // below includes hidden ones for the same reason.
  await page.getByTestId('onboarding-hub-page').first().waitFor({ state: 'attached' });
  await page.locator('iframe').waitFor({ state: 'detached' });
  // Gives a late navigation time to add a second hub or another frame before they are counted.
  await page.waitForTimeout(300);
  assert.equal(await page.getByTestId('onboarding-hub-page').count(), 1);
  assert.equal(await page.locator('iframe').count(), 0);
  // A portal left in the history would appear again on going back.
  await page.goBack();
  await page.waitForTimeout(300);
  assert.equal(await page.locator('iframe').count(), 0);
}

/**
 * Changes the lease on the server only, as another party would; the app must find out by asking.
 * It reaches just the one home of this resident.
 */
const setLease = (sandbox: TestSandbox, status: string) =>
  sandbox.patchState('Every kind of home', {
    moveIns: {
      'residency-every-kind-next': { leaseDocuments: { 'lease-every-kind-next': { status } } },
    },
  });

async function openBenefits(page: Page) {
  // The popup is awaited from before the press, since it may open before the click is done.
  const [benefits] = await Promise.all([
    page.waitForEvent('popup'),
    page.getByText('Review benefits & responsibilities').click(),
  ]);
  return benefits;
}

journey('A lease that was signed shows as signed', async (way) => {
  const { page, sandbox } = way;
  await openHub(way);
  await tapTwice(toSign(page));
  // The portal reports a signature here while the server's state stays as it was, so the hub must
  // not yet claim that the lease is signed.
  await inPortal(page, 'Sign, never saved').click();
  await hub(page).waitFor();
  assert.equal(await signed(page).count(), 0);
  // The portal has been slow to save it.
  await setLease(sandbox, 'ReadyForCountersigning');
  await signed(page).waitFor();
  await endsAt(page, '/onboarding');
});

journey('A lease that was canceled is gone, and another one takes its place', async (way) => {
  const { page, sandbox } = way;
  const canceled = page.getByText('This lease has been canceled and can no longer be viewed');
  const waiting = page.getByText('Waiting for your property manager');
  // Needed for the jump of 90 seconds below.
  await page.clock.install();
  await openHub(way);
  await toSign(page).click();
  await inPortal(page, 'It was canceled').click();
  await canceled.waitFor();
  await waiting.waitFor();

  // The new lease is offered while the app is in the background, so the resident sees it only if
  // the app reads the tasks again on return.
  await setAway(page, true);
  const offered = { tasks: {}, leaseDocuments: {} };
  // Fills `offered` in place, which is why the empty task and document lists are made first.
  offerLease(offered, 'every-kind-next', false, 'another-lease');
  await sandbox.patchState('Every kind of home', {
    moveIns: { 'residency-every-kind-next': offered },
  });
  await page.clock.fastForward(90_000);
  await setAway(page, false);
  await waiting.waitFor({ state: 'detached' });
  await toSign(page).waitFor();
  await endsAt(page, '/onboarding');
});

journey('However the portal is left, the tasks are read again', async (way) => {
  const { page, sandbox } = way;
  await openHub(way);
  await toSign(page).click();
  await inPortal(page, 'Sign').waitFor();
  // The status changes while the portal is open. It is then left by the browser's way back, and
  // further down by "Close"; neither tells the app what happened, so the new text can come only
  // from reading again.
  await setLease(sandbox, 'ReadyForCountersigning');
  await page.goBack();
  await signed(page).waitFor();

  await toSign(page).click();
  await inPortal(page, 'Sign').waitFor();
  await setLease(sandbox, 'Finalized');
  await button(page, 'Close').click();
  await page.getByText('Lease is finalized').waitFor();
  await endsAt(page, '/onboarding');
});

journey('A signature that the server never hears of is asked for a few times', async (way) => {
  const { page, sandbox } = way;
  const asked = () => sandbox.timesAsked('onboardingFlowSteps');
  await page.clock.install();
  await openHub(way);
  // Questions on their way to the server. Requests without a body have no post data, hence the
  // optional call; failed ones are removed too, or `pass` would wait for them without end.
  const waiting = new Set<Request>();
  page.on('request', (request) => {
    if (request.postData()?.includes('onboardingFlowSteps')) waiting.add(request);
  });
  page.on('requestfinished', (request) => waiting.delete(request));
  page.on('requestfailed', (request) => waiting.delete(request));
  // Moves the page's clock one second at a time. The short real pause lets a request that a timer
  // has just caused get into `waiting` before the set is looked at.
  const pass = async (seconds: number) => {
    for (let second = 0; second < seconds; second += 1) {
      await page.clock.runFor(1000);
      await page.waitForTimeout(50);
      // The clock runs on only when the server has answered: two questions at a time are asked as one.
      while (waiting.size > 0) await page.waitForTimeout(20);
    }
  };
  // A second signing has to start the asking anew, not find it used up by the first.
  for (const _signing of ['first', 'second']) {
    const before = await asked();
    await happens(page, 'phone:link', 'hearthlane://onboarding?leaseSigned=true');
    // Runs until the first question, so that the nine seconds that follow are measured from there.
    while ((await asked()) === before) await pass(1);
    await pass(9);
    // With 3 questions before, 8 to 10 are accepted now. Nine more seconds must then add none,
    // which shows that the asking ends.
    const after = await asked();
    // An answer that comes meanwhile may lead to one more question.
    assert.ok(after >= before + 5 && after <= before + 7, `asked ${after - before} times`);
    await pass(9);
    assert.equal(await asked(), after);
  }
});

journey('A document that was signed shows as signed, also on the hub', async (way) => {
  const { page, sandbox } = way;
  await openHub(way);
  await tapTwice(button(page, 'Sign documents'));
  await button(page, 'Save and finish later').waitFor();
  // Opened once, they hold nobody up.
  const task = 'task-every-kind-next-Documents';
  // Asks the sandbox rather than the page: opening the list must have reached the server, although
  // nothing is signed yet.
  await until(
    page,
    async () => !(await taskOf(sandbox, 'Every kind of home', task)).actionRequired,
  );
  await document(page).click();
  await inPortal(page, 'Sign').click();
  await button(page, 'Done').waitFor();
  await page.waitForURL((url) => url.pathname + url.search === '/onboarding/documents');

  // A list that is known stays when it can't be read again.
  await document(page).click();
  await inPortal(page, 'Sign').waitFor();
  // Set only once the list has been read. Closing the portal reads it again, and that failure must
  // not take the known documents off the screen.
  await sandbox.answer({ field: 'signableDocuments', answer: { problem: 'GenericProblem' } });
  await button(page, 'Close').click();
  await document(page).waitFor();
  await button(page, 'Done').click();
  await hub(page).waitFor();
  await endsAt(page, '/onboarding');
});

journey('What happened to a document is heard once by an app that had ended', async (way) => {
  const { page } = way;
  const canceled = page.getByText('This document has been canceled and can no longer be viewed');
  // The link is handed over before the app opens, so the news is there at the very start.
  await givePhone(page, { link: 'hearthlane://onboarding/documents?documentCanceled=true' });
  await open(way, 'Moving in');
  await canceled.waitFor();
  await document(page).click();
  await inPortal(page, 'Sign').click();
  await button(page, 'Done').waitFor();
  await button(page, 'Cancel').click();
  await hub(page).waitFor();
  await button(page, 'Sign documents').click();
  await document(page).waitFor();
  // The list was left and opened again in between. A notice that still hung on the first link
  // would show a second time.
  assert.equal(await canceled.count(), 0);
  await endsAt(page, '/onboarding/documents');
});

journey('Benefits lead to the lease', async (way) => {
  const { page, sandbox } = way;
  await openHub(way, 'Moving in');
  const benefits = await openBenefits(page);
  await benefits.getByRole('button', { name: 'Confirm', exact: true }).click();
  await checkingLease(page).waitFor();
  await inPortal(page, 'Sign').click();
  await signed(page).waitFor();
  // The way back was heard twice.
  assert.equal(await sandbox.timesAsked('leaseDocumentExists'), 1);
  assert.equal(await sandbox.timesAsked('getOnboardingResideskRedirectUrls'), 1);
  await endsAt(page, '/onboarding');
});

journey('Benefits without a lease lead back to the tasks', async (way) => {
  const { page } = way;
  await openHub(way, 'Moving in');
  const benefits = await openBenefits(page);
  // Until the app has heard of it, it opens no other.
  await Promise.all([
    benefits.waitForEvent('close'),
    benefits.getByRole('button', { name: 'Decline' }).click(),
  ]);
  // That something doesn't appear can be checked only after a while; at once, the count would be
  // zero in any case.
  await page.waitForTimeout(500);
  assert.equal(await checkingLease(page).count(), 0);

  const again = await openBenefits(page);
  await again.getByRole('button', { name: 'Confirm, no lease comes' }).click();
  const notice = page.getByText("All set! We'll notify you when your lease is ready.");
  await notice.waitFor();
  // Over the messages it would cover what is being written.
  await button(page, 'Contact').click();
  await button(page, 'New message').waitFor();
  // A short limit, so that a notice which lingers over the messages fails the journey.
  await notice.waitFor({ state: 'detached', timeout: 2_000 });
  await button(page, 'Close').click();
  await endsAt(page, '/onboarding');
});

journey('Benefits whose lease can’t be looked for are reviewed again', async (way) => {
  const { page, sandbox } = way;
  const confirm = async () => {
    const benefits = await openBenefits(page);
    await benefits.getByRole('button', { name: 'Confirm', exact: true }).click();
  };
  const failure = page.getByText('Something went wrong. Please try reviewing your benefits');
  await openHub(way, 'Moving in');
  // `times: 1` uses the answer up with the first confirmation; the second meets the sandbox's
  // usual one and goes on to the lease.
  const lost = { answer: { none: 'before' }, times: 1 } as const;
  await sandbox.answer({ field: 'leaseDocumentExists', ...lost });
  await confirm();
  await failure.waitFor();
  await confirm();
  await inPortal(page, 'Sign').click();
  await signed(page).waitFor();
  assert.equal(await failure.count(), 0);
});

journey('A task that is pressed without a network says so', async (way) => {
  const { page } = way;
  await openHub(way);
  // The hub must be read while there is still a network, so that the failure belongs to the press
  // and not to the page.
  await toSign(page).waitFor();
  await page.context().setOffline(true);
  await toSign(page).click();
  await errorPage(page).waitFor();
  await page.context().setOffline(false);
  await toSign(page).click();
  await inPortal(page, 'Sign').waitFor();
});

journey('Benefits confirmed while the app had ended lead to the lease, once', async (way) => {
  const { page, sandbox } = way;
  await givePhone(page, { link: 'hearthlane://onboarding?isConfirmed=true' });
  await open(way, 'Every kind of home');
  await inPortal(page, 'Sign').click();
  await signed(page).waitFor();
  // Leaving the hub and coming back gives the old confirmation a chance to be taken for a new one.
  // The count below must still be 1 after the pause.
  await button(page, 'Sign documents').click();
  await button(page, 'Cancel').click();
  await page.waitForTimeout(500);
  assert.equal(await sandbox.timesAsked('leaseDocumentExists'), 1);
  await endsAt(page, '/onboarding');
});

journey('What was opened for one home means nothing in another', async (way) => {
  const { page, sandbox, openAs } = way;
  const [first, second] = ['530 SW Salmon Street Apt 12', '905 Westlake Avenue N Unit 307'];
  await sandbox.patchState('Moving twice', {
    residencies: { 'residency-moving-today': begun, 'residency-moving-done': begun },
  });
  await openAs('Moving twice');
  await chooseHome(page, first);
  await toSign(page).click();
  await inPortal(page, 'Sign').waitFor();
  // The home is changed while the portal of the first is still open. Its frame must go, and the
  // second home must start from its own hub.
  await atHome(page, first).click();
  await chooseHome(page, second);
  await atHome(page, second).waitFor();
  await endsAt(page, '/onboarding');
});

journey('A late page opens only for whoever still waits for it', async (way) => {
  const { page } = way;
  const late = 'getOnboardingResideskRedirectUrls';
  await openHub(way);
  // Holds back the answer with the portal's address until `goOn` is called, so that the resident
  // can be elsewhere when it comes.
  const goOn = await holdBack(page, late);
  await toSign(page).click();
  await button(page, 'Contact').click();
  await button(page, 'New message').waitFor();
  // Listened for before the release, or the answer could pass unnoticed.
  const answer = page.waitForResponse((got) => asks(got.request(), late));
  goOn();
  await answer;
  // Time for the app to act on the late answer. A frame opened now would be found by `endsAt`.
  await page.waitForTimeout(500);
  await page.goBack();
  // While requests can be held back, the browser doesn't leave the app.
  await page.unrouteAll();
  await endsAt(page, '/onboarding');
});

journey('What refuses or breaks is said, and can be tried again', async (way) => {
  const { page, sandbox } = way;
  const failure = page.getByText('Something went wrong. Please try reviewing your benefits');
  // So low a window can't show the top of the page and the card further down together, which makes
  // the scrolling below necessary.
  await page.setViewportSize({ width: 360, height: 500 });
  await openHub(way);
  // Two ways to fail, a reported problem and an answer without data; each is given once, so that
  // the next round meets its own. Being offline follows as the third.
  for (const answer of [{ problem: 'GenericProblem' }, { data: null }] as const) {
    await sandbox.answer({ field: 'onboardingSecondNatureRedirectUrl', answer, times: 1 });
    await page.getByText('Review benefits').evaluate((card) => card.scrollIntoView());
    await page.getByText('Review benefits').click();
    await failure.waitFor();
    // The failure stands above the tasks: the page has to scroll up to it.
    await page.waitForFunction(
      (text) => text && text.getBoundingClientRect().top > 0,
      await failure.elementHandle(),
    );
  }
  await page.context().setOffline(true);
  await page.getByText('Review benefits').click();
  await failure.waitFor();
  await page.context().setOffline(false);
  const benefits = await openBenefits(page);
  // Opening the page at last must also clear the old failure, not leave it standing above the
  // tasks.
  assert.equal(await failure.count(), 0);
  await benefits.close();

  await sandbox.answer({
    field: 'getOnboardingResideskRedirectUrls',
    answer: { problem: 'GenericProblem' },
    times: 1,
  });
  await toSign(page).click();
  await page.getByText('Something went wrong').waitFor();
  // The single failing answer is used up, so "Refresh" leads back to the tasks and the next press
  // opens the portal.
  await button(page, 'Refresh').click();
  await toSign(page).click();
  await inPortal(page, 'Sign').waitFor();
});

journey('The portal opens the exact page, and closes only into the app', async (way) => {
  const { page, sandbox } = way;
  // Holds an encoded slash, ampersand and percent sign: the name reads `a/b&c%`. Decoded once too
  // often on the way, the ampersand would cut it off at `a/b`, so the address must arrive exactly
  // as written.
  const exact = '/forms/documents/1?name=a%2Fb%26c%25';
  await openHub(way);
  await sandbox.answer({
    field: 'getOnboardingResideskRedirectUrls',
    answer: { data: { webRedirectUrl: '', nativeRedirectUrl: sandbox.url + exact } },
  });
  await toSign(page).click();
  await inPortal(page, 'Sign').waitFor();
  // The page is opened twice in this journey, so the latest redirect is the one to look at.
  const pageAsked = async () =>
    (await sandbox.requests()).findLast(({ path }) => path === '/oauth/redirect')?.query.url;
  assert.equal(await pageAsked(), exact);

  // As when the phone has ended the app and its resident comes back.
  await page.waitForURL('**/onboarding/webview?*');
  // Loading the address anew leaves the app only what stands in it. The added path begins with two
  // slashes, which a browser reads as another host; "Close" must lead to the hub all the same. It
  // is encoded to stay a single value of the query.
  await page.goto(`${page.url()}&dismissToPath=${encodeURIComponent('//elsewhere.example')}`);
  await inPortal(page, 'Sign').waitFor();
  assert.equal(await pageAsked(), exact);
  await button(page, 'Close').click();
  await hub(page).waitFor();
  await page.waitForURL((url) => url.pathname + url.search === '/onboarding');
});
