/*
 * Plays residents who upload a renters insurance document in a browser page, with a sandbox
 * answering as the server. A journey opens the app as one of the sandbox's residents, hands over a
 * document through the file chooser and waits for what the page makes of it. Then it often
 * compares that with what the sandbox has counted: scans asked for, policies on file, events
 * reported. State, arranged answers, routes and waiters have to be in place before the tap that
 * sets off their request, or the request slips past them.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import { appUrl } from './app.ts';
import { eventsOf } from './business-events.ts';
import { chooseHome } from './homes.ts';
import { button, heading, journey, settle, until } from './journey.ts';
import { emptyFile, happens, tapTwice } from './phone.ts';

/**
 * Key of the resident's home in the sandbox state; residencies and insurances are both looked up
 * by it.
 */
const home = 'residency-moving-in';
const upload = '/renters-insurance/upload';
/**
 * One name serves three purposes: it arranges the sandbox's answer, counts how often a scan was
 * asked for, and picks the scan out of the GraphQL traffic by its request body.
 */
const scan = 'rentersInsuranceUploadTpiDirect';

const progress = (page: Page) => page.getByTestId('ri-policy-upload-state');
const stillChecking = (page: Page) => page.getByText("We're still checking");
const failure = (page: Page) => heading(page, 'Something went wrong');
/**
 * Matches the address of several results, so it tells that an upload has ended in one, not in
 * which. The heading has to be checked where that matters.
 */
const isAtResult = (page: Page) => page.waitForURL(/\/standard\/policy-/);

/**
 * Each document has the same 2,000 bytes of dots, so the name is what tells one from another. The
 * outcome a journey expects, such as that of 'expired.pdf', hangs on the name.
 */
const document = (name: string) => ({
  name,
  mimeType: 'application/pdf',
  buffer: Buffer.alloc(2_000, '.'),
});

/** With thumbs that press twice, from the choice that is open, as after a document that wasn't good enough. */
async function pickNext(page: Page, name: string, size?: number) {
  // The waiter starts together with the taps, because a chooser that opened before anyone listened
  // would be missed.
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    tapTwice(button(page, 'Browse files')),
  ]);
  // With a size the file is made by emptyFile, without one by document. A size of 0 counts as none
  // and gives the 2,000 bytes.
  await chooser.setFiles(size ? emptyFile(name, size) : document(name));
}

async function pick(page: Page, name: string, size?: number) {
  await tapTwice(button(page, "I'm ready to upload"));
  await pickNext(page, name, size);
}

/** What the business has heard of each upload. */
const uploadSteps = (sandbox: TestSandbox) =>
  eventsOf(sandbox, 'renters_insurance_tpi_upload_frontend_events');

/** What the business has heard of policies that aren't good enough. */
const reportedReasons = async (sandbox: TestSandbox) =>
  (await eventsOf(sandbox, 'renters_insurance_tpi_upload_non_compliance_reasons')).map(
    ({ non_compliance_reasons: reasons }) => reasons,
  );

/** The server has begun to look at the document. */
async function isChecked(sandbox: TestSandbox) {
  // Counts from the start of the journey, so it is of use for the first scan; later the count is
  // above zero already and the loop ends at once. It has no limit of its own.
  while ((await sandbox.timesAsked(scan)) === 0) {
    // This timer runs in the test's process, so a clock installed in the page doesn't hold it up.
    await new Promise((resolve) => setTimeout(resolve, 50));
  }
}
/**
 * The empty patch is a way to read the state. Entries are counted whatever their status, so a
 * policy that was found invalid counts as well.
 */
const policiesOnFile = async (sandbox: TestSandbox) =>
  Object.keys((await sandbox.patchState('Moving in', {})).insurances[home]!.policies).length;

