/*
 * Leads residents through buying renters insurance in a browser page, step by step along the
 * address, with a sandbox answering as the server. The journeys break the way at chosen points, by
 * failed answers, held requests, a restart or a step back, and check where the resident ends up.
 * What the server holds is read from the sandbox in two ways: the step saved for a home, and the
 * list of requests that saved or deleted one. Answers and held requests have to be arranged before
 * the tap that asks for them.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import { eventsOf } from './business-events.ts';
import { chooseHome } from './homes.ts';
import { isGreeted, purchase } from './insurance.ts';
import {
  asks,
  button,
  errorPage,
  heading,
  holdBack,
  holdFirst,
  journey,
  settle,
  until,
} from './journey.ts';
import { happens, tapTwice } from './phone.ts';

const home = 'residency-moving-in';
/**
 * Used to recognise the request that saves a step and to make it fail.
 */
const save = 'rentersInsuranceUpsertBuyFlow';

/**
 * The stars at the end let a query follow the name of the step.
 */
const isAt = (page: Page, step: string) => page.waitForURL(`**${purchase}/standard/${step}**`);
const welcomeBack = (page: Page) => page.getByRole('dialog', { name: 'Welcome back!' });

/** What was saved and deleted, in this order: the names of the steps. */
const written = async (sandbox: TestSandbox) =>
  (await sandbox.requests()).flatMap((request) => {
    // Looks at the first root field alone. A request that has none gives undefined and is dropped
    // below.
    const [field] = ('rootFields' in request && request.rootFields) || [];
    const { input } = ('variables' in request && request.variables) as {
      input?: { buyFlow?: { stepName: string } };
    };
    if (field === save) return input?.buyFlow?.stepName ?? '';
    return field === 'deleteRentersInsuranceBuyFlow' ? 'deleted' : [];
  });

/**
 * Undefined as long as nothing is saved for this home, which journeys use to wait for the first
 * save. The empty patch merely reads the state.
 */
const savedStep = async (sandbox: TestSandbox) =>
  (await sandbox.patchState('Moving in', {})).buyFlows[home]?.stepName;

/** Waits until the business is told of calls that have failed, and gives what it is told. */
async function errorReports(sandbox: TestSandbox): Promise<Record<string, unknown>[]> {
  // Asks again until there is at least one report, with no limit of its own, so it belongs after a
  // call that has failed.
  const reports = await eventsOf(sandbox, 'renters_insurance_buy_flow_error');
  return reports.length > 0 ? reports : errorReports(sandbox);
}

/**
 * Puts a bought policy straight into the state, without a way through the purchase. To be called
 * before the app opens, so that it is there from the first load.
 */
const policyOnFile = (sandbox: TestSandbox) =>
  sandbox.patchState('Moving in', {
    insurances: {
      [home]: {
        policies: {
          bought: {
            id: 'bought',
            source: 'Wardella',
            status: 'Active',
            number: 'WRD-2048',
            startDate: '2027-03-01',
            nonComplianceReasons: [],
            tenantNames: ['Maya Okafor'],
            uploadedOn: '2027-02-01T10:00:00Z',
          },
        },
      },
    },
  });

journey('Insurance that can’t be loaded says so, and opens at the next try', async (way) => {
  const { page, sandbox, openAs, open } = way;
  const settings = 'residency.companySetting';
  await sandbox.answer({ field: settings, answer: { problem: 'ServiceUnavailableProblem' } });
  // Two failures at once, lifted one after the other: without the features no page opens, while
  // the company's settings are missed by the purchase alone.
  await sandbox.answer({ field: 'features', answer: { error: 'INTERNAL_SERVER_ERROR' } });
  await openAs('Moving in', '/renters-insurance/upload/standard/instructions');
  await errorPage(page).waitFor();
  await sandbox.answer({ field: 'features' });
  await button(page, 'Refresh').click();
  await button(page, "I'm ready to upload").waitFor();

  await open(purchase);
  await page.getByText('Something went wrong').waitFor();
  // The app asks again by itself too.
  const goOn = await holdBack(page, 'companySetting');
  await sandbox.answer({ field: settings });
  await button(page, 'Try again').click();
  goOn();
  await isAt(page, 'property-information');

  // Where the company has the insurance switched off, the address of the purchase leads back to
  // onboarding.
  const companySetting = { rentersInsuranceEnabled: false };
  await sandbox.patchState('Moving in', { residencies: { [home]: { companySetting } } });
  await open(purchase);
  await page.waitForURL('**/onboarding');
});

