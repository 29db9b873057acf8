import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import { eventsOf } from './business-events.ts';
import { atHome, chooseHome, homes, taskOf } from './homes.ts';
import {
  button,
  errorPage,
  holdFirst,
  hub,
  inPortal,
  journey,
  portalOf,
  settle,
  until,
  type Journey,
} from './journey.ts';
import { happens, tapTwice } from './phone.ts';

const begun = { onboardingStatus: 'InProgress' } as const;
const movingIn = 'residency-moving-in';
const next = 'residency-every-kind-next';

const toReview = (page: Page) => page.getByText('Review move-in charges');
const toPay = (page: Page) => page.getByText('Pay move-in charges');
const learnMore = (page: Page) => button(page, 'Learn more about Obligo');
const skip = (page: Page) => button(page, 'Skip and review full deposit');
const withPartner = (page: Page, name: string) =>
  page
    .frameLocator('iframe[title="Security Deposit Alternative"]')
    .getByRole('button', { name, exact: true });

/** To the hub of a home without a gate, whose deposit a partner may stand in for. */
async function openReview({ page, sandbox, openAs }: Journey) {
  await sandbox.patchState('Moving in', { residencies: { [movingIn]: begun } });
  await openAs('Moving in');
  await toReview(page).waitFor();
}

/** To the hub of a home whose charges have to be paid. */
async function openCharges({ page, sandbox, openAs }: Journey) {
  await sandbox.patchState('Every kind of home', { residencies: { [next]: begun } });
  await openAs('Every kind of home');
  await chooseHome(page, homes.next);
}

const isDone = { status: 'Complete', actionRequired: false } as const;

/** To the hub of a home where all is done but the charges, which have to be paid. */
async function openLastTask({ page, sandbox, openAs }: Journey) {
  const { moveIns } = await sandbox.patchState('Moving in', {});
  const others = Object.entries(moveIns[movingIn]?.tasks ?? {}).filter(
    ([, { name }]) => name !== 'SecurityDeposit',
  );
  await sandbox.patchState('Moving in', {
    residencies: { [movingIn]: begun },
    moveInCharges: { [movingIn]: { gatingActive: true } },
    moveIns: { [movingIn]: { tasks: Object.fromEntries(others.map(([id]) => [id, isDone])) } },
  });
  await openAs('Moving in');
  await page.getByText('Remaining balance due on').waitFor();
}

/** Through the intro to the partner's flow, past the sign that stands before it. */
async function openPartner(page: Page) {
  await toReview(page).or(toPay(page)).click();
  await learnMore(page).click();
  await withPartner(page, 'Sign up').waitFor();
  await page.clock.fastForward(5000);
  await page.getByText("You're on the way to Obligo").waitFor({ state: 'detached' });
}

/** What the app has made of the tasks, in its order. */
const changes = async (sandbox: TestSandbox) =>
  (await sandbox.requestsFor('updateOnboardingFlowStep')).map(
    ({ variables }) => (variables as { status: string }).status,
  );

const chargesTask = (sandbox: TestSandbox) =>
  taskOf(sandbox, 'Moving in', 'task-moving-in-SecurityDeposit');

const isReviewed = async (sandbox: TestSandbox) =>
  (await chargesTask(sandbox)).status === 'Complete';

type PartnerEvent = { type: string; flow_id: string; data?: unknown };

const partnerEvents = (sandbox: TestSandbox) =>
  eventsOf<PartnerEvent>(sandbox, 'security_deposit_alternative_obligo_widget_events');