/** The phone ends the app, without a word to it. The resident comes back, where there is a network. */
async function restart(page: Page) {
  // The new page belongs to the same browser context, so what the app has stored there outlives
  // the old page. Routes set on the old page don't come along. Callers have to go on with the page
  // that is returned.
  const next = await page.context().newPage();
  await page.close();
  await next.context().setOffline(false);
  // Installed before the address is opened, so that the app's timers run on this clock from the
  // start and a journey can move it on with runFor.
  await next.clock.install();
  await next.goto(appUrl + upload);
  return next;
}

journey('a good policy is proved from the task on, and the upload can be rated', async (way) => {
  const { page, sandbox, openAs, open } = way;
  // Patched before the app opens, so that what it loads first already shows the task in progress.
  await sandbox.patchState('Moving in', {
    residencies: { [home]: { onboardingStatus: 'InProgress' } },
  });
  await openAs('Moving in', '/renters-insurance/get-started?ref=onboarding');
  const proveIt = page.getByRole('link', { name: 'Upload existing policy' });
  await tapTwice(proveIt);
  await page.getByText('Liability coverage amount of at least $100k').waitFor();
  // One step back has to be enough after two taps. Had the second tap opened the page once more,
  // the link wouldn't be there for the next tap.
  await page.goBack();
  await proveIt.tap();
  await button(page, 'View example policy').tap();
  await page.getByRole('img', { name: 'Example policy' }).waitFor();
  await button(page, 'Close').tap();

  await pick(page, 'good.pdf');
  await progress(page).getByText('Uploading your policy...').waitFor();
  await isAtResult(page);
  await page.getByRole('progressbar', { name: 'Scanning policy' }).waitFor();
  // The household has to be up to date, although asking for it fails at first.
  const household = 'rentersInsuranceOccupancyCoverage';
  await sandbox.answer({ field: household, answer: { status: 500 }, times: 1 });
  // The pattern fits both headings, so whichever shows up first is read. If the page thanked the
  // resident before it knew better, the comparison would fail instead of waiting for the right
  // words.
  const verdict = page.getByRole('heading', { name: /all set|Thank you/ });
  assert.equal(await verdict.innerText(), "You're all set!");
  await page.getByText('#HO4-7731-0258').waitFor();

  await button(page, 'Rate your upload experience').tap();
  await page.getByRole('radio', { name: '5-star rating' }).tap();
  await button(page, 'Submit feedback').tap();
  // After the proof, the task leads to its result.
  await page.waitForURL('**/onboarding');
  // Both buttons have to lead out of the result, each from a newly opened task and each under two
  // taps.
  for (const wayOut of ['Done', 'Cancel']) {
    await open('/renters-insurance/get-started?ref=onboarding');
    await isAtResult(page);
    await tapTwice(button(page, wayOut));
    await page.waitForURL('**/onboarding');
  }
  // Neither the double taps nor the two later visits to the result have sent the document again.
  assert.equal(await sandbox.timesAsked(scan), 1);
  const steps = await uploadSteps(sandbox);
  assert.deepEqual(
    steps.map(({ result_step, result_type }) => [result_step, result_type]),
    [
      ['file_picker', 'success'],
      ['direct_upload', 'success'],
      ['direct_upload_create_smart_scan', 'success'],
    ],
  );
  // The three steps belong to one upload, so they carry one id.
  assert.equal(new Set(steps.map(({ upload_id }) => upload_id)).size, 1);
});

