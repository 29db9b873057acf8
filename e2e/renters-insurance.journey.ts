/*
 * Follows residents through the renters insurance task: where it leads them, what it warns of on
 * leaving, and what its card in the onboarding hub says. A journey describes a standing, that is,
 * policies, lease and flags, writes it into the sandbox with isAt or a patch, and then opens the
 * task or moves the clock so that the app reads it. The standing has to be written before the app
 * asks, or the page shows the one before.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { CoveragePolicy } from '../sandbox/seed/renters-insurance.ts';
import type { Patch, TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import { eventsOf } from './business-events.ts';
import { taskOf } from './homes.ts';
import { asks, journey, settle, until } from './journey.ts';
import { givePhone, happens, tapTwice } from './phone.ts';

/**
 * The same id is the key under insurances, residencies and move-ins, so all patches of the
 * standing meet at one home.
 */
const home = 'residency-moving-in';
const fromTasks = '/renters-insurance/get-started?ref=onboarding';

/**
 * A complete, active policy, in which whatever is given replaces the default because it is spread
 * last: `policy({ status: 'Processing' })` differs in its status alone.
 */
const policy = (known: Partial<CoveragePolicy>): CoveragePolicy => ({
  id: 'policy-1',
  source: 'SmartScan',
  status: 'Active',
  number: 'HO4-7731',
  startDate: '2027-03-01',
  nonComplianceReasons: [],
  tenantNames: ['Maya Okafor'],
  uploadedOn: '2027-02-01T10:00:00Z',
  ...known,
});
/**
 * Derived from what patchState returns, so a change to the sandbox's state shows up here as a type
 * error.
 */
type Insurance = Awaited<ReturnType<TestSandbox['patchState']>>['insurances'][string];
type Standing = { insurance?: Patch<Insurance>; flags?: Record<string, boolean> };

/**
 * What isn't given becomes an empty patch, which leaves that part of the state alone. Standings
 * therefore add up until the sandbox is reset.
 */
const isAt = (sandbox: TestSandbox, { insurance = {}, flags = {} }: Standing) =>
  sandbox.patchState('Moving in', { insurances: { [home]: insurance }, features: flags });
/**
 * Always under the same key, so a second call changes the policy on file instead of adding
 * another.
 */
const onFile = (known: Partial<CoveragePolicy>) => ({ policies: { 'policy-1': policy(known) } });

/** The first policy is good, the second isn't. */
const faultySince = {
  policies: {
    'policy-1': policy({ source: 'Wardella' }),
    'policy-2': policy({ id: 'policy-2', status: 'Invalid', uploadedOn: '2027-02-02T10:00:00Z' }),
  },
};

const requirement = (page: Page) => page.getByText('Your lease requires proof of $100k');
const warning = (page: Page) => page.getByText('Liability insurance missing');
const close = (page: Page) => page.getByRole('button', { name: 'Cancel' });
/** By now the app also knows whether to warn whoever leaves. */
async function closeAtLeisure(page: Page, sandbox: TestSandbox) {
  await requirement(page).waitFor();
  await settle(page, sandbox);
  // The second tap mustn't do anything more than the first, such as answering or skipping the
  // warning.
  await tapTwice(close(page));
}
/**
 * The pattern needs a slash before the word at the very end, so an address that only has
 * `ref=onboarding` in its query doesn't count.
 */
const isHome = (page: Page) => page.waitForURL('**/onboarding');

const noProof = { renters_insurance_tpi: false };
const noPurchase = { lease: { rentersInsuranceAllowed: false } };

