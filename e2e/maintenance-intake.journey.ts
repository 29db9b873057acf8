/*
 * Talks through the maintenance intake, a chat that ends in one request to the server, and checks
 * what is sent, how often, and what the app says when the answer is a refusal, late or lost. The
 * helpers type words, press chips and wait for questions; `reportCooling` and `reportFan` chain
 * them up to a fixed point from which several journeys go on. Answers of the sandbox and
 * `holdBack` are set up before the press that they concern. Afterwards `created` tells what
 * reached the server, which shows whether anything was sent twice.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import { chooseHome, homes } from './homes.ts';
import { asks, button, holdBack, journey, settle, until, type Journey } from './journey.ts';
import { happens, tapTwice } from './phone.ts';
import { beginRequest, chip, isAtEnd, pressChip } from './maintenance.ts';

const intake = (page: Page) => page.getByTestId('maintenance-new-screen');
/**
 * Looks inside the intake only, so that a text box of another screen isn't taken for the chat's.
 */
const field = (page: Page) => intake(page).getByRole('textbox');
const row = (page: Page, title: string) => page.getByRole('link', { name: title });
const failed = (page: Page) => page.getByText('Something went wrong. Please try again');
const submitted = (page: Page) => page.getByText('Maintenance request submitted');
/**
 * With this the server does answer, so the app knows that the request failed. An answer of `none`
 * leaves it in doubt, and the journeys expect other words then.
 */
const refusal = { problem: 'GenericProblem' } as const;
/** The lists' snackbar has one too. */
const close = (page: Page) => button(page, 'Close').first().click();
/**
 * Searches only what the resident has said: a chip or a question with the same words doesn't
 * count.
 */
const said = (page: Page, words: string) =>
  page.getByTestId('chat-message-sent-from-me').getByText(words);
/**
 * Finds disabled buttons too, which `submit` leaves out. Waiting until this one is detached
 * therefore means that no button is left at all, not just none that can be pressed.
 */
const submission = (page: Page) => button(page, 'Confirm and submit Request');
/** After a failure, or another answer, the former one still fades out behind it. */
const submit = (page: Page) => submission(page).and(page.locator(':enabled')).first();

async function say(page: Page, words: string) {
  // The field has focus when words are asked for.
  await page.waitForFunction(() => document.activeElement?.tagName === 'TEXTAREA');
  // The keys go to whatever has the focus, without looking for a field. Typed too early, the words
  // would be lost, hence the wait above.
  await page.keyboard.type(words);
  await button(page, 'send chat message').click();
}

/** Where the last chip with this name is, once one can see it. */
const whenSeen = async (page: Page, name: string) => {
  // Holds on to one element, so that the check below can't move over to another chip of the same
  // name.
  const found = await chip(page, name).elementHandle();
  // Runs in the page again and again until it returns something other than `false`, and that
  // value, the middle of the chip, is the result.
  const opacity = await page.waitForFunction((element) => {
    let seen = 1;
    // An element's computed opacity leaves out that of its parents, so all of them are multiplied.
    // A chip at 0.9 in a list at 0.5 comes to 0.45 and isn't seen yet; with the list at 0.8 it
    // comes to 0.72 and is.
    for (let part: Element | null = element; part; part = part.parentElement) {
      seen *= Number(getComputedStyle(part).opacity);
    }
    const { x, y, width, height } = element!.getBoundingClientRect();
    // The middle of the chip, within the window: with x = 20 and a width of 100, x becomes 70.
    return seen > 0.5 && { x: x + width / 2, y: y + height / 2 };
  }, found);
  return (await opacity.jsonValue()) as { x: number; y: number };
};

/** Each question is waited for: "Yes" may be an answer to the one before. */
async function choose(page: Page, ...answers: [question: string, answer: string][]) {
  // The pairs are worked off in order, since an answer brings up the next question. Part of a
  // question is enough, as `getByText` finds text within a longer one and ignores case.
  for (const [question, answer] of answers) {
    const asked = page.getByText(question);
    await asked.first().waitFor();
    // One that is asked again shows while the former one still fades out.
    await asked.nth(1).waitFor({ state: 'detached' });
    await pressChip(page, answer);
  }
}