journey('whatever is wrong with a document, its resident learns what is next', async (way) => {
  const { page, sandbox, openAs } = way;
  await openAs('Moving in', upload);
  // The first file has 10,485,761 bytes, one more than 10 MiB. The second has 2,000, as many as
  // the documents that are accepted, so its size can't be what is wrong with it.
  const refused = [
    ['large.pdf', 10 * 1024 * 1024 + 1, 'This file is too large'],
    ['notes.txt', 2_000, "We can't upload this file type"],
  ] as const;
  for (const [name, size, title] of refused) {
    await pick(page, name, size);
    await heading(page, title).waitFor();
    await button(page, 'Upload a different file').tap();
    // The next round begins with a tap on the page below, so the progress has to be gone first.
    await progress(page).waitFor({ state: 'detached' });
  }

  // Without the policies on file, nobody could tell what becomes of another.
  const onFile = 'rentersInsuranceCoveragePolicies';
  // Given without a number of times, this answer holds until the call below that names the field
  // alone.
  await sandbox.answer({ field: onFile, answer: { problem: 'GenericProblem' } });
  await pick(page, 'good.pdf');
  await failure(page).waitFor();
  await sandbox.answer({ field: onFile });
  await button(page, 'Upload again').tap();
  await progress(page).waitFor({ state: 'detached' });

  // Events may still be on their way when the page looks finished; they are read once it has
  // settled.
  await settle(page, sandbox);
  const steps = await uploadSteps(sandbox);
  // Each refused file leaves one row, as it gets no further than the choice. The good one passes
  // the choice and the upload, then fails at the scan, which is reported twice: 1 + 1 + 4 rows.
  assert.deepEqual(
    steps.map(({ error_type, result_step }) => [error_type, result_step]),
    [
      ['too_big', 'file_picker'],
      ['invalid_enum_value', 'file_picker'],
      [null, 'file_picker'],
      [null, 'direct_upload'],
      ['direct_upload_create_smart_scan_error', 'direct_upload_create_smart_scan'],
      ['direct_upload_create_smart_scan_error', 'direct_upload_create_smart_scan'],
    ],
  );
  assert.equal(new Set(steps.map(({ flow_id }) => flow_id)).size, 1);
  // Three documents, three ids, those refused at the choice included, while the flow around them
  // keeps a single one.
  assert.equal(new Set(steps.map(({ upload_id }) => upload_id)).size, 3);

  const scanned = [
    ['little.pdf', "This policy doesn't provide enough liability coverage"],
    ['expired.pdf', 'This policy is expired'],
    ['unreadable.pdf', "We couldn't open this file"],
  ] as const;
  // Tapped once before the loop, because "Upload a different file" leads back to the open choice,
  // where pickNext can go on.
  await button(page, "I'm ready to upload").tap();
  for (const [name, title] of scanned) {
    await pickNext(page, name);
    await heading(page, title).waitFor();
    // A count doesn't wait. It means something here because the heading has been awaited, so the
    // result is on the page.
    assert.equal(await button(page, 'Rate your upload experience').count(), 0);
    assert.equal(await button(page, 'Purchase policy').count(), 0);
    await button(page, 'Upload a different file').tap();
  }
  // Three documents but two reports: the unreadable one is no policy that falls short, so it adds
  // none. The reasons arrive as JSON text, hence the quoted brackets.
  assert.deepEqual(await reportedReasons(sandbox), [
    '["InsufficientLiabilityCoverage"]',
    '["ExpiredPolicyByMoveIn"]',
  ]);

  await page.clock.install();
  await pickNext(page, 'slow.pdf');
  await page.getByText('Opening your document...').waitFor();
  // Moves the page's clock on by four times 4 seconds, 16 in all. Each part is awaited, which lets
  // the page act on one before the next begins.
  for (let message = 0; message < 4; message++) await page.clock.runFor(4_000);
  await heading(page, 'We need a little more time to review your policy').waitFor();
  await button(page, 'Close').tap();
  await page.waitForURL('**/onboarding');
});

