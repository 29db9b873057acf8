/*
 * Takes residents through setting up their utilities: saving account numbers and files, recovering
 * from failures, and booking a concierge call inside a frame. Most journeys start with `openHub`,
 * which puts the move-in into progress on the sandbox server, then press the card and compare what
 * the page shows with what the server received. Trouble comes from prepared server answers, from
 * routes that drop or hold back requests, and from page loads that stand for an app that was
 * ended. It has to be arranged before the press it is meant to hit.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import type { FileChooser, Page } from 'playwright-core';
import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import { chooseHome, homes, taskOf } from './homes.ts';
import {
  asks,
  button,
  errorPage,
  holdBack,
  holdFirst,
  journey,
  settle,
  until,
  type Journey,
} from './journey.ts';
import { emptyFile, givePhone, happens, isAt, pressInFrame, tapTwice } from './phone.ts';

const utility = (page: Page, name: RegExp) => page.getByRole('link', { name });
const card = (page: Page) => button(page, /^(Confirm|Set up) utilities/);
const list = (page: Page) => page.getByRole('heading', { name: 'Confirm utilities' });
const failure = (page: Page) => page.getByRole('alert').getByText('An error occurred');
const goBack = (page: Page) => button(page, 'Back').last().click();
const close = (page: Page) => button(page, 'Close').last().click();
/**
 * `exact` keeps "Save and finish later" from matching, since Playwright otherwise accepts a part
 * of the name.
 */
const cannotSave = (page: Page) =>
  page.getByRole('button', { name: 'Save', exact: true, disabled: true }).waitFor();

/** Opens the hub as a resident who is in the middle of their move-in tasks. */
async function openHub({ page, sandbox, openAs }: Journey, resident: keyof typeof movingHomes) {
  // The residency is looked up by the resident's name, so the two can't be mixed up, and a
  // resident without an entry in `movingHomes` doesn't compile.
  await sandbox.patchState(resident, {
    residencies: { [movingHomes[resident]]: { onboardingStatus: 'InProgress' } },
    ...(resident === 'Moving twice' && { units: { 'unit-moving-done': null } }),
  });
  await openAs(resident);
  if (resident === 'Every kind of home') await chooseHome(page, homes.next);
  await card(page).waitFor();
}
const movingHomes = {
  'Moving in': 'residency-moving-in',
  'Moving twice': 'residency-moving-today',
  'Every kind of home': 'residency-every-kind-next',
} as const;

/**
 * Lists submissions in the order in which they reached the server, also those that were refused or
 * whose answer got lost. The journeys rely on this to count repeats.
 */
const submissions = async (sandbox: TestSandbox) =>
  (
    await sandbox.inputsOf<{ submission: Record<string, unknown> }>('submitResidentUtilityInfo')
  ).map(({ submission }) => submission);

async function enterAccount(page: Page, number = 'A-4711') {
  await page.getByLabel(/^Account number/).fill(number);
  await page.getByLabel(/^Start date/).fill('03/01/2027');
}

/**
 * Listens for the file chooser before the press that opens it, or the event could be missed.
 * Without `file` the chooser is left unanswered, as if the resident were still picking.
 */
async function choose(page: Page, way: string, file?: Parameters<FileChooser['setFiles']>[0]) {
  await button(page, /^Upload your utility confirmation/).click();
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    page.getByRole('menuitem', { name: way }).click(),
  ]);
  if (file) await chooser.setFiles(file);
}