journey('Charges are due by their day, and done once they are paid', async (way) => {
  const { page, sandbox } = way;
  await openCharges(way);
  await page.getByText(/^Remaining balance due on \d+\/\d+$/).waitFor();
  await tapTwice(toPay(page));
  await inPortal(page, 'Pay all').click();
  await hub(page).waitFor();
  await page.getByText('Remaining balance').waitFor({ state: 'detached' });
  assert.equal(await sandbox.timesAsked('getOnboardingResideskRedirectUrls'), 1);
  assert.deepEqual(await changes(sandbox), []);
  await toPay(page).click();
  await portalOf(page).getByText('Nothing is due').waitFor();
  await settle(page, sandbox);
  assert.deepEqual(await changes(sandbox), ['Complete']);
});

journey('Whoever declines the partner finishes once the deposit is paid', async (way) => {
  const { page, sandbox } = way;
  const finish = button(page, 'Finish move-in');
  await openLastTask(way);
  await toPay(page).click();
  await skip(page).click();
  await inPortal(page, 'Pay all').waitFor();
  await button(page, 'Close').click();
  await hub(page).waitFor();
  await settle(page, sandbox);
  assert.equal((await chargesTask(sandbox)).actionRequired, false);
  assert.equal(await finish.count(), 0);
  // Charges that can't be read hold nobody.
  const field = 'goodFundsGateStatus';
  await sandbox.answer({ field, answer: { problem: 'GenericProblem' } });
  await page.reload();
  await finish.waitFor();
  await sandbox.answer({ field });
  await page.reload();

  await toPay(page).click();
  await skip(page).click();
  await inPortal(page, 'Pay all').click();
  await finish.waitFor();
});

journey('Charges that somebody else has paid are done here too', async (way) => {
  const { page, sandbox } = way;
  await page.clock.install();
  await openLastTask(way);
  await settle(page, sandbox);
  await sandbox.patchState('Moving in', {
    moveInCharges: { [movingIn]: { isPaid: true } },
    moveIns: { [movingIn]: { tasks: { 'task-moving-in-SecurityDeposit': isDone } } },
  });
  await page.clock.fastForward(60_000);
  await button(page, 'Finish move-in').waitFor();
});

journey('Charges are read again in their time, while the tasks are in front', async (way) => {
  const { page, sandbox } = way;
  const asked = () => sandbox.timesAsked('goodFundsGateStatus');
  const pass = async (seconds: number) => {
    for (let second = 0; second < seconds; second += 1) await page.clock.runFor(1000);
    await page.waitForTimeout(300);
  };
  await sandbox.patchState('Every kind of home', {
    moveInCharges: { [next]: { readyAt: Date.now() + 3_600_000 } },
  });
  await page.clock.install();
  await openCharges(way);
  await page.getByText('Charges are pending').waitFor();
  for (const [seconds, times] of [
    [3, 2],
    [120, 3],
  ] as const) {
    await pass(seconds);
    await until(page, async () => (await asked()) >= times);
    await settle(page, sandbox);
    assert.equal(await asked(), times);
  }
  await button(page, 'Contact').click();
  await button(page, 'New message').waitFor();
  await pass(70);
  assert.equal(await asked(), 3);
});

journey('Whatever fails, the charges can be opened', async (way) => {
  const { page, sandbox } = way;
  const unknown = page.getByText('Unable to show all charges because of a networking issue.');
  for (const field of ['goodFundsGateStatus', 'securityDepositAlternativeSettings']) {
    await sandbox.answer({ field, answer: { problem: 'GenericProblem' } });
  }
  await openCharges(way);
  await unknown.waitFor();
  const refusal = { answer: { problem: 'GenericProblem' }, times: 1 } as const;
  await sandbox.answer({ field: 'getOnboardingResideskRedirectUrls', ...refusal });
  await toPay(page).click();
  await errorPage(page).waitFor();
  await button(page, 'Refresh').click();
  await toPay(page).click();
  await inPortal(page, 'Pay all').waitFor();
});