journey('a document that is taken for no policy can be sent all the same, once', async (way) => {
  const { page, sandbox, openAs } = way;
  // Opened without any document, this address has to lead to the start, as pick looks for the
  // button there.
  await openAs('Moving in', `${upload}/standard/invalid-document`);
  await pick(page, 'no-policy.pdf');
  await heading(page, "This doesn't look like a Declarations page").waitFor();
  await button(page, 'Where do I find my declarations page?').tap();
  await button(page, 'Close').tap();
  await button(page, 'Upload a new document').tap();

  await pickNext(page, 'no-policy.pdf');
  await heading(page, "This doesn't look like a Declarations page").waitFor();
  // A problem the app has no words for, and for one request, so that the later attempt gets the
  // usual answer. The choice has to be open again afterwards, since pickNext follows directly.
  await sandbox.answer({ field: scan, answer: { problem: 'BrandNewProblem' }, times: 1 });
  await button(page, 'Proceed anyway with this document').tap();

  await pickNext(page, 'no-policy.pdf');
  await heading(page, "This doesn't look like a Declarations page").waitFor();
  await tapTwice(button(page, 'Proceed anyway with this document'));
  await heading(page, 'We found a few issues with this policy').waitFor();
  // Three choices of the file make three scans, and the two attempts to proceed make one each, the
  // refused one included. Two taps on the last button would give 6 if both counted.
  assert.equal(await sandbox.timesAsked(scan), 5);
  assert.equal(await policiesOnFile(sandbox), 1);
  // Back from the result leads to the start, not to the page about the document that was refused.
  await page.goBack();
  await button(page, "I'm ready to upload").waitFor();
});

journey(
  'who lives there reads what became of each document, and can send a refused one',
  async (way) => {
    const { page, sandbox, openAs } = way;
    await openAs('Living in', '/renters-insurance/home');

    await button(page, 'Upload policy').click();
    await pickNext(page, 'no-policy.pdf');
    await heading(page, "This doesn't look like a Declarations page").waitFor();
    // Fails the next scan, which is the one sent by "Proceed anyway"; the first scan of this
    // document has been answered by then.
    await sandbox.answer({ field: scan, answer: { problem: 'GenericProblem' }, times: 1 });
    await button(page, 'Proceed anyway with this document').click();
    await failure(page).waitFor();
    await button(page, 'Upload again').click();

    await button(page, 'Upload policy').click();
    await pickNext(page, 'no-policy.pdf');
    await tapTwice(button(page, 'Proceed anyway with this document'));
    // A locator searches anew at each use, so this one also serves after the screen was left and
    // opened again.
    const details = page.getByTestId('ri-coverage-policies-screen');
    await details.getByText('We found a few issues with this policy').waitFor();
    // Two scans for the choices and two for proceeding, of which the first was refused; the double
    // tap adds none.
    assert.equal(await sandbox.timesAsked(scan), 4);
    await page.goBack();

    await button(page, 'Upload policy').click();
    await pickNext(page, 'good.pdf');
    await details.getByText('HO4-7731-0258').waitFor();
  },
);

journey('one policy comes of a lost answer', async ({ page, sandbox, openAs }) => {
  await openAs('Moving in', upload);
  // The request reaches the server and is carried out there, then the page is told that it failed.
  // So a policy exists that the app has had no answer about. Other requests go on untouched.
  await page.route('**/graphql', async (route) => {
    if (!route.request().postData()?.includes(scan)) return route.fallback();
    await route.fetch();
    return route.abort();
  });
  const waitingMessages = 'rentersInsuranceUploadWaitingMessages';
  await sandbox.answer({ field: waitingMessages, answer: { problem: 'GenericProblem' } });
  await pick(page, 'good.pdf');
  await isAtResult(page);
  // Without a word to say meanwhile, the page still says that it goes on.
  await heading(page, 'We need a little more time to review your policy').waitFor();
  // The app has found the policy that came of the lost answer, instead of sending the document a
  // second time.
  assert.equal(await policiesOnFile(sandbox), 1);

  // The same document again makes another policy: the first one is no answer to it.
  await page.goBack();
  await pick(page, 'good.pdf');
  await isAtResult(page);
  assert.equal(await policiesOnFile(sandbox), 2);
  // One scan for each document, although both answers were lost.
  assert.equal(await sandbox.timesAsked(scan), 2);
});