/** Closes the intake while it still sends. The server's answer comes afterwards. */
async function closeWhileSending(page: Page, part = 'createMaintenanceRequest') {
  // Must come before the click, or the request could be gone already. The hold ends only when the
  // intake has left the page, so the answer can't find it open.
  const goOn = await holdBack(page, part);
  await submit(page).click();
  await close(page);
  await intake(page).waitFor({ state: 'detached' });
  goOn();
}

/** Up to a question that takes words. */
async function reportCooling(page: Page) {
  await say(page, 'The AC isn’t working');
  await choose(
    page,
    ['choose one category', 'Air conditioning doesn’t cool'],
    ['What does the thermostat show?', 'An error code'],
  );
  await page.getByText('Which code?').waitFor();
}

/** Up to the button that sends. */
async function reportFan(page: Page, words: string) {
  await say(page, words);
  // "Entry not necessary" is the short way: the button that sends comes next. After "Yes" or "No"
  // the chat goes on to ask when somebody may come.
  await choose(
    page,
    ['choose one category', 'Refrigerator'],
    ['permission to enter', 'Entry not necessary'],
  );
  await submit(page).waitFor();
  await isAtEnd(page);
}

/**
 * Names only those parts of the request that the journeys check.
 */
type SentRequest = { specialInstructions?: string; schedulePreferences: unknown[] } & Record<
  'permissionToEnter' | 'tenantAvailability',
  string
>;

/**
 * What the server was sent, in order, including requests that it refused. A refused press and a
 * successful one after it make two entries.
 */
const created = async (sandbox: TestSandbox) =>
  (await sandbox.inputsOf<{ request: SentRequest }>('createMaintenanceRequest')).map(
    ({ request }) => request,
  );

journey('What is broken is reported by talking, and sent once', async (resident) => {
  const { page, sandbox, openAs } = resident;
  await openAs('Living in', '/maintenance');
  await beginRequest(page);
  await reportCooling(page);
  await say(page, 'E4');
  await choose(page, ['Has the power been off today?', 'No']);

  // Looked up and left: nothing is sent, and no chip is marked.
  await page.getByText('permission to enter').waitFor();
  await isAtEnd(page);
  const other = page.getByRole('radio', { name: 'Other - Find your issue' });
  await other.click();
  await page.getByRole('textbox', { name: 'Search for the best match' }).waitFor();
  await button(page, 'Close search modal').click();
  await page.getByText('permission to enter').waitFor();
  const cooling = page.getByRole('radio', { name: 'Air conditioning doesn’t cool' });
  assert.equal(await cooling.isChecked(), false);

  await other.click();
  const search = page.getByRole('textbox', { name: 'Search for the best match' });
  await search.fill('smoke');
  await button(page, 'Smoke alarm chirps').click();
  await said(page, 'Smoke alarm chirps').waitFor();
  // Another category takes away the questions that belonged to the former one. Those about entry
  // are then asked anew, so they are answered below for the first time.
  await page.getByText('What does the thermostat show?').waitFor({ state: 'detached' });
  await choose(page, ['permission to enter', 'Yes'], ['anything maintenance should know', 'Yes']);
  await say(page, 'Please mind the cat');
  await choose(page, ['When do you want', 'Provide preferred times']);
  const times = intake(page).getByRole('checkbox');
  await times.last().waitFor();
  await isAtEnd(page);
  // The first time may be about to begin, and is left out.
  for (const place of [1, 2, 3]) await times.nth(place).click();
  await submit(page).waitFor();
  // A second click takes a time back: of places 1, 2 and 3 only 1 and 3 remain, and the button
  // that sends must go. With place 7 from the longer list there are three again.
  await times.nth(2).click();
  await submission(page).waitFor({ state: 'detached' });
  await page.getByText('2/3 times selected').waitFor();
  await button(page, 'Show more times').click();
  await times.nth(7).click();
  await page.getByText('3/3 times selected').waitFor();

  // The refusal is used up by the first press, so the next one can succeed.
  await sandbox.answer({ field: 'createMaintenanceRequest', answer: refusal, times: 1 });
  await submit(page).click();
  await failed(page).waitFor();
  await isAtEnd(page);
  // Two quick taps must send once. With the refused press that makes two entries in `created`; a
  // third would have come from the second tap.
  await tapTwice(submit(page));
  await submitted(page).waitFor();
  await row(page, 'Smoke alarm chirps').waitFor();
  const [first, second, ...more] = await created(sandbox);
  // The second attempt has to carry the same content as the refused one, with no answer lost or
  // changed on the way.
  assert.deepEqual(second, first);
  assert.equal(more.length, 0);
  assert.equal(first?.specialInstructions, 'Please mind the cat');
  assert.equal(first?.schedulePreferences.length, 3);
});