journey('A slow server is waited for once when the purchase opens', async ({ page, openAs }) => {
  // Starts to listen before the app opens, as the request may come early.
  const isAskedFor = page.waitForRequest((request) =>
    asks(request, 'query RentersInsuranceBuyFlow'),
  );
  await page.route('**/graphql', async (route) => {
    // Keeps back the company's setting until the purchase itself has been asked for. An app that
    // asked for one after the other would wait here without end, so arriving at the first step
    // shows that both are asked for together.
    if (asks(route.request(), 'rentersInsuranceEnabled')) await isAskedFor;
    await route.fallback();
  });
  await openAs('Moving in', purchase);
  await isAt(page, 'property-information');
});

journey('A purchase goes on where it was left, until it is started over', async (way) => {
  const { page, sandbox, openAs } = way;
  await page.clock.install();
  await openAs('Moving in', '/renters-insurance/get-started');
  await page.getByRole('link', { name: 'Purchase policy' }).click();
  await isGreeted(page);
  await button(page, 'Continue').click();
  await isAt(page, 'policyholder-details');
  await button(page, 'Next').click();
  await isAt(page, 'additional-occupants-covered');

  await button(page, 'Cancel').click();
  await page.getByRole('link', { name: 'Purchase policy' }).click();
  await isGreeted(page);
  // The step saved last is where the purchase opens, not the first one.
  await isAt(page, 'additional-occupants-covered');
  await button(page, 'Continue').click();
  // The greeting lies over the step, so it has to be gone before "Next" can be clicked.
  await welcomeBack(page).waitFor({ state: 'hidden' });
  await button(page, 'Next').click();
  await isAt(page, 'coverage-details');
  await page.getByRole('link', { name: 'Back' }).click();
  await isAt(page, 'additional-occupants-covered');

  await page.goto(new URL(purchase, page.url()).href);
  await isGreeted(page);
  // Going back counts too: the purchase opens at the step the resident returned to, not at the
  // furthest one seen.
  await isAt(page, 'additional-occupants-covered');
  const refusal = { answer: { problem: 'GenericProblem' }, times: 1 };
  // Refuses the first attempt to delete; the one after the refresh gets the usual answer.
  await sandbox.answer({ field: 'deleteRentersInsuranceBuyFlow', ...refusal });
  await button(page, 'Start over').click();
  await page.getByText('Something went wrong').waitFor();
  await button(page, 'Refresh').click();
  await isGreeted(page);
  await tapTwice(button(page, 'Start over'));
  await isAt(page, 'property-information');
  await heading(page, 'Is this the address').waitFor();
  assert.equal(await page.getByRole('dialog').count(), 0);
  // One request was refused and one succeeded, which makes two. A double tap that counted twice
  // would make three.
  assert.equal((await written(sandbox)).filter((step) => step === 'deleted').length, 2);
});

journey('Who taps twice by habit skips no step', async ({ page, openAs }) => {
  await page.clock.install();
  await openAs('Moving in', `${purchase}/standard/policyholder-details`);
  await isGreeted(page);
  await page.clock.resume();
  for (const next of ['additional-occupants-covered', 'coverage-details', 'coverage-date']) {
    // While one step gives way to the next, both may have this button; the last is meant.
    await tapTwice(button(page, 'Next').last());
    // Gives a second tap the time to do harm. Checked at once, the address could be right for a
    // moment before the page moved on again.
    await page.waitForTimeout(1_000);
    await isAt(page, next);
  }
});