journey('without a network there is a clear way to start again', async (way) => {
  const { page, sandbox, openAs } = way;
  await openAs('Moving in', upload);
  // The page has to be loaded before the network goes, or there would be nothing to tap.
  await button(page, "I'm ready to upload").waitFor();
  await page.context().setOffline(true);
  await pick(page, 'good.pdf');
  await failure(page).waitFor();
  await button(page, 'Upload again').tap();
  await progress(page).waitFor({ state: 'detached' });
  await page.context().setOffline(false);

  // The connection breaks while the server looks at the document: the upload goes on.
  await page.route('**/graphql', async (route) => {
    if (!route.request().postData()?.includes(scan)) return route.fallback();
    // Started but not awaited, so that the network goes while the server is at work. It is awaited
    // last, which keeps the handler open until the server is done.
    const answer = route.fetch();
    await page.context().setOffline(true);
    await route.abort();
    await answer;
  });
  await pick(page, 'good.pdf');
  await stillChecking(page).waitFor();
  await page.context().setOffline(false);
  await isAtResult(page);
  await progress(page).waitFor({ state: 'detached' });
  // The attempt made wholly offline has left nothing behind, so this policy is the first.
  assert.equal(await policiesOnFile(sandbox), 1);

  // The same, but the app has ended before the network is back.
  await page.goBack();
  await pick(page, 'good.pdf');
  await stillChecking(page).waitFor();
  // No need to end the offline state here, as restart does so before it opens the app.
  await isAtResult(await restart(page));
  assert.equal(await policiesOnFile(sandbox), 2);
});

journey('an upload outlives the app, and ends where it was begun', async (way) => {
  const { page, sandbox, openAs } = way;
  await openAs('Moving in', upload);
  // Holds the scan for 20 seconds, long enough for the app to end in the middle of it.
  await sandbox.answer({ field: scan, delay: 20_000, times: 1 });
  await pick(page, 'good.pdf');
  // Without this the app might end before the server was asked, which is the other case, tried
  // further down.
  await isChecked(sandbox);
  const second = await restart(page);
  await isAtResult(second);
  assert.equal(await policiesOnFile(sandbox), 1);

  // This time it ends before the server has the document, which the app knows.
  await second.goBack();
  // A handler that does nothing leaves the request hanging, so the document doesn't arrive. The
  // route ends with its page: the third one can store again.
  await second.route('**/storage', () => {});
  const storing = second.waitForRequest('**/storage');
  await pick(second, 'other.pdf');
  await storing;
  const third = await restart(second);
  // Nothing can come of a document that the server doesn't have, so the app says so at its start
  // instead of looking for a result.
  await failure(third).waitFor();
  await button(third, 'Upload again').tap();
  await pick(third, 'other.pdf');
  await isAtResult(third);
  assert.equal(await policiesOnFile(sandbox), 2);
});

journey('a storage that hangs holds nobody', async ({ page, sandbox, openAs }) => {
  // Installed before the app opens, because its limit of 45 seconds has to run on the clock that
  // is moved below.
  await page.clock.install();
  await openAs('Moving in', upload);
  // Hangs the first request alone; the second attempt is stored as usual.
  await page.route('**/storage', () => {}, { times: 1 });
  const storing = page.waitForRequest('**/storage');
  await pick(page, 'good.pdf');
  await progress(page).getByText('This could take up to 45 seconds').waitFor();
  await storing;
  await page.clock.runFor(45_000);
  await progress(page).getByText('This is taking longer than usual').waitFor();
  await button(page, 'Close').last().tap();
  await progress(page).waitFor({ state: 'detached' });
  // Closing has hidden the upload without ending it. The way in shows it again, and from there it
  // can be given up for a new one.
  await button(page, "I'm ready to upload").tap();
  await button(page, 'Upload again').tap();
  await progress(page).waitFor({ state: 'detached' });
  await pick(page, 'good.pdf');
  await isAtResult(page);
  // The attempt that hung and the one after it are two uploads to the business.
  assert.equal(new Set((await uploadSteps(sandbox)).map(({ upload_id }) => upload_id)).size, 2);
});