journey(
  'the insurance task leads residents to where they stand',
  async ({ page, openAs, open, sandbox }) => {
    // Each standing stands beside the address it should lead to. With a good policy the source
    // decides on the page of thanks; an upload leads to its own policy, and of two policies the
    // later, faulty one is shown.
    const ways: [Standing, string][] = [
      [
        { insurance: onFile({ source: 'CanopyConnect' }) },
        '/canopy-connect/confirmation?ref=onboarding-redirect',
      ],
      [
        { insurance: onFile({ source: 'MeasureOne' }) },
        '/measure-one/confirmation?ref=onboarding-redirect',
      ],
      [
        { insurance: onFile({ source: 'Wardella' }) },
        '/buy/standard/confirmation?ref=onboarding-redirect',
      ],
      [
        { insurance: onFile({ status: 'Processing' }) },
        '/upload/standard/policy-1?ref=onboarding-redirect',
      ],
      [{ insurance: faultySince }, '/upload/standard/policy-2?ref=onboarding-redirect'],
      [{ flags: noProof }, '/buy'],
    ];
    await openAs('Moving in');
    for (const [standing, way] of ways) {
      // Otherwise the policies of the former rounds would still be on file when a later one is
      // tried.
      await sandbox.reset();
      await isAt(sandbox, standing);
      await open(fromTasks);
      // Compares path and query together, and only their beginning, so `/buy` also allows for what
      // the app appends to it.
      await page.waitForURL((url) =>
        (url.pathname + url.search).startsWith(`/renters-insurance${way}`),
      );
    }
    // A policy that has ended doesn't lead to the page that thanks for it.
    await sandbox.reset();
    await isAt(sandbox, { insurance: onFile({ source: 'Wardella', status: 'Cancelled' }) });
    await open(fromTasks);
    await requirement(page).waitFor();

    await sandbox.reset();
    // With neither a purchase nor a proof to offer, the task has nothing to show and leads back to
    // the hub.
    await isAt(sandbox, { insurance: noPurchase, flags: noProof });
    await open(fromTasks);
    await isHome(page);
  },
);

journey('a link launches the app at the task, with the hub below', async (way) => {
  const { page, sandbox, openAs } = way;
  // Given before the app opens, because this link is what launches it.
  await givePhone(page, { link: 'hearthlane://renters-insurance?ref=mail' });
  await openAs('Moving in');
  await page.waitForURL('**/renters-insurance/get-started?ref=mail');
  await closeAtLeisure(page, sandbox);
  await page.getByRole('button', { name: 'OK' }).tap();
  // The app never passed through the hub on its way in, yet leaving has to end there.
  await isHome(page);
});

journey(
  'residents who need insurance are told before they leave, once',
  async ({ page, openAs, sandbox }) => {
    await openAs('Moving in', fromTasks);
    await closeAtLeisure(page, sandbox);
    await warning(page).waitFor();
    // The update that the next check counts must go out once, however often the button is hit.
    await tapTwice(page.getByRole('button', { name: 'OK' }));
    await isHome(page);
    await warning(page).waitFor({ state: 'hidden' });
    assert.equal(await sandbox.timesAsked('rentersInsuranceUpdateOnboarding'), 1);
    const visit = { data: {}, path: '/renters-insurance/get-started', ref: 'onboarding' };
    // One visit in all, with the reference taken out of the address and recorded on its own.
    assert.deepEqual(await eventsOf(sandbox, 'renters_insurance_visit'), [visit]);
  },
);

journey(
  'nobody is told that something is missing which they have just got',
  async ({ page, openAs, open, sandbox }) => {
    await openAs('Moving in', fromTasks);
    await requirement(page).waitFor();
    await page.getByRole('link', { name: 'Upload existing policy' }).tap();
    await page.waitForURL('**/renters-insurance/upload**');

    // The phone believes what it knew before: the server's answer is late.
    await isAt(sandbox, { insurance: onFile({ status: 'UnderReview', tenantNames: [] }) });
    // Both queries answer two seconds late, once, so the page that comes back has only its old
    // knowledge of no policy to go by.
    for (const field of ['rentersInsuranceOccupancyCoverage', 'rentersInsuranceCoveragePolicies']) {
      await sandbox.answer({ field, delay: 2_000, times: 1 });
    }
    await page.goBack();
    await requirement(page).waitFor();
    // Closed without waiting for the app to settle, unlike in closeAtLeisure: the answers are
    // still on their way, and a warning now would be wrong.
    await close(page).tap();
    await isHome(page);
    // This looks once and doesn't wait, so it has to come after the arrival at the hub.
    assert.equal(await warning(page).isVisible(), false);

    const standings = [
      ['UnderReview', 'We need a little more time to review your policy'],
      ['Active', "You're already covered"],
    ] as const;
    for (const [status, progress] of standings) {
      await isAt(sandbox, { insurance: onFile({ status, tenantNames: ['Maya Okafor'] }) });
      await open('/renters-insurance/get-started');
      await page.getByText(progress).waitFor();
    }
  },
);