journey('Whoever turns back at once isn’t led into the purchase after all', async (way) => {
  const { page, sandbox, openAs, open } = way;
  await openAs('Moving in', '/renters-insurance/get-started');
  // A session of this kind exists in Chromium alone, so the journey depends on that browser.
  const phone = await page.context().newCDPSession(page);
  // A slow phone, at different moments of its way in.
  for (const wait of [0, 100, 200, 300, 400]) {
    await page.getByRole('link', { name: 'Purchase policy' }).waitFor();
    await phone.send('Emulation.setCPUThrottlingRate', { rate: 6 });
    await page.getByRole('link', { name: 'Purchase policy' }).click();
    await page.waitForURL(`**${purchase}**`);
    await page.waitForTimeout(wait);
    // Not page.goBack(), which waits until the app has come to rest.
    await page.evaluate(() => history.back());
    // Back to full speed, so that the checks below don't run on the slowed page.
    await phone.send('Emulation.setCPUThrottlingRate', { rate: 1 });
    await page.getByRole('link', { name: 'Purchase policy' }).waitFor();
    await settle(page, sandbox);
    // Looked for a second time, because something that finished loading late could have led into
    // the purchase after the first look.
    await page.getByRole('link', { name: 'Purchase policy' }).waitFor();
    assert.equal(await page.getByTestId(/^ri-buy-flow/).count(), 0);
    await open('/renters-insurance/get-started');
  }
});

journey('What can’t be saved now is saved later, also past the app’s end', async (way) => {
  const { page, sandbox, openAs } = way;
  await page.clock.install();
  await openAs('Moving in', purchase);
  await isGreeted(page);
  // The first save has to have arrived before saving is made to fail, or the comparison below
  // would have no known step to find.
  while ((await savedStep(sandbox)) === undefined) await page.waitForTimeout(50);
  await sandbox.answer({ field: save, answer: { none: 'before' } });
  await button(page, 'Continue').click();
  await isAt(page, 'policyholder-details');
  await button(page, 'Next').click();
  await heading(page, "Let's protect everyone").waitFor();
  // The page is two steps ahead of the server by now, so moving on doesn't wait for a save.
  assert.equal(await savedStep(sandbox), 'property-information');

  // The app ends and starts again.
  await sandbox.reset();
  await page.goto(new URL(purchase, page.url()).href);
  // The server knew no more than the first step, so this one comes from what the app itself has
  // kept.
  await isAt(page, 'additional-occupants-covered');
  await until(page, async () => (await savedStep(sandbox)) === 'additional-occupants-covered');
});

journey('A step that fails comes back, and a refresh that fails changes nothing', async (way) => {
  const { page, sandbox, openAs } = way;
  const product = 'rentersInsuranceProductInfo';
  await page.clock.install();
  await openAs('Moving in', purchase);
  await isGreeted(page);
  await button(page, 'Continue').click();
  await isAt(page, 'policyholder-details');
  // Arranged once the earlier step is open, so that the failure meets the request of the next one.
  await sandbox.answer({ field: product, answer: { none: 'before' } });
  await button(page, 'Next').click();
  await page.getByText('Something went wrong').waitFor();
  // The first report is enough; its details tell which call failed and what was asked for, here a
  // coverage of 100,000.
  const [report] = await errorReports(sandbox);
  assert.equal(report?.error_source, 'PRODUCT_INFO');
  assert.equal(report.schema_name, 'standard');
  assert.equal(report.liability_coverage_amount, 100_000);
  // Lifts the arranged failure, so that the refresh gets a real answer.
  await sandbox.reset();
  await button(page, 'Refresh').click();
  await heading(page, "Let's protect everyone").waitFor();
  // The step has loaded, so the next failure is that of a refresh.
  await button(page, 'Next').click({ trial: true });

  await sandbox.answer({ field: product, answer: { none: 'before' } });
  await button(page, 'Next').click();
  await heading(page, 'How much property coverage').waitFor();
  // An error that came late would be missed by a count, so the page settles first.
  await settle(page, sandbox);
  assert.equal(await page.getByText('Something went wrong').count(), 0);
});

journey(
  'Where nothing is sold, the server says so, and the way to the address is open',
  async (way) => {
    const { page, sandbox, openAs } = way;
    // Patched before the app opens, so that the purchase starts with an address where the server
    // sells nothing.
    await sandbox.patchState('Moving in', {
      residencies: { [home]: { unitAddress: { state: 'TX' } } },
    });
    await page.clock.install();
    await openAs('Moving in', purchase);
    await isGreeted(page);
    await button(page, 'Continue').click();
    await isAt(page, 'policyholder-details');
    await button(page, 'Next').click();
    await page.getByText('Wardella sells no insurance there.').waitFor();
    const [report] = await errorReports(sandbox);
    assert.equal(report?.error_source, 'PRODUCT_INFO');
    // The error offers a way out: the resident gets back to the step that asks for the address.
    await button(page, 'Update address').click();
    await heading(page, 'Is this the address').waitFor();
  },
);