journey('nothing is chosen above the result of a document that is on its way', async (way) => {
  const { page, sandbox, openAs } = way;
  await page.clock.install();
  await openAs('Moving in', upload);
  await page.route('**/graphql', async (route) => {
    if (!route.request().postData()?.includes(scan)) return route.fallback();
    await route.fetch();
    // Taken away after the server has finished, so the policy exists while the app can't learn of
    // it.
    await page.context().setOffline(true);
    return route.abort();
  });
  await pick(page, 'good.pdf');
  await stillChecking(page).waitFor();
  await page.clock.runFor(45_000);
  await button(page, 'Close').last().tap();
  await progress(page).waitFor({ state: 'detached' });
  await button(page, "I'm ready to upload").tap();
  await stillChecking(page).waitFor();
  // As long as the first document is under way, its progress stands in place of the choice, so no
  // second one can be sent.
  assert.equal(await button(page, 'Browse files').count(), 0);
  await page.context().setOffline(false);
  await isAtResult(page);
  await progress(page).waitFor({ state: 'detached' });
  assert.equal(await policiesOnFile(sandbox), 1);
});

journey('the same file again isn’t lost behind what became of it the first time', async (way) => {
  const { page, sandbox, openAs } = way;
  await page.clock.install();
  await openAs('Moving in', upload);
  await pick(page, 'unreadable.pdf');
  await heading(page, "We couldn't open this file").waitFor();
  await button(page, 'Upload a different file').tap();
  // Replaced once the route below holds a request; calling it then lets that request go on.
  let goOn = () => {};
  await page.route('**/storage', async (route) => {
    await new Promise<void>((resolve) => (goOn = resolve));
    return route.fallback();
  });
  const storing = page.waitForRequest('**/storage');
  // The same name and bytes as before, so what is known of the first attempt could be mistaken for
  // the result of this one.
  await pickNext(page, 'unreadable.pdf');
  await storing;
  await page.clock.runFor(45_000);
  await button(page, 'Close').last().tap();
  await happens(page, 'phone:link', 'hearthlane://renters-insurance?ref=onboarding');
  await heading(page, "We couldn't open this file").waitFor();
  goOn();
  // The upload that was held goes on after the resident has left it, and ends as a second policy
  // on file.
  while ((await policiesOnFile(sandbox)) < 2) await page.waitForTimeout(50);
});

journey(
  'a document that is sent all the same is looked for after the end of the app',
  async (way) => {
    const { page, sandbox, openAs } = way;
    await openAs('Moving in', upload);
    await pick(page, 'no-policy.pdf');
    await button(page, 'Proceed anyway with this document').waitFor();
    // Arranged after the first scan has been answered, and without a number of times, so it also
    // holds for what the app asks after its restart.
    await sandbox.answer({ field: scan, answer: { none: 'before' }, delay: 20_000 });
    await button(page, 'Proceed anyway with this document').tap();
    await progress(page).waitFor();
    // The first scan has made the count 1 already. At 2 the request to proceed has arrived, and
    // the app may end.
    while ((await sandbox.timesAsked(scan)) < 2) await page.waitForTimeout(50);
    const next = await restart(page);
    await progress(next).getByText('Uploading your policy...').waitFor();
    // Passes 50 seconds on the new page's clock, after which the app has to give up looking
    // instead of waiting on.
    await next.clock.runFor(50_000);
    await failure(next).waitFor();
  },
);