journey('Who closes the intake while it sends hears of the end in the lists', async (resident) => {
  const { page, sandbox, openAs } = resident;
  const create = 'createMaintenanceRequest';
  await openAs('Living in', '/maintenance');

  await beginRequest(page);
  await reportFan(page, 'The fridge hums');
  await closeWhileSending(page);
  await submitted(page).waitFor();
  await row(page, 'Refrigerator').waitFor();

  // When a request fails, the app says so, and the next intake begins anew.
  await beginRequest(page);
  await reportFan(page, 'The freezer has ice');
  await sandbox.answer({ field: create, answer: refusal, times: 1 });
  await closeWhileSending(page);
  await page.getByText("We couldn't send your maintenance request.").waitFor();
  await button(page, 'Open').click();
  // These words open a new intake. `count()` doesn't wait, so without them the check below could
  // pass on a chat that isn't drawn yet.
  await page.getByText('If this is an emergency').waitFor();
  assert.equal(await said(page, 'The freezer has ice').count(), 0);
  await close(page);

  // While the app can't tell whether the request arrived, the next intake waits and doesn't send it again.
  await beginRequest(page);
  await reportFan(page, 'The freezer is warm');
  // The delay of four seconds leaves time to close this intake and open the next one while the app
  // is still in doubt.
  await sandbox.answer({ field: create, answer: { none: 'long before' }, delay: 4000, times: 1 });
  await submit(page).click();
  await close(page);
  await button(page, 'New maintenance request').click();
  await button(page, 'Continue').click();
  await page.getByText("We're still checking whether this went through").waitFor();
  await submitted(page).waitFor();
  // Three reports make three entries: the one that hums, the refused one with ice, and the warm
  // one, which must not have been sent again.
  assert.equal((await created(sandbox)).length, 3);
});

const mayHaveArrived = (page: Page) =>
  page.getByText('Your request may have reached your property manager.');

/** The server has the request, and the app can't find that out. */
async function loseAnswer({ page, sandbox, openAs }: Journey) {
  await openAs('Living in', '/maintenance');
  await beginRequest(page);
  await reportFan(page, 'The fridge hums');
  await page.clock.install();
  const create = 'createMaintenanceRequest';
  await sandbox.answer({ field: create, answer: { none: 'after' }, delay: 1000, times: 1 });
  await submit(page).click();
  // The answer takes another second after the request has come in. In that gap the list of
  // requests is made to fail, before the app can look there for what it sent.
  while ((await created(sandbox)).length === 0) await page.waitForTimeout(50);
  await sandbox.answer({ field: 'maintenanceRequests', answer: { problem: 'GenericProblem' } });
  await page.getByText("We're still checking whether this went through").waitFor();
  // While the app is still checking, the answers are locked, so nobody can change a request that
  // may have arrived.
  assert(await chip(page, 'Yes').isDisabled());
  // Jumps ahead to where the app gives up checking and says that it doesn't know.
  await page.clock.fastForward(15_000);
  await mayHaveArrived(page).waitFor();
}

journey('Home lists a repair that arrives while one stands there', async (resident) => {
  const { page, openAs } = resident;
  await openAs('Every kind of home');
  await chooseHome(page, homes.current);
  await page.getByRole('link', { name: 'Maintenance' }).click();
  await button(page, 'New request').click();
  await say(page, 'The fridge hums');
  // This home doesn't ask for permission to enter, so the chat goes straight from the category to
  // the last question.
  await choose(page, ['choose one category', 'Refrigerator'], ['anything maintenance', 'No']);
  const goOn = await holdBack(page, 'createMaintenanceRequest');
  await submit(page).click();
  await close(page);
  await intake(page).waitFor({ state: 'detached' });
  await page.goBack();
  await page.getByRole('link', { name: 'Payments' }).waitFor();
  // The answer is let through only when Home is already drawn, so the new row has to appear there
  // without another visit.
  goOn();
  await row(page, 'Refrigerator').waitFor();
});