journey('Each utility that is saved shows at once, in the list and in the hub', async (way) => {
  const { page, sandbox } = way;
  await openHub(way, 'Moving in');
  await tapTwice(card(page));
  // The `s` flag lets the dot cross line breaks, so the name and its status match even when they
  // stand on separate lines.
  await utility(page, /^Water.*Done/s).waitFor();
  // Begun, they are still required.
  await until(page, async () => {
    const task = await taskOf(sandbox, 'Moving in', 'task-moving-in-UtilitySetup');
    return task.status === 'InProgress' && task.actionRequired;
  });
  // If both presses opened a form, the count of form screens below would be 2.
  await tapTwice(utility(page, /^Electric/));
  await cannotSave(page);
  assert.equal(await page.getByTestId('utilities-info-form-screen').count(), 1);
  await page.getByText('0161').waitFor();
  await enterAccount(page);
  // Holding the first submission keeps the save unfinished while the second press lands. Were both
  // sent, `others` below would not be empty.
  const goOn = await holdFirst(page, 'submitResidentUtilityInfo');
  await tapTwice(button(page, 'Save'));
  goOn();
  await utility(page, /^Electric.*Done/s).waitFor();
  await button(page, 'Save and finish later').click();
  // Water was done from the start and Electric was just saved, so of three utilities only Gas is
  // left.
  await button(page, /Confirm utilities.*1\/3 utilities still needed/s).click();

  await utility(page, /^Gas/).click();
  await choose(page, 'Upload File', 'sandbox/pictures/keys.jpg');
  await button(page, 'Save').click();
  await button(page, 'Done').click();
  await card(page).getByText('utilities still needed').waitFor({ state: 'detached' });

  const [electricity, gas, ...others] = await submissions(sandbox);
  // The date typed as 03/01/2027 arrives as 2027-03-01. A strict comparison also shows that no
  // file identifier is sent when there is no file.
  assert.deepEqual(electricity, {
    providerId: 'utility-moving-in-Electricity',
    accountNumber: 'A-4711',
    serviceStartDate: '2027-03-01',
    hasExistingFile: false,
    completed: true,
  });
  // Gas was saved with a file and no account number; this identifier is what ties the submission
  // to its upload.
  assert.ok(gas?.clientGeneratedUuid);
  assert.equal(others.length, 0);
  const asked = await sandbox.requestsFor('residentUtilityProviders');
  // A press on the card looks up how its task stands. Each of the screens asks once.
  const forScreens = asked.filter(({ variables }) => !Object(variables).areUtilities);
  assert.equal(forScreens.length, 3);
});

journey('A list that can’t be read says so, also for a reason of a new kind', async (way) => {
  const { page, sandbox, openAs } = way;
  const field = 'residentUtilityProviders';
  await sandbox.answer({ field, answer: { problem: 'BrandNewProblem' } });
  await openAs('Moving in', '/onboarding/utilities');
  await page.getByText('An error occurred. Please try again.').waitFor();
  await sandbox.answer({ field, answer: { none: 'before' } });
  await page.reload();
  await page.getByText('An error occurred. Please try again.').waitFor();
  // Without an `answer` the field replies normally again, so that Retry can succeed.
  await sandbox.answer({ field });
  await button(page, 'Retry').click();
  await utility(page, /^Water/).waitFor();
});

journey('What is done stays done, however late the first press arrives', async (way) => {
  const { page, sandbox } = way;
  await openHub(way, 'Moving in');
  // Keeps the update sent by the press on the card from reaching the server until both utilities
  // are saved and the task looks finished.
  const goOn = await holdFirst(page, 'mutation updateOnboardingFlowStep');
  await card(page).click();
  await utility(page, /^Electric/).click();
  await enterAccount(page);
  await button(page, 'Save').click();
  await utility(page, /^Gas/).click();
  await enterAccount(page);
  await button(page, 'Save').click();
  await button(page, 'Done').click();
  const stillNeeded = card(page).getByText('utilities still needed');
  await stillNeeded.waitFor({ state: 'detached' });
  // The server opens the task again, and the app hears of it.
  goOn();
  // The held update is one of the two. Reloading before the other was sent could cut it off and
  // leave the task open.
  await until(page, async () => (await sandbox.timesAsked('updateOnboardingFlowStep')) === 2);
  await settle(page, sandbox);
  // A fresh page has only the server's word for it, so this shows that the task is done there too
  // and not just in the page's memory.
  await page.reload();
  await card(page).waitFor();
  await settle(page, sandbox);
  assert.equal(await stillNeeded.count(), 0);
});