journey('an upload goes on behind another screen, and its result waits', async (way) => {
  const { page, sandbox, openAs } = way;
  const conversation = '/onboarding/messages/conversation-moving-in-1';
  const lookElsewhere = async () => {
    await happens(page, 'phone:link', `hearthlane:/${conversation}`);
    // A "Back" before the title comes would get lost.
    await page.waitForURL(`**${conversation}?title=*`);
  };
  await openAs('Moving in', upload);
  await button(page, "I'm ready to upload").tap();
  // Begun before the tap and awaited later, so that the chooser stays open while the app moves to
  // another screen.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Browse files').tap();
  await lookElsewhere();
  await (await chooser).setFiles(document('good.pdf'));
  // That nothing happens can't be waited for, so the page gets half a second in which an upload
  // could wrongly show itself.
  await page.waitForTimeout(500);
  assert.equal(await progress(page).count(), 0);

  // Two seconds of delay leave time to turn to the other screen while the scan is running.
  await sandbox.answer({ field: scan, delay: 2_000, times: 1 });
  await page.goBack();
  await progress(page).waitFor();
  await lookElsewhere();
  await progress(page).waitFor({ state: 'detached' });
  await page.waitForTimeout(1_000);
  assert.equal(new URL(page.url()).pathname, conversation);
  await page.goBack();
  await isAtResult(page);
  // Leaving and coming back twice has not sent the document again.
  assert.equal(await sandbox.timesAsked(scan), 1);
});

journey('a result never opens in another home', async ({ page, sandbox, openAs }) => {
  await openAs('Moving twice', upload);
  await chooseHome(page, '530 SW Salmon Street Apt 12');
  await sandbox.answer({ field: scan, delay: 2_000, times: 1 });
  await pick(page, 'good.pdf');
  await progress(page).waitFor();
  await happens(page, 'phone:link', 'hearthlane://onboarding?residencyId=unit-moving-done');
  await progress(page).waitFor({ state: 'detached' });
  // Longer than the 2 seconds of delay, so the result has had time to come and to open in the
  // wrong home.
  await page.waitForTimeout(4_000);
  assert.equal(new URL(page.url()).pathname, '/onboarding');

  // At home it is where the task leads.
  const back = 'hearthlane://renters-insurance?ref=onboarding&residencyId=unit-moving-today';
  await happens(page, 'phone:link', back);
  await isAtResult(page);
});

journey('who proves a policy in another way, or not at all, is led there', async (way) => {
  const { page, sandbox, openAs, open } = way;
  // Turns names into switches: ['measure_one'] becomes { renters_insurance_measure_one: true }.
  // Names left out aren't part of the patch.
  const features = (on: string[]) =>
    sandbox.patchState('Moving in', {
      features: Object.fromEntries(on.map((name) => [`renters_insurance_${name}`, true])),
    });
  await features(['measure_one']);
  await openAs('Moving in', upload);
  await page.waitForURL('**/renters-insurance/measure-one');
  await open(`${upload}/standard/instructions`);
  await page.waitForURL('**/renters-insurance/get-started');

  // Where nothing is required, a document does.
  await sandbox.patchState('Moving in', {
    insurances: { [home]: { lease: { insuranceRequired: false } } },
  });
  await open(upload);
  // Elsewhere this document is refused for too little coverage. Here the lease asks for none, so
  // the same one is met with thanks.
  await pick(page, 'little.pdf');
  const thanks = heading(page, 'Thank you for uploading your insurance coverage');
  await thanks.waitFor();
  // Also once it is scanned, nobody compares it with the lease.
  await until(page, async () => {
    const { insurances } = await sandbox.patchState('Moving in', {});
    return Object.values(insurances[home]!.policies).some(({ status }) => status === 'Invalid');
  });
  await page.reload();
  await thanks.waitFor();
  await settle(page, sandbox);
  // An empty list proves something only after the page has settled, since a late report would be
  // missed.
  assert.deepEqual(await reportedReasons(sandbox), []);

  await features(['remove_upload']);
  await sandbox.patchState('Moving in', {
    insurances: { [home]: { lease: { tidewatchEnabled: false } } },
  });
  await open(upload);
  await page.waitForURL('**/onboarding');
});