journey(
  'another home closes the insurance of this one without a word',
  async ({ page, openAs }) => {
    await openAs('Moving twice', fromTasks);
    await requirement(page).waitFor();
    // Selecting another home takes the page away. That isn't the resident leaving the task, so no
    // warning may come up.
    await happens(page, 'phone:link', 'hearthlane://onboarding?residencyId=unit-moving-done');
    await isHome(page);
    assert.equal(await warning(page).isVisible(), false);
    // There a policy has been bought.
    await happens(page, 'phone:link', 'hearthlane://renters-insurance?ref=onboarding');
    await page.waitForURL('**/renters-insurance/buy/standard/confirmation**');
  },
);

journey(
  'a first answer that fails shows the error page, and Refresh the task',
  async ({ page, openAs, sandbox }) => {
    const field = 'rentersInsuranceOccupancyCoverage';
    // Without a number of times the problem stays until the reset below, so the app's own further
    // tries fail as well.
    await sandbox.answer({ field, answer: { problem: 'GenericProblem' } });
    await openAs('Moving in', fromTasks);
    const refresh = page.getByRole('button', { name: 'Refresh' });
    await refresh.waitFor();
    // Has to come before the tap, or Refresh would meet the same problem again.
    await sandbox.reset();
    await page.route('**/megaphone2.svg', (route) => route.abort());
    await refresh.tap();
    // Without its picture, the page says the same.
    await requirement(page).waitFor();
  },
);

journey(
  'a lease that includes insurance says what it covers',
  async ({ page, openAs, open, sandbox }) => {
    // As long as the lease includes no insurance, this page has nothing to tell and leads to the
    // hub.
    await openAs('Moving in', '/renters-insurance/info');
    await isHome(page);
    // inHub is declared further down. It is read after the first awaits, when the whole module has
    // been evaluated.
    await sandbox.patchState('Moving in', inHub);
    await isAt(sandbox, { insurance: { lease: { leaseEnabledInsuranceAllowed: true } } });
    await open();
    await page.getByText('Review insurance coverage').tap();
    await page.getByText('for $12.50 a month').waitFor();
    await page.getByText('$100,000 in liability protection').waitFor();
    await page.getByRole('button', { name: 'Continue' }).tap();
    await isHome(page);
  },
);

const inHub = { residencies: { [home]: { onboardingStatus: 'InProgress' as const } } };
/**
 * Adds the begun task to the hub's standing. The card can then be met with a status right away,
 * without a first visit to the task.
 */
const hasBegun = {
  ...inHub,
  moveIns: {
    [home]: { tasks: { 'task-moving-in-RentersInsurance': { status: 'InProgress' as const } } },
  },
};
/**
 * The name of the button starts with the title and goes on with the rest of the card, which
 * changes with the standing.
 */
const card = (page: Page) => page.getByRole('button', { name: /^Confirm insurance coverage/ });