journey('The form says why it can’t be saved, and nothing that is no longer so', async (way) => {
  const { page, sandbox } = way;
  await openHub(way, 'Moving in');
  await card(page).click();
  await utility(page, /^Gas/).waitFor();
  // The list has brought all that the form shows.
  await sandbox.answer({ field: 'residentUtilityProviders', answer: { none: 'before' } });
  await utility(page, /^Gas/).click();
  const number = page.getByLabel(/^Account number/);
  const date = page.getByLabel(/^Start date/);
  const reason = page.getByText('Upload your utility confirmation or enter your account number');
  // February has no 30th, and the year is missing as well. Moving the focus to the number makes
  // the resident leave the date field.
  await date.fill('02/30');
  await number.focus();
  await page.getByText('Invalid date').waitFor();
  await date.fill('');
  await page.getByText('Invalid date').waitFor({ state: 'detached' });
  await reason.first().waitFor();
  await enterAccount(page);
  // Waiting for the first match to go means that no match is left, however many there were.
  await reason.first().waitFor({ state: 'detached' });
  await button(page, 'Save').click();

  // Typed and removed again.
  await utility(page, /^Electric/).click();
  await date.fill('03/01/2027');
  await date.fill('');
  await number.focus();
  // Without `first()` Playwright insists on a single match, so the reason may stand here only
  // once.
  await reason.waitFor();
  await cannotSave(page);
});

journey('What was typed survives a bad connection, and is saved', async (way) => {
  const { page, sandbox } = way;
  await openHub(way, 'Moving in');
  await card(page).click();
  await utility(page, /^Gas/).click();
  await enterAccount(page);
  await page.context().setOffline(true);
  await button(page, 'Save').click();
  await failure(page).waitFor();
  await page.context().setOffline(false);
  // The failed save must leave the form open with its contents, so that the next press can send
  // the same again.
  assert.equal(await page.getByLabel(/^Account number/).inputValue(), 'A-4711');

  // The server has it, and only the answer gets lost.
  let isLost = false;
  // Lets the first submission reach the server and then drops its answer. `isLost` is set before
  // the first `await`, so that a repeat passes through untouched.
  await page.route('**/graphql', async (route) => {
    if (isLost || !asks(route.request(), 'mutation SubmitUtilityInfo')) return route.fallback();
    isLost = true;
    await route.fetch();
    return route.abort();
  });
  await button(page, 'Save').click();
  await utility(page, /^Gas.*Done/s).waitFor();
  const [first, again, ...others] = await submissions(sandbox);
  // One press on Save led to both submissions: the app repeats the lost one by itself, with the
  // same contents. The attempt made offline never reached the server and isn't among them.
  assert.deepEqual(again, first);
  assert.equal(others.length, 0);
  await page.unroute('**/graphql');

  const problem = { problem: 'GenericProblem', message: 'This number belongs to another home.' };
  // `times: 1` refuses a single save.
  await sandbox.answer({ field: 'submitResidentUtilityInfo', answer: problem, times: 1 });
  await utility(page, /^Electric/).click();
  await enterAccount(page);
  await button(page, 'Save').click();
  await page.getByText(problem.message).waitFor();
  // Whoever leaves now gives up what they have typed, and is asked.
  await goBack(page);
  await page.getByText("You have changes that won't be saved.").waitFor();
  await button(page, 'Keep editing').click();
  assert.equal(await page.getByLabel(/^Account number/).inputValue(), 'A-4711');
  await goBack(page);
  await button(page, 'Discard').click();
  await utility(page, /^Electric/).waitFor();
  assert.equal(await utility(page, /^Electric.*Done/s).count(), 0);
  await utility(page, /^Electric/).click();
  // Discarding has to clear the draft too; otherwise the abandoned number would be back when the
  // form is opened again.
  assert.equal(await page.getByLabel(/^Account number/).inputValue(), '');
});