journey('Charges are reviewed once they are seen', async (way) => {
  const { page, sandbox } = way;
  const field = 'getOnboardingResideskRedirectUrls';
  await sandbox.patchState('Moving in', { moveInCharges: { [movingIn]: { partnerScript: null } } });
  await openReview(way);
  await sandbox.answer({ field, answer: { status: 503 }, times: 1 });
  await toReview(page).click();
  await errorPage(page).waitFor();
  assert.deepEqual(await changes(sandbox), []);
  await button(page, 'Refresh').click();
  await toReview(page).click();
  await inPortal(page, 'Pay all').waitFor();
  await settle(page, sandbox);
  assert.deepEqual(await changes(sandbox), ['Complete']);
});

journey('Whoever signs up with the partner has nothing left to review', async (way) => {
  const { page, sandbox } = way;
  await page.clock.install();
  await openReview(way);
  await openPartner(page);
  await withPartner(page, 'Go on').click();
  await withPartner(page, 'Stumble').click();
  // Nobody waits for another session.
  await sandbox.answer({
    field: 'securityDepositAlternativeCreateObligoSession',
    answer: { status: 503 },
    times: 1,
  });
  await withPartner(page, 'Sign up').click();
  await hub(page).waitFor();
  await until(page, () => isReviewed(sandbox));
  await settle(page, sandbox);
  assert.equal(await errorPage(page).count(), 0);
  assert.deepEqual(await changes(sandbox), ['InProgress', 'Complete']);

  const [opened, ...events] = await partnerEvents(sandbox);
  const flow = opened?.flow_id;
  const message = { eventType: 'onError', error: 'The partner has stumbled.', step: 'sign' };
  assert.deepEqual(events, [
    { type: 'onProgress', flow_id: flow },
    { type: 'onError', data: message, flow_id: flow },
    { type: 'onComplete', flow_id: flow },
  ]);
});

journey('An older request takes no sign-up back', async (way) => {
  const { page, sandbox } = way;
  await page.clock.install();
  await openReview(way);
  const goOn = await holdFirst(page, 'mutation updateOnboardingFlowStep');
  await openPartner(page);
  await withPartner(page, 'Sign up').click();
  await hub(page).waitFor();
  await page.waitForTimeout(500);
  goOn();
  await until(page, () => isReviewed(sandbox));
  await settle(page, sandbox);
  assert.ok(await isReviewed(sandbox));
});

journey('Charges that became due overnight stay to be paid', async (way) => {
  const { page, sandbox } = way;
  await sandbox.patchState('Moving in', { moveInCharges: { [movingIn]: { partnerScript: null } } });
  await openReview(way);
  await settle(page, sandbox);
  await sandbox.patchState('Moving in', { moveInCharges: { [movingIn]: { gatingActive: true } } });
  await toReview(page).click();
  await inPortal(page, 'Pay all').waitFor();
  await settle(page, sandbox);
  await button(page, 'Close').click();
  await toPay(page).waitFor();
  assert.equal((await chargesTask(sandbox)).actionRequired, true);
});

const noOffers = {
  'Residents whom the partner doesn’t take': { problem: 'IneligibleUserProblem' },
  'Residents whose partner has trouble': { error: 'OOPS' },
} as const;
for (const [whose, answer] of Object.entries(noOffers)) {
  journey(`${whose} still get to the payment`, async (way) => {
    const { page, sandbox } = way;
    await sandbox.answer({ field: 'securityDepositAlternativeObligoEligibility', answer });
    // The words don't wait for the partner's picture either.
    await page.route('**/offer.svg', (route) => route.abort());
    await openReview(way);
    await toReview(page).click();
    await page.getByText('We partnered to reduce your costs at move-in').waitFor();
    await skip(page).click();
    await inPortal(page, 'Pay all').waitFor();
  });
}

journey('Only a payment does what has to be paid', async (way) => {
  const { page, sandbox } = way;
  await sandbox.patchState('Moving in', { moveInCharges: { [movingIn]: { gatingActive: true } } });
  await page.clock.install();
  await sandbox.patchState('Moving in', { residencies: { [movingIn]: begun } });
  await way.openAs('Moving in');
  await openPartner(page);
  await withPartner(page, 'Sign up').click();
  await hub(page).waitFor();
  await settle(page, sandbox);
  assert.deepEqual(await changes(sandbox), ['InProgress']);
});