journey('Whoever can’t find out about a request may send it again', async (resident) => {
  const { page, sandbox } = resident;
  await loseAnswer(resident);

  // A press that doesn't get out changes nothing about that.
  await page.context().setOffline(true);
  await submitInVain(page);
  await page.context().setOffline(false);

  // Now the app can ask the server, which has the request.
  await sandbox.answer({ field: 'maintenanceRequests' });
  await submit(page).click();
  await submitted(page).waitFor();
  await row(page, 'Refrigerator').waitFor();
  // Three presses, one entry: the first arrived, the second never got out, and at the third the
  // app found the first.
  assert.equal((await created(sandbox)).length, 1);
});

/** The app is offline, and says once more that the first request may have arrived. */
async function submitInVain(page: Page) {
  // The last "Close" belongs to the notice, whereas the first one would close the intake. The old
  // notice has to be gone before the press, or the wait at the end would be content with it.
  await button(page, 'Close').last().click();
  await mayHaveArrived(page).waitFor({ state: 'detached' });
  await submit(page).click();
  await mayHaveArrived(page).waitFor();
}

journey('A changed answer is another request, and nothing is canceled by the app', async (way) => {
  const { page, sandbox } = way;
  await loseAnswer(way);
  // Changes the "Entry not necessary" that `reportFan` gave, which brings up the question about
  // the time.
  await pressChip(page, 'No');
  await choose(page, ['When do you want', 'Urgent, as soon as possible']);
  await submit(page).waitFor();
  await isAtEnd(page);

  // The server has the first one, which lets somebody in.
  await sandbox.answer({ field: 'maintenanceRequests' });
  await submit(page).click();
  await submitted(page).waitFor();
  // Both requests stand side by side: "Entry not necessary" was sent as `NotApplicable`, and the
  // changed answer as `No`.
  assert.deepEqual(
    (await created(sandbox)).map(({ permissionToEnter }) => permissionToEnter),
    ['NotApplicable', 'No'],
  );
  assert.equal(await sandbox.timesAsked('cancelMaintenanceRequest'), 0);
});

journey('A request that was on its way when the app ended isn’t sent again', async (resident) => {
  const { page, sandbox, openAs } = resident;
  await openAs('Living in', '/maintenance/new');
  await reportFan(page, 'The fridge hums');
  // The server takes the request and answers it five seconds later. The reload falls in between,
  // when the request is there and the app hasn't heard of it.
  await sandbox.answer({ field: 'createMaintenanceRequest', delay: 5000, times: 1 });
  await submit(page).click();
  await until(page, async () => (await created(sandbox)).length === 1);
  await page.reload();
  await submitted(page).waitFor();
  await intake(page).waitFor({ state: 'detached' });
  await row(page, 'Refrigerator').waitFor();
  assert.equal((await created(sandbox)).length, 1);

  // What isn't sent ends with its screen.
  await close(page);
  await beginRequest(page);
  await say(page, 'The freezer has ice');
  await said(page, 'The freezer has ice').waitFor();
  await close(page);
  await intake(page).waitFor({ state: 'detached' });
  await beginRequest(page);
  assert.equal(await said(page, 'The freezer has ice').count(), 0);
});

journey('The code of a door is written down nowhere, nor in another answer', async (resident) => {
  const { page, openAs } = resident;
  await openAs('Living in', '/maintenance/new');
  await reportCooling(page);
  const allowEntry = async () => {
    await say(page, 'E4');
    await choose(
      page,
      ['Has the power been off today?', 'No'],
      ['permission to enter', 'Yes'],
      ['anything maintenance should know', 'Yes'],
    );
  };
  await allowEntry();
  // Typed, but not sent. The change of an earlier answer takes this question away, and what stood
  // in the field must not turn up under "Which code?".
  await field(page).fill('The alarm: 4711');
  await page.getByRole('radio', { name: 'A temperature' }).click();
  await page.getByText('Which code?').waitFor({ state: 'detached' });
  await page.getByRole('radio', { name: 'An error code' }).click();
  await allowEntry();
  await say(page, 'The alarm: 4711');
  await choose(page, ['When do you want', 'Available any time']);
  const goOn = await holdBack(page, 'createMaintenanceRequest');
  await submit(page).click();
  const kept = () => page.evaluate(() => JSON.stringify(localStorage));
  // Waits until the chat is stored at all. Otherwise the check below would also pass on a storage
  // in which nothing has been written yet.
  await until(page, async () => (await kept()).includes('The AC isn’t working'));
  assert.ok(!(await kept()).includes('The alarm'));
  goOn();
  await submitted(page).waitFor();
});