journey('A correction is saved too, and what fails behind one’s back isn’t lost', async (way) => {
  const { page, sandbox } = way;
  const field = 'submitResidentUtilityInfo';
  // Has to start listening before Save is pressed, which is why it is always paired with the click
  // in `Promise.all`.
  const isSent = () => page.waitForRequest((request) => asks(request, field));
  await openHub(way, 'Moving in');
  await card(page).click();
  await utility(page, /^Gas/).click();
  const saveFirst = await holdBack(page, field);
  await enterAccount(page, 'A-4711');
  await Promise.all([isSent(), button(page, 'Save').click()]);
  // The correction is typed while the first save is still held. When that save is answered, the
  // form must stay open and offer Save again, as it now holds A-4712 and the server A-4711.
  await enterAccount(page, 'A-4712');
  saveFirst();
  await settle(page, sandbox);
  await button(page, 'Save').click();
  await utility(page, /^Gas.*Done/s).waitFor();
  const numbers = (await submissions(sandbox)).map(({ accountNumber }) => accountNumber);
  assert.deepEqual(numbers, ['A-4711', 'A-4712']);

  await utility(page, /^Electric/).click();
  await choose(page, 'Upload File', 'sandbox/pictures/keys.jpg');
  await enterAccount(page);
  const answer = { problem: 'GenericProblem', message: 'Not ours.' };
  await sandbox.answer({ field, answer, times: 1 });
  // The refusal is held until the resident has left the form, so it has to be reported on another
  // screen, with a way back to what was typed.
  const refuse = await holdBack(page, field);
  await Promise.all([isSent(), button(page, 'Save').click()]);
  await goBack(page);
  refuse();
  await page.getByText("We couldn't save your utility details.").waitFor();
  await button(page, 'Open').click();
  await page.getByText('Not ours.').waitFor();
  assert.equal(await page.getByLabel(/^Account number/).inputValue(), 'A-4711');
  await page.getByText('keys.jpg').waitFor();
  await button(page, 'Save').click();
  await utility(page, /^Electric.*Done/s).waitFor();
  // The two skipped entries are those for Gas. The repeat equals the refused submission down to
  // the file's identifier, so reopening the form keeps the link to the file already chosen.
  const [, , refused, saved] = await submissions(sandbox);
  assert.deepEqual(saved, refused);
});

journey('A save waits for the file that is on its way, as long as that is wanted', async (way) => {
  const { page, sandbox } = way;
  await openHub(way, 'Moving in');
  await card(page).click();
  await utility(page, /^Gas/).click();
  // 11 × 1024 × 1024 bytes read as 11.00MB, above the limit of 10MB. The page refuses the file
  // itself, which is why no upload is asked for.
  await choose(page, 'Upload File', emptyFile('bill.pdf', 11 * 1024 * 1024));
  await page.getByText('File too large (11.00MB). Max size is 10MB').waitFor();
  assert.equal(await sandbox.timesAsked('createFileUploadBatch'), 0);
  // The server says which type it may be.
  const drawing = { name: 'bill.webp', mimeType: 'image/webp', buffer: Buffer.alloc(9) };
  await choose(page, 'Photo Library', drawing);
  await failure(page).waitFor();
  await button(page, 'Delete file').click();

  const field = 'createFileUploadBatch';
  // `letUploadGo` and `isFree` belong together: the route below waits for whichever promise is
  // current when an upload request arrives. Let one upload go before beginning the next, or its
  // resolver is overwritten and the request hangs.
  let letUploadGo = () => {};
  let isFree = Promise.resolve();
  // A promise runs its executor at once, so the gate is closed before the file is chosen. The
  // function returns when the request is out, which means that the upload is under way.
  const beginUpload = async () => {
    isFree = new Promise((resolve) => (letUploadGo = resolve));
    await Promise.all([
      page.waitForRequest((request) => asks(request, field)),
      choose(page, 'Photo Library', 'sandbox/pictures/keys.jpg'),
    ]);
  };
  // Listens for the answer before opening the gate, then settles, so that a save wrongly set off
  // by the finished upload would have happened by the time of the next check.
  const endUpload = async () => {
    const answered = page.waitForResponse((answer) => asks(answer.request(), field));
    letUploadGo();
    await answered;
    await settle(page, sandbox);
  };
  await page.route('**/graphql', async (route) => {
    if (asks(route.request(), field)) await isFree;
    await route.fallback();
  });

  await beginUpload();
  // This save can only wait, as the upload is held. Deleting the file has to call it off, even
  // though the upload still succeeds afterwards.
  await button(page, 'Save').click();
  await button(page, 'Delete file').click();
  await endUpload();
  await cannotSave(page);

  // Whoever leaves and discards the form saves nothing.
  await beginUpload();
  await button(page, 'Save').click();
  await goBack(page);
  await button(page, 'Discard').click();
  await endUpload();
  // Covers both attempts above, the one whose file was deleted and the one whose form was
  // discarded.
  assert.equal((await submissions(sandbox)).length, 0);
  await utility(page, /^Gas/).click();

  await sandbox.answer({ field, answer: { problem: 'GenericProblem' }, times: 1 });
  await beginUpload();
  // The waiting save depends on an upload that will be refused. It has to end in a visible
  // failure, and not in a submission that names a file the server doesn't have.
  await button(page, 'Save').click();
  letUploadGo();
  await failure(page).waitFor();
  assert.equal((await submissions(sandbox)).length, 0);
  await button(page, 'Delete file').click();
  await beginUpload();
  // Here the gate opens before Save is pressed, so the upload may or may not be finished by then;
  // the save has to work either way.
  letUploadGo();
  await button(page, 'Save').click();
  await utility(page, /^Gas.*Done/s).waitFor();
  const [saved] = await submissions(sandbox);
  // An empty patch changes nothing and is used to read the state. The submitted identifier must
  // lead to a file that is complete, as the save had to wait for it.
  const { files } = await sandbox.patchState('Moving in', {});
  assert.equal(files[String(saved?.clientGeneratedUuid)]?.complete, true);
});