journey('Whoever leaves or declines the partner gets back, or to the payments', async (way) => {
  const { page, sandbox } = way;
  await page.clock.install();
  await openReview(way);
  await openPartner(page);
  await withPartner(page, 'Leave without a word').click();
  await hub(page).waitFor();
  // Nothing has been reviewed or signed.
  assert.deepEqual(await chargesTask(sandbox), { status: 'InProgress', actionRequired: false });

  // The flow closes itself too, which must not close the payments.
  await openPartner(page);
  await withPartner(page, 'No, thank you').click();
  await inPortal(page, 'Pay all').waitFor();
  await page.waitForTimeout(500);
  assert.equal(await page.getByTestId('move-in-charges-home-page').count(), 0);
  await button(page, 'Close').click();
  await hub(page).waitFor();

  await toReview(page).click();
  await tapTwice(skip(page));
  await inPortal(page, 'Pay all').click();
  await hub(page).waitFor();
  assert.equal(await sandbox.timesAsked('onboardingResideskRedirectUrls'), 2);

  const ends = (await partnerEvents(sandbox)).filter(({ data }) => data);
  assert.deepEqual(
    ends.map(({ type, data }) => [type, data]),
    [
      ['onClose', { step: 'unknown' }],
      ['onOptOut', { step: 'offer' }],
      ['onClose', { step: 'offer' }],
    ],
  );
  assert.notEqual(ends[0]?.flow_id, ends[1]?.flow_id);
});

journey('A partner who breaks keeps nobody from paying', async (way) => {
  const { page, sandbox } = way;
  const partnerScript = '/obligo/missing.js';
  await sandbox.patchState('Moving in', { moveInCharges: { [movingIn]: { partnerScript } } });
  await page.clock.install();
  await openReview(way);
  await toReview(page).click();
  await learnMore(page).click();
  const onTheWay = page.getByText("You're on the way to Obligo");
  await errorPage(page).waitFor();
  await sandbox.patchState('Moving in', {
    moveInCharges: { [movingIn]: { partnerScript: '/obligo/sdk.js' } },
  });
  await button(page, 'Refresh').click();
  await withPartner(page, 'Sign up').waitFor();
  await page.clock.runFor(6000);
  await onTheWay.waitFor({ state: 'detached' });
  await button(page, 'Cancel').click();
  await hub(page).waitFor();
  await sandbox.answer({ field: 'updateOnboardingFlowStep', answer: { status: 503 } });
  await toReview(page).click();
  await skip(page).click();
  await inPortal(page, 'Pay all').waitFor();
});

journey('An offer closes with its home', async (way) => {
  const { page, sandbox, openAs } = way;
  const [first, second] = ['530 SW Salmon Street Apt 12', '905 Westlake Avenue N Unit 307'];
  await sandbox.patchState('Moving twice', {
    residencies: { 'residency-moving-today': begun, 'residency-moving-done': begun },
    moveInCharges: {
      'residency-moving-today': {
        gatingActive: false,
        isPaid: false,
        partnerScript: '/obligo/sdk.js',
      },
    },
    moveIns: {
      'residency-moving-today': {
        tasks: { 'task-moving-today-SecurityDeposit': { status: 'Pending', actionRequired: true } },
      },
    },
  });
  await page.clock.install();
  await openAs('Moving twice');
  await chooseHome(page, first);
  await openPartner(page);
  await happens(page, 'phone:link', 'hearthlane://onboarding?residencyId=unit-moving-done');
  await atHome(page, second).waitFor();
  await hub(page).waitFor();
  await page.getByTestId('move-in-charges-home-page').waitFor({ state: 'detached' });
});