journey('Whoever has bought a policy finds it confirmed, and it stays', async (way) => {
  const { page, sandbox, openAs } = way;
  await policyOnFile(sandbox);
  // Fails one request, so the page first offers a refresh and then finds the policy.
  await sandbox.answer({ field: 'rentersInsuranceBuyFlow', answer: { status: 500 }, times: 1 });
  await openAs('Moving in', '/renters-insurance/get-started?ref=onboarding');
  await button(page, 'Refresh').click();
  await page.getByText('WRD-2048').waitFor();
  // Opens another screen on top by a link from outside; closing it has to uncover the confirmation
  // again.
  await happens(page, 'phone:link', 'hearthlane://onboarding/messages');
  await heading(page, 'Messages').waitFor();
  await page.getByRole('button', { name: 'Close' }).click();
  await page.getByText('WRD-2048').waitFor();

  await button(page, 'Rate your purchase experience').click();
  await heading(page, 'How would you rate your purchase').waitFor();
  await button(page, 'Back').click();
  await page.getByText('WRD-2048').waitFor();
  // Below lies the choice between buying and proving.
  await happens(page, 'phone:back', null);
  await page.waitForURL('**/onboarding');
  // Looking at a confirmation neither saves a step nor deletes one.
  assert.deepEqual(await written(sandbox), []);
});

journey('Without a policy there is nothing to confirm, and no page by itself', async (way) => {
  const { page, sandbox, openAs, open } = way;
  await openAs('Moving in', `${purchase}/standard/confirmation`);
  await isAt(page, 'property-information');
  await open(`${purchase}/standard/property-information/edit`);
  await isAt(page, 'property-information');
  // Read before the next address is opened, since that one does start the purchase over and the
  // list covers the whole journey.
  assert.ok(!(await written(sandbox)).includes('deleted'));
  await open(`${purchase}/bundle/start`);
  await isAt(page, 'property-information');
  assert.ok((await written(sandbox)).includes('deleted'));
});

journey('Each home has a purchase of its own', async (way) => {
  const { page, sandbox, openAs } = way;
  await page.clock.install();
  // Null takes the policy out of the second home, so that a purchase can begin there as well.
  await sandbox.patchState('Moving twice', {
    insurances: { 'residency-moving-done': { policies: { 'policy-moving-done': null } } },
  });
  // Gives one step for each home with a purchase, in the order in which the state holds them.
  const steps = async () =>
    Object.values((await sandbox.patchState('Moving twice', {})).buyFlows).map(
      ({ stepName }) => stepName,
    );
  await openAs('Moving twice');
  await chooseHome(page, '530 SW Salmon Street Apt 12');
  await happens(page, 'phone:link', `hearthlane:/${purchase}`);
  await isGreeted(page);
  await button(page, 'Continue').click();
  await isAt(page, 'policyholder-details');

  // A late answer for the first home changes nothing in the second.
  const answerLate = await holdFirst(page, 'query RentersInsuranceBuyFlow');
  await button(page, 'Cancel').click();
  await page.getByRole('link', { name: 'Purchase policy' }).click();
  // Shows that the purchase is waiting for the held answer, so the change of home happens in the
  // middle of loading.
  await page.getByRole('progressbar').first().waitFor();
  await happens(page, 'phone:link', 'hearthlane://onboarding?residencyId=unit-moving-done');
  await page.waitForURL('**/onboarding');
  await happens(page, 'phone:link', `hearthlane:/${purchase}`);
  await isAt(page, 'property-information');
  answerLate();
  await settle(page, sandbox);
  await isAt(page, 'property-information');
  // The first home keeps the step it had reached, and the second stands at its own first one.
  assert.deepEqual(await steps(), ['policyholder-details', 'property-information']);
});