journey('A photo taken while the phone ended the app is not lost', async (way) => {
  const { page } = way;
  await openHub(way, 'Moving in');
  await card(page).click();
  await utility(page, /^Gas/).click();
  // No file is given, so the chooser is still open when the page is left, just as when the phone
  // ends the app behind its camera.
  await choose(page, 'Take Photo');
  const photo = readFileSync('sandbox/pictures/sink.jpg').toString('base64');
  await givePhone(page, { pendingPicture: `data:image/jpeg;base64,${photo}` });
  // Opens a different utility first. The picture was taken for Gas and must not turn up in the
  // form for Electric; the short wait gives it the chance to do so.
  await page.goto(new URL('/onboarding/utilities/electricity', page.url()).href);
  await button(page, 'Save').waitFor();
  await page.waitForTimeout(300);
  assert.equal(await button(page, 'Delete file').count(), 0);
  await goBack(page);
  await utility(page, /^Gas/).click();
  await button(page, 'Delete file').waitFor();
  await button(page, 'Save').click();
  await utility(page, /^Gas.*Done/s).waitFor();
});

journey(
  'A file on record goes only when it is taken back, and the list opens where a form is not needed',
  async (way) => {
    const { page, sandbox } = way;
    await openHub(way, 'Moving in');
    // This resident has no form to fill in for sewer, so its address has to lead to the list.
    await page.goto(new URL('/onboarding/utilities/sewer', page.url()).href);
    await list(page).waitFor();
    await utility(page, /^Water/).click();
    await page.getByText('confirmation.pdf').waitFor();
    // Takes the file on record away and fails to upload another. Nothing is saved by this, so the
    // server still has the old file, and with neither a file nor a number Save stays disabled.
    const replaceInVain = async () => {
      await button(page, 'Delete file').click();
      await cannotSave(page);
      const answer = { problem: 'GenericProblem' };
      await sandbox.answer({ field: 'createFileUploadBatch', answer, times: 1 });
      await choose(page, 'Upload File', 'sandbox/pictures/keys.jpg');
      await failure(page).waitFor();
    };
    await replaceInVain();
    // The phone ends the app.
    await page.reload();
    // The deletion was never saved, so after a reload the file on record is back.
    await page.getByText('confirmation.pdf').waitFor();
    await replaceInVain();
    // The number makes the form valid although the new file failed. This save must not remove the
    // old file, which is therefore looked for again below.
    await enterAccount(page);
    await button(page, 'Save').click();

    await utility(page, /^Water/).click();
    await page.getByText('confirmation.pdf').waitFor();
    assert.equal(await page.getByLabel(/^Account number/).inputValue(), 'A-4711');
    await button(page, 'Delete file').click();
    await button(page, 'Save').click();
    await utility(page, /^Water/).click();
    await button(page, /^Upload your utility confirmation/).waitFor();
    const keepsFile = (await submissions(sandbox)).map(({ hasExistingFile }) => hasExistingFile);
    // The first save followed a failed replacement and keeps the file; the second followed a plain
    // deletion and gives it up.
    assert.deepEqual(keepsFile, [true, false]);
  },
);