journey(
  'the card of the task says what is missing, and leads on',
  async ({ page, openAs, sandbox }) => {
    // Before the app starts, so that the steps of 16 seconds below move the timer by which the
    // card asks again.
    await page.clock.install();
    // The purchase on one screen is for homes in which a policy can be bought.
    await sandbox.patchState('Moving in', {
      ...inHub,
      insurances: { [home]: noPurchase },
      features: { renters_insurance_single_step_buy_flow: true },
    });
    await openAs('Moving in');
    await card(page).tap();
    await closeAtLeisure(page, sandbox);
    await page.getByRole('button', { name: 'OK' }).tap();
    await card(page).getByText('No policy on file').waitFor();

    await isAt(sandbox, { insurance: onFile({ status: 'Processing' }) });
    await page.clock.fastForward(16_000);
    await card(page).getByText('Policy under review').waitFor();
    // The resident's own policy is good now, but somebody else in the home isn't covered, so the
    // card doesn't say confirmed until the co-resident is as well.
    await isAt(sandbox, { insurance: onFile({ status: 'Active' }) });
    await page.clock.fastForward(16_000);
    await card(page).getByText('Coverage needed from others').waitFor();
    await isAt(sandbox, { insurance: { coResidents: { 'Tomás Rivera': { isCovered: true } } } });
    await page.clock.fastForward(16_000);
    await card(page).getByText('Policy confirmed').waitFor();
    const task = 'task-moving-in-RentersInsurance';
    // The card can be ahead of the server, so the task's status is polled until it is complete
    // there too.
    await until(page, async () => (await taskOf(sandbox, 'Moving in', task)).status === 'Complete');
  },
);

journey('where one buys on one screen, the task leads there, whatever is on file', async (way) => {
  const { page, openAs, sandbox } = way;
  await sandbox.patchState('Moving in', hasBegun);
  const flags = { renters_insurance_single_step_buy_flow: true };
  // The same policy leads to its upload page in the first journey; the flag alone makes the
  // difference.
  await isAt(sandbox, { insurance: onFile({ status: 'Processing' }), flags });
  await openAs('Moving in');
  await card(page).getByText('Policy under review').tap();
  // The star doesn't reach past a slash: the query may follow, but a page below this one, such as
  // a confirmation, wouldn't match.
  await page.waitForURL('**/renters-insurance/buy*');
});

journey('whoever is covered reads so wherever a second policy can be bought', async (way) => {
  const { page, openAs, open, sandbox } = way;
  const covered = page.getByText("You're already covered");
  await isAt(sandbox, { insurance: onFile({ source: 'CanopyConnect' }) });
  await openAs('Moving in', '/renters-insurance/buy');
  await page.getByRole('heading', { name: 'Is this the address' }).waitFor();
  await covered.waitFor();
  // The policy from above stays on file. Only the requirement goes and the purchase on one screen
  // comes, and the notice has to hold there too.
  await isAt(sandbox, {
    insurance: { lease: { insuranceRequired: false } },
    flags: { renters_insurance_single_step_buy_flow: true },
  });
  for (const path of ['/buy', '/buy/single-step/purchase']) {
    await open(`/renters-insurance${path}`);
    await covered.waitFor();
  }
});

journey('a policy that isn’t good enough is no reason for thanks', async (way) => {
  const { page, openAs, open, sandbox } = way;
  const issues = [
    ['Invalid', 'InsufficientLiabilityCoverage', "My policy: This policy doesn't provide enough"],
    ['Future', 'GapInCoverage', "My policy: There's a gap in coverage"],
  ] as const;
  await openAs('Moving in');
  for (const [status, reason, words] of issues) {
    const policy = { source: 'MeasureOne', status, nonComplianceReasons: [reason] } as const;
    // The reasons are written as a new list because `as const` has made the ones above readonly.
    // The local policy hides the function of that name in this loop, but onFile still uses the
    // function.
    await isAt(sandbox, { insurance: onFile({ ...policy, nonComplianceReasons: [reason] }) });
    await open(fromTasks);
    // A good policy from this source would have led to the page of thanks; with a reason against
    // it, the task itself opens.
    await requirement(page).waitFor();
    await page.getByText(words).waitFor();
  }
  // Where policies are sold on one screen, the task leads to the offer.
  await isAt(sandbox, { flags: { renters_insurance_single_step_buy_flow: true } });
  await open('/renters-insurance/buy');
  // The policy of the last round is still on file, so it is the gap in coverage that the offer
  // names.
  await page.getByText(issues[1][2]).waitFor();
});