journey('A request that arrives leaves in peace who writes a message', async (resident) => {
  const { page, sandbox, openAs } = resident;
  await openAs('Living in', '/maintenance');
  await beginRequest(page);
  await reportFan(page, 'The fridge hums');
  const arrive = await holdBack(page, 'createMaintenanceRequest');
  await submit(page).click();
  await happens(page, 'phone:link', 'hearthlane://contact/messages/new');
  await page.getByText('How can I help you today?').waitFor();
  // Other screens may keep a text box of their own behind this one, so only the visible one
  // counts.
  const message = page.getByRole('textbox').filter({ visible: true });
  await message.fill('Where is the');
  arrive();
  await until(page, async () => (await created(sandbox)).length === 1);
  await settle(page, sandbox);
  // Half a sentence stands in the field when the answer arrives. Had the app left the screen or
  // drawn it anew, the words would be gone; the news shows after going back.
  assert.equal(await message.inputValue(), 'Where is the');
  await page.goBack();
  await submitted(page).waitFor();
  await row(page, 'Refrigerator').waitFor();
});

journey(
  'The newest question is in sight and stands still, whichever answer is changed',
  async ({ page, openAs }) => {
    // The upper edge of the text field. What lies lower than this is covered by it: with the edge
    // at 600, a chip whose middle is at 610 counts as hidden.
    const composer = async () => (await field(page).boundingBox())!.y;
    /** Without waiting until the list rests, as thumbs do: as soon as the chip can be seen. */
    const tapAtOnce = async (name: string) => {
      const place = await whenSeen(page, name);
      assert.ok(place.y < (await composer()), `"${name}" is hidden`);
      // Touches a point, not an element, so Playwright doesn't wait for the chip to stand still as
      // it would with a locator.
      await page.touchscreen.tap(place.x, place.y);
    };
    await openAs('Living in', '/maintenance/new');
    await say(page, 'The fridge hums');
    await tapAtOnce('Refrigerator');
    await tapAtOnce('Entry not necessary');
    await submit(page).waitFor();
    // Each round changes the answer about entry. "No" asks for a time as well, while "Entry not
    // necessary" needs nothing more and leads straight to the button.
    for (const [answer, next] of [
      ['No', 'Urgent, as soon as possible'],
      ['Entry not necessary', undefined],
      ['No', 'Available any time'],
    ] as const) {
      // Without `exact`, "No" would also find "Entry not necessary", since part of a name is
      // enough and case is ignored.
      await page.getByRole('radio', { name: answer, exact: true }).first().tap();
      if (next) await tapAtOnce(next);
      await submit(page).waitFor();
      // A late movement of the list would show only after a moment, so the position is checked
      // after this pause.
      await page.waitForTimeout(1000);
      await isAtEnd(page);
      assert.ok((await submit(page).boundingBox())!.y < (await composer()));
    }
  },
);

journey('No question is lost with the network', async ({ page, sandbox, openAs }) => {
  await openAs('Every kind of home');
  await chooseHome(page, homes.current);
  await page.getByRole('link', { name: 'Maintenance' }).click();
  await button(page, 'New request').click();
  await say(page, 'The stove is dead');
  await page.getByRole('radio', { name: 'Oven or stove' }).waitFor();
  // A network that has just come may lose what is sent first.
  await sandbox.answer({ field: 'triageDetails', answer: { none: 'before' }, times: 1 });
  await page.context().setOffline(true);
  // Listens before the chip is pressed, as the failure may follow at once and would be missed
  // afterwards.
  const isOutOfReach = page.waitForEvent('requestfailed', (sent) => asks(sent, 'query UserQuery'));
  await pressChip(page, 'Oven or stove');
  await page.getByTestId('chat-message-skeleton').waitFor();
  await page.getByText('Please check your connection.').waitFor();
  await isOutOfReach;
  // A browser says that it is online a moment before it is, and a question that gets lost twice is passed over.
  const goOn = await holdBack(page, 'query getTriageQuestions');
  await page.context().setOffline(false);
  goOn();
  await choose(
    page,
    ['Is it gas or electric?', 'Electric'],
    ['What doesn’t work?', 'The oven'],
    ['anything maintenance should know', 'No'],
  );
  await submit(page).waitFor();
  await isAtEnd(page);
  await submit(page).click();
  await submitted(page).waitFor();
  const [request] = await created(sandbox);
  // The chat never asked about entry or time here, and the request still carries a value for both.
  assert.equal(request?.permissionToEnter, 'Yes');
  assert.equal(request?.tenantAvailability, 'Urgent');
});