const inPage = (page: Page) => page.frameLocator('iframe');
const bookCall = (page: Page) =>
  pressInFrame(inPage(page).getByRole('button', { name: /^Tuesday/ }));

/**
 * Counts what reached the scheduling page's own address, apart from the app's
 * `scheduleConciergeCall`, so a second booking shows even if the app reports only one.
 */
const booked = async (sandbox: TestSandbox) =>
  (await sandbox.requests()).filter(({ path }) => path === '/scheduling/calls').length;

journey('A concierge call is booked, and waits in the hub', async (way) => {
  const { page, sandbox } = way;
  // Here nobody has to do the task; whoever begins it reads how it stands all the same.
  await sandbox.patchState('Moving twice', {
    moveIns: {
      'residency-moving-today': {
        tasks: { 'task-moving-today-UtilitySetup': { actionRequired: false } },
      },
    },
  });
  await openHub(way, 'Moving twice');
  const scheduling = 'hearthlane://onboarding/utilities/concierge';
  // The resident hasn't agreed to a concierge yet.
  await happens(page, 'phone:link', scheduling);
  // This button belongs to the introduction, so finding it shows that the link didn't lead
  // straight to the scheduling page.
  await button(page, 'Set up manually').click();
  await utility(page, /^You can still get help/).click();
  // Two quick presses may record only one consent, which is counted at the end.
  await tapTwice(button(page, 'Continue'));
  await bookCall(page);
  await button(page, 'Done').waitFor();
  await inPage(page).getByText('You are booked').waitFor();
  await button(page, 'Done').click();
  await page.getByText('Your call has been scheduled.').waitFor();
  await button(page, /Set up utilities.*Call scheduled/s).click();
  await page.getByText('No action is needed here until your call is done.').waitFor();
  assert.equal(await utility(page, /^You can still get help/).count(), 0);
  // The concierge address is left again at once, because a call is already booked. Watching for it
  // has to begin before the link is opened, or it could come and go unseen.
  await Promise.all([
    isAt(page, '/onboarding/utilities/concierge'),
    happens(page, 'phone:link', scheduling),
  ]);
  await isAt(page, '/onboarding/utilities');
  await list(page).waitFor();
  assert.equal(await page.locator('iframe').count(), 0);
  await close(page);
  // A booked call doesn't count as a utility that is set up, so all three are still needed.
  await button(page, /Set up utilities.*3\/3 utilities still needed/s).waitFor();
  assert.equal(await sandbox.timesAsked('createConciergeServiceConsent'), 1);
  assert.equal(await sandbox.timesAsked('scheduleConciergeCall'), 1);
  const task = await taskOf(sandbox, 'Moving twice', 'task-moving-today-UtilitySetup');
  assert.deepEqual(task, { status: 'InProgress', actionRequired: false });

  // Where the manager requires utilities, a task that was released stays so.
  await sandbox.patchState('Moving twice', {
    moveIns: { 'residency-moving-today': { settings: { obligatedUtilitiesRequired: true } } },
  });
  await happens(page, 'phone:link', 'hearthlane://onboarding/utilities/intro');
  await button(page, 'Set up manually').click();
  await list(page).waitFor();
  await settle(page, sandbox);
  // The one update dates from when the task was first begun. Coming back under the stricter
  // setting must not send another, which could make the task required again.
  assert.equal(await sandbox.timesAsked('updateOnboardingFlowStep'), 1);
});