journey(
  'a policy that was canceled is called that, and each way on does what it says',
  async (way) => {
    const { page, openAs, open, sandbox } = way;
    const isCanceled = (source: CoveragePolicy['source']) =>
      isAt(sandbox, { insurance: onFile({ source, status: 'Cancelled', provider: 'Cascade' }) });
    const task = card(page).getByText('Policy issue found');
    await sandbox.patchState('Moving in', hasBegun);
    await isCanceled('Wardella');
    await openAs('Moving in');
    await task.tap();
    // A bought policy is named by its provider in the task, whereas the uploaded one below has a
    // page of its own.
    await page.getByText('Cascade: Policy issue found This policy was canceled.').waitFor();

    // An uploaded one.
    await isCanceled('SmartScan');
    await open();
    await task.tap();
    await page.getByRole('heading', { name: 'Policy issue found' }).waitFor();
    await page.getByText(/^This policy was canceled\./).waitFor();
    // The file wasn't at fault, so the advice for an unreadable one mustn't appear. Counting
    // doesn't wait, which is why the heading and the text are awaited first.
    assert.equal(await page.getByText('try uploading your file again').count(), 0);
    // Whoever has none that counts can also buy one.
    await page.getByRole('button', { name: 'Finish later' }).tap();
    await page.getByRole('link', { name: 'Purchase policy' }).waitFor();
  },
);

journey('what became of a document can be read without a network', async (way) => {
  const { page, openAs, sandbox } = way;
  await sandbox.patchState('Moving in', hasBegun);
  await isAt(sandbox, { insurance: onFile({}) });
  await openAs('Moving in');
  // The first round, with a network, loads what the second has to manage with. Done leads back to
  // the hub both times, where the card can be tapped again.
  for (const isOffline of [false, true]) {
    await page.context().setOffline(isOffline);
    await card(page).getByText('Coverage needed from others').tap();
    await page.getByRole('heading', { name: 'Thank you for uploading your policy' }).waitFor();
    await page.getByRole('button', { name: 'Done' }).tap();
    await isHome(page);
  }
});

journey('what the card says stays while nothing answers', async ({ page, openAs, sandbox }) => {
  await page.clock.install();
  await sandbox.patchState('Moving in', hasBegun);
  await openAs('Moving in');
  await card(page).getByText('No policy on file').waitFor();
  await page.evaluate(() => {
    const isThere = () => document.body.innerText.includes('No policy on file');
    // Watches the page from inside, since a text that vanishes for a moment would escape a look at
    // the end. The title serves as the mark, and stays even when the text returns.
    new MutationObserver(() => {
      if (!isThere()) document.title = 'It was gone';
    }).observe(document.body, { subtree: true, childList: true, characterData: true });
  });
  // A problem in the data, an error of the server and no answer at all. Each is put in place for
  // both queries and the update before the card asks again.
  const answers = [{ problem: 'GenericProblem' }, { status: 500 }, { none: 'before' }] as const;
  for (const answer of answers) {
    for (const field of ['OccupancyCoverage', 'CoveragePolicies', 'UpdateOnboarding']) {
      await sandbox.answer({ field: `rentersInsurance${field}`, answer });
    }
    // Set up before the clock moves, because the request may go out during that very step.
    // Awaiting it makes sure that the app has met this failure before the next replaces it.
    const asked = page.waitForRequest((request) =>
      asks(request, 'query RentersInsuranceCoveragePolicies'),
    );
    await page.clock.fastForward(16_000);
    await asked;
  }
  // The last case is no network at all, for which there is no request to wait for.
  await page.context().setOffline(true);
  await page.clock.fastForward(16_000);
  await card(page).getByText('No policy on file').waitFor();
  assert.notEqual(await page.title(), 'It was gone');

  // The app can't ask whether anything is missing.
  await card(page).tap();
  await requirement(page).waitFor();
  // With nothing known about what is missing, leaving has to work without a warning to confirm.
  await close(page).tap();
  await isHome(page);
});