journey('On a slow network, no question is passed over', async ({ page, sandbox, openAs }) => {
  await page.clock.install();
  await openAs('Living in', '/maintenance/new');
  // After minutes without a signal, the next question comes soon. Chance would have the longest pauses.
  await page.evaluate(() => (Math.random = () => 0.99));
  await page.getByText('If this is an emergency').waitFor();
  const getSignal = await holdBack(page, 'query');
  await say(page, 'The stove is dead');
  await page.getByTestId('chat-message-skeleton').waitFor();
  // `runFor` fires every timer on the way, as for an app that stays awake and keeps trying for 195
  // seconds. `fastForward`, further down, fires due timers at most once, as after a sleep.
  await page.clock.runFor(195_000);
  getSignal();
  const goOn = await holdBack(page, 'query getTriageQuestions');
  await pressChip(page, 'Oven or stove');
  await page.getByTestId('chat-message-skeleton').waitFor();
  await page.clock.runFor(15_000);
  goOn();
  await choose(page, ['Is it gas or electric?', 'Electric']);

  // In a cellar, nothing gets through. The signal is back while the app still looks for the server.
  await page.getByText('What doesn’t work?').waitFor();
  const comeBack = await holdBack(page, 'query');
  await pressChip(page, 'The oven');
  await page.getByTestId('chat-message-skeleton').waitFor();
  await page.clock.runFor(20_500);
  comeBack();

  // The phone sleeps, and its connection doesn't outlive that. The next one is slow.
  const silence = { answer: { none: 'before' }, delay: 3_000, times: 1 } as const;
  // The first question about this field is lost after three seconds, and that uses the answer up.
  // From then on the second line applies: a proper answer after four.
  await sandbox.answer({ field: 'maintenanceSetting', ...silence });
  await sandbox.answer({ field: 'maintenanceSetting', delay: 4_000 });
  await choose(page, ['permission to enter', 'Yes'], ['anything maintenance should know', 'No']);
  await page.getByTestId('chat-message-skeleton').waitFor();
  await page.clock.fastForward(60_000);
  await page.getByText('When do you want us to come in?').waitFor();
});

const silence = { none: 'before' } as const;
// Three ways to fail: no answer at all, an answer that names a problem, and a server that reports
// an error.
for (const [name, answer] of Object.entries({ silence, refusal, breakdown: { status: 503 } })) {
  journey(`A leak is reported whatever else the server can't say: ${name}`, async (resident) => {
    const { page, sandbox, openAs } = resident;
    await page.clock.install();
    const fields = ['issuePredictions', 'issueDescriptors', 'residency.property'];
    // Only silence takes time. The other two failures come at once, so the app can go on without
    // waiting.
    const delay = answer === silence ? 60_000 : 0;
    for (const field of [...fields, 'maintenanceSetting', 'maintenanceRequests']) {
      await sandbox.answer({ field, answer, delay });
    }
    await openAs('Living in', '/maintenance/new');
    await say(page, 'Water comes through the ceiling');
    const isThere = async (words: string) => (await page.getByText(words).count()) > 0;
    let seconds = 0;
    // Moves the page's clock by a quarter of a second and adds that up, so that `seconds` measures
    // the time run for the app and not how long the journey takes.
    const goOn = async () => {
      await page.clock.runFor(250);
      seconds += 0.25;
      // Only the answers that are missing may take time: the clock waits for the one that tells of a network.
      const looks = () => sandbox.requestsFor('user');
      // Without this wait the page's clock could run ahead of a real answer, and the app would
      // take a working network for a dead one. With no such request yet, it passes at once.
      await until(page, async () => (await looks()).every(({ answered }) => answered));
    };
    while (!(await isThere('Confirm and submit'))) await goOn();
    await submit(page).click();
    while ((await created(sandbox)).length === 0) await goOn();
    // At most 319 steps of a quarter of a second fit in, which is 79.75 seconds; the 320th would
    // reach 80 and fail.
    assert.ok(seconds < 80, `${seconds} s`);
    await intake(page).waitFor({ state: 'detached' });
  });
}