journey('Who agrees to a concierge can agree again after a lost answer', async (way) => {
  const { page } = way;
  await openHub(way, 'Moving twice');
  // Only the query for the schedule is dropped. The consent itself gets through, so the server has
  // it while the app can't go on.
  await page.route('**/graphql', (route) =>
    route.request().postData()?.includes('query ConciergeSchedule(')
      ? route.abort()
      : route.fallback(),
  );
  await card(page).click();
  await button(page, 'Continue').click();
  // The order matters: the app first moves on to the concierge and then falls back to the
  // introduction when the schedule can't be read.
  await isAt(page, '/onboarding/utilities/concierge');
  await isAt(page, '/onboarding/utilities/intro');
  await page.unroute('**/graphql');
  await button(page, 'Continue').click();
  await inPage(page)
    .getByRole('button', { name: /^Tuesday/ })
    .waitFor();
});

journey('Nobody books a second call because the first got lost on its way', async (way) => {
  const { page, sandbox } = way;
  await openHub(way, 'Moving twice');
  await card(page).click();
  await button(page, 'Continue').click();
  await sandbox.answer({ field: 'scheduleConciergeCall', answer: { none: 'before' } });
  await page.clock.install();
  await bookCall(page);
  // The clock may only jump once the request has arrived. Skipping 15 seconds earlier would run
  // down a wait that hadn't begun, and the booking might never have been reported.
  while ((await sandbox.timesAsked('scheduleConciergeCall')) === 0) await page.waitForTimeout(50);
  await page.clock.fastForward(15_000);
  await errorPage(page).waitFor();
  await button(page, 'Refresh').click();
  await page.getByText('No action is needed here until your call is done.').waitFor();
  // The app ends here.
  await page.goto(new URL('/', page.url()).href);
  await button(page, /Set up utilities.*Call scheduled/s).waitFor();
  // From here on the server answers normally, so after the reload the app can finish reporting the
  // call that was booked before.
  await sandbox.answer({ field: 'scheduleConciergeCall' });
  await page.reload();
  await button(page, /Set up utilities.*Call scheduled/s).click();
  await page.getByText('No action is needed here until your call is done.').waitFor();
  await settle(page, sandbox);
  assert.equal(await booked(sandbox), 1);
  const { utilities } = await sandbox.patchState('Moving twice', {});
  // One booking alone could also mean that the app gave up; this shows that the server has
  // acknowledged the call as well.
  assert.ok(utilities['residency-moving-today']?.call?.acknowledgedAt);
});

journey('Without utilities the concierge can still be called, through the partner', async (way) => {
  const { page, sandbox } = way;
  await openHub(way, 'Every kind of home');
  await card(page).click();
  await button(page, 'Not interested').click();
  const task = 'task-every-kind-next-UtilitySetup';
  // Turning utilities down completes the task, and the card still has to open the way to the
  // concierge.
  await until(
    page,
    async () => (await taskOf(sandbox, 'Every kind of home', task)).status === 'Complete',
  );
  await card(page).click();
  // The widget fails once, so the first visit shows the error page and Refresh gets the real one.
  await sandbox.answer({
    field: '/onboarding/utilities/kickflip_widget',
    answer: { status: 503 },
    times: 1,
  });
  await button(page, 'Continue').click();
  await errorPage(page).waitFor();
  await button(page, 'Refresh').click();

  // The partner's calendar is a frame within the app's frame, so the locator has to step through
  // two of them.
  const time = inPage(page)
    .frameLocator('iframe')
    .getByRole('button', { name: /^Tuesday/ });
  await time.waitFor();
  // The partner's servers take their time to hear of the call.
  const answer = { data: { status: 'Pending' } };
  // The answer stays "Pending", so what the hub shows after the restart can't depend on the
  // partner having confirmed the call.
  await sandbox.answer({ field: 'createKickflipMove', answer });
  await time.click();
  await button(page, 'Done').waitFor();
  // The app ends here.
  await page.goto(new URL('/', page.url()).href);
  await button(page, /Set up utilities.*Call scheduled/s).click();
  await page.getByText('A call has been scheduled').waitFor();
  // With a call already booked, the way to a second one is closed even while the partner's answer
  // is pending.
  assert.equal(await button(page, 'Continue').isDisabled(), true);
  assert.equal(await booked(sandbox), 1);
});
