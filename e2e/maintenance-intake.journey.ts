import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import { chooseHome, homes } from './homes.ts';
import { button, holdBack, journey, settle, until, type Journey } from './journey.ts';
import { happens } from './phone.ts';
import { beginRequest, chip, isAtEnd, pressChip } from './maintenance.ts';

const intake = (page: Page) => page.getByTestId('maintenance-new-screen');
const field = (page: Page) => intake(page).getByRole('textbox');
const row = (page: Page, title: string) => page.getByRole('link', { name: title });
const failed = (page: Page) => page.getByText('Something went wrong. Please try again');
const submitted = (page: Page) => page.getByText('Maintenance request submitted');
const refusal = { problem: 'GenericProblem' } as const;
/** The lists' snackbar has one too. */
const close = (page: Page) => button(page, 'Close').first().click();
/** "Close" of an intake in which something was told asks what is to become of that. */
async function closeHalfTold(page: Page, choice: 'Discard' | 'Finish later') {
  await close(page);
  await page.getByText('Discard this request?').waitFor();
  await button(page, choice).click();
  await intake(page).waitFor({ state: 'detached' });
}
const said = (page: Page, words: string) =>
  page.getByTestId('chat-message-sent-from-me').getByText(words);
const submission = (page: Page) => button(page, 'Confirm and submit Request');
/** After a failure, or another answer, the former one still fades out behind it. */
const submit = (page: Page) => submission(page).and(page.locator(':enabled')).first();

async function say(page: Page, words: string) {
  // The field has focus when words are asked for.
  await page.waitForFunction(() => document.activeElement?.tagName === 'TEXTAREA');
  await page.keyboard.type(words);
  await button(page, 'send chat message').click();
}

/** Where the last chip with this name is, once one can see it. */
const whenSeen = async (page: Page, name: string) => {
  const found = await chip(page, name).elementHandle();
  const opacity = await page.waitForFunction((element) => {
    let seen = 1;
    for (let part: Element | null = element; part; part = part.parentElement) {
      seen *= Number(getComputedStyle(part).opacity);
    }
    const { x, y, width, height } = element!.getBoundingClientRect();
    return seen > 0.5 && { x: x + width / 2, y: y + height / 2 };
  }, found);
  return (await opacity.jsonValue()) as { x: number; y: number };
};

/** Each question is waited for: "Yes" may be an answer to the one before. */
async function choose(page: Page, ...answers: [question: string, answer: string][]) {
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
  await choose(
    page,
    ['choose one category', 'Refrigerator'],
    ['permission to enter', 'Entry not necessary'],
  );
  await submit(page).waitFor();
  await isAtEnd(page);
}

type SentRequest = { specialInstructions?: string; schedulePreferences: unknown[] } & Record<
  'permissionToEnter' | 'tenantAvailability',
  string
>;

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

  // Looked up and left: the former choice still counts.
  await page.getByText('permission to enter').waitFor();
  await isAtEnd(page);
  const other = page.getByRole('radio', { name: 'Other - Find your issue' });
  await other.click();
  await page.getByRole('textbox', { name: 'Search for the best match' }).waitFor();
  await button(page, 'Close search modal').click();
  await page.getByText('permission to enter').waitFor();
  const cooling = { name: 'Air conditioning doesn’t cool', checked: true };
  await page.getByRole('radio', cooling).waitFor();

  await other.click();
  const search = page.getByRole('textbox', { name: 'Search for the best match' });
  await search.fill('sink');
  await page.getByText('Nothing matches your search').waitFor();
  await button(page, 'Show the whole list').click();
  await button(page, 'Clogged drain').waitFor();
  await search.fill('smoke');
  await button(page, 'Smoke alarm chirps').click();
  await said(page, 'Smoke alarm chirps').waitFor();
  await page.getByText('What does the thermostat show?').waitFor({ state: 'detached' });
  await choose(page, ['permission to enter', 'Yes'], ['anything maintenance should know', 'Yes']);
  await say(page, 'Please mind the cat');
  await choose(page, ['When do you want', 'Provide preferred times']);
  const times = intake(page).getByRole('checkbox');
  await times.last().waitFor();
  await isAtEnd(page);
  // The first one may begin just now.
  for (const place of [1, 2, 3]) await times.nth(place).click();
  await submit(page).waitFor();
  await times.nth(2).click();
  await submission(page).waitFor({ state: 'detached' });
  await page.getByText('2/3 times selected').waitFor();
  await button(page, 'Show more times').click();
  await times.nth(7).click();
  await page.getByText('3/3 times selected').waitFor();

  await sandbox.answer({ field: 'createMaintenanceRequest', answer: refusal, times: 1 });
  await submit(page).click();
  await failed(page).waitFor();
  await isAtEnd(page);
  await submit(page).dblclick();
  await submitted(page).waitFor();
  await row(page, 'Smoke alarm chirps').waitFor();
  const [first, second, ...more] = await created(sandbox);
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

  // When a request fails, the app says so, and the next intake begins with it.
  await beginRequest(page);
  await reportFan(page, 'The freezer has ice');
  await sandbox.answer({ field: create, answer: refusal, times: 1 });
  await closeWhileSending(page);
  await page.getByText("We couldn't send your maintenance request.").waitFor();
  await button(page, 'Open').click();
  await said(page, 'The freezer has ice').waitFor();
  await submit(page).waitFor();
  await closeHalfTold(page, 'Discard');
  await beginRequest(page);
  await page.waitForTimeout(500);
  assert.equal(await said(page, 'The freezer has ice').count(), 0);
  await close(page);

  // While the app can't tell whether the request arrived, the next intake waits and doesn't send it again.
  await beginRequest(page);
  await reportFan(page, 'The freezer is warm');
  await sandbox.answer({ field: create, answer: { none: 'long before' }, delay: 4000, times: 1 });
  await submit(page).click();
  await close(page);
  await button(page, 'New maintenance request').click();
  await button(page, 'Continue').click();
  await page.getByText("We're still checking whether this went through").waitFor();
  await submitted(page).waitFor();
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
  while ((await created(sandbox)).length === 0) await page.waitForTimeout(50);
  await sandbox.answer({ field: 'maintenanceRequests', answer: { problem: 'GenericProblem' } });
  await page.getByText("We're still checking whether this went through").waitFor();
  assert(await chip(page, 'Yes').isDisabled());
  await page.clock.fastForward(15_000);
  await mayHaveArrived(page).waitFor();
}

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
  assert.equal((await created(sandbox)).length, 1);
});

/** The app is offline, and says once more that the first request may have arrived. */
async function submitInVain(page: Page) {
  await button(page, 'Close').last().click();
  await mayHaveArrived(page).waitFor({ state: 'detached' });
  await submit(page).click();
  await mayHaveArrived(page).waitFor();
}

journey('A changed answer is another request, and nothing is canceled by the app', async (way) => {
  const { page, sandbox } = way;
  await loseAnswer(way);
  await pressChip(page, 'No');
  await choose(page, ['When do you want', 'Urgent, as soon as possible']);
  await submit(page).waitFor();
  await isAtEnd(page);
  await closeHalfTold(page, 'Finish later');

  // The server has the first one, which lets somebody in.
  await sandbox.answer({ field: 'maintenanceRequests' });
  await page.reload();
  await row(page, 'Refrigerator').waitFor();
  await settle(page, sandbox);
  assert.equal(await submitted(page).count(), 0);
  await beginRequest(page);
  await submit(page).click();
  await page.getByText('An earlier one in your list says the same').waitFor();
  assert.deepEqual(
    (await created(sandbox)).map(({ permissionToEnter }) => permissionToEnter),
    ['NotApplicable', 'No'],
  );
  assert.equal(await sandbox.timesAsked('cancelMaintenanceRequest'), 0);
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
  const message = page.getByRole('textbox').filter({ visible: true });
  await message.fill('Where is the');
  arrive();
  await until(page, async () => (await created(sandbox)).length === 1);
  await settle(page, sandbox);
  assert.equal(await message.inputValue(), 'Where is the');
  await page.goBack();
  await submitted(page).waitFor();
  await row(page, 'Refrigerator').waitFor();
});

journey('A repair that is sent above a form that was begun shows in the lists', async (way) => {
  const { page, openAs } = way;
  await openAs('Living in', '/contact/move-out');
  const reason = page.getByRole('textbox', { name: 'Reason for Moving Out' });
  await reason.fill('A new job');
  await happens(page, 'phone:link', 'hearthlane://maintenance/new');
  await reportFan(page, 'The fridge hums');
  await submit(page).click();
  await submitted(page).waitFor();
  await row(page, 'Refrigerator').waitFor();
  await happens(page, 'phone:link', 'hearthlane://contact/move-out');
  await until(page, async () => (await reason.inputValue()) === 'A new job');
});

journey('An intake that ended with the app is taken up where that is needed', async (resident) => {
  const { page, sandbox, openAs } = resident;
  await openAs('Living in', '/maintenance/new');
  await page.getByText('If this is an emergency').waitFor();
  await field(page).fill('The fridge');
  await page.reload();
  await page.getByText('If this is an emergency').waitFor();
  assert.equal(await field(page).inputValue(), 'The fridge');
  await field(page).press('End');
  await reportFan(page, ' hums');
  await page.reload();
  await said(page, 'The fridge hums').waitFor();
  await submit(page).waitFor();
  assert.equal(await chip(page, 'Refrigerator').getAttribute('aria-checked'), 'true');

  // The server has it already, and the phone doesn't know.
  await sandbox.answer({ field: 'createMaintenanceRequest', delay: 5000, times: 1 });
  await submit(page).click();
  while ((await created(sandbox)).length === 0) await page.waitForTimeout(50);
  await page.reload();
  await submitted(page).waitFor();
  await intake(page).waitFor({ state: 'detached' });
  await close(page);
  await row(page, 'Refrigerator').waitFor();
  assert.equal((await created(sandbox)).length, 1);

  // Whoever has looked at it isn't told a second time.
  await row(page, 'Refrigerator').click();
  await page.getByText('Status timeline').waitFor();
  await button(page, 'Back').click();
  await row(page, 'Refrigerator').waitFor();
  await page.waitForTimeout(500);
  assert.equal(await submitted(page).count(), 0);
});

journey('A repair told half-way waits, whatever takes its page away', async (resident) => {
  const { page, openAs } = resident;
  await openAs('Living in', '/maintenance');
  await beginRequest(page);
  await say(page, 'The fridge hums');
  await choose(page, ['choose one category', 'Refrigerator']);
  await page.getByText('permission to enter').waitFor();
  await page.goBack();
  await intake(page).waitFor({ state: 'detached' });

  await beginRequest(page);
  await page.getByText('permission to enter').waitFor();
  await happens(page, 'phone:link', 'hearthlane://payments');
  await intake(page).waitFor({ state: 'detached' });
  await happens(page, 'phone:link', 'hearthlane://maintenance');
  await beginRequest(page);
  await page.getByText('permission to enter').waitFor();

  await close(page);
  await page.getByText('Discard this request?').waitFor();
  await page.keyboard.press('Escape');
  await page.getByText('Discard this request?').waitFor({ state: 'detached' });
  assert.equal(await chip(page, 'Refrigerator').getAttribute('aria-checked'), 'true');
  await closeHalfTold(page, 'Discard');
  await beginRequest(page);
  await page.waitForTimeout(500);
  assert.equal(await said(page, 'The fridge hums').count(), 0);
});

journey(
  'The newest question is in sight and stands still, whichever answer is changed',
  async ({ page, openAs }) => {
    const composer = async () => (await field(page).boundingBox())!.y;
    /** Without waiting until the list rests, as thumbs do: as soon as the chip can be seen. */
    const tapAtOnce = async (name: string) => {
      const place = await whenSeen(page, name);
      assert.ok(place.y < (await composer()), `"${name}" is hidden`);
      await page.touchscreen.tap(place.x, place.y);
    };
    await openAs('Living in', '/maintenance/new');
    await say(page, 'The fridge hums');
    await tapAtOnce('Refrigerator');
    await tapAtOnce('Entry not necessary');
    await submit(page).waitFor();
    await page.reload();
    await submit(page).waitFor();
    for (const [answer, next] of [
      ['No', 'Urgent, as soon as possible'],
      ['Entry not necessary', undefined],
      ['No', 'Available any time'],
    ] as const) {
      await page.getByRole('radio', { name: answer, exact: true }).first().tap();
      if (next) await tapAtOnce(next);
      await submit(page).waitFor();
      await page.waitForTimeout(1000);
      await isAtEnd(page);
      assert.ok((await submit(page).boundingBox())!.y < (await composer()));
    }
  },
);

journey('Visit times that pass meanwhile are told, and chosen anew', async (resident) => {
  const { page, openAs } = resident;
  // A Monday, so that the next days have times.
  await page.clock.install({ time: new Date('2027-03-01T07:00:00-08:00') });
  await openAs('Living in', '/maintenance/new');
  await say(page, 'The fridge hums');
  await choose(
    page,
    ['choose one category', 'Refrigerator'],
    ['permission to enter', 'No'],
    ['When do you want', 'Provide preferred times'],
  );
  const times = intake(page).getByRole('checkbox');
  await times.last().waitFor();
  await isAtEnd(page);
  for (const place of [0, 1, 2]) await times.nth(place).click();
  await submit(page).waitFor();
  await page.clock.fastForward('01:30:00');
  await page.getByText('Some of the times that you chose have passed').waitFor();
  await submission(page).waitFor({ state: 'detached' });
  await page.getByText('2/3 times selected').waitFor();
  await isAtEnd(page);
  await times.last().click();
  await submit(page).waitFor();
});

journey('Visit times are those at the home, also for who is far away', async (resident) => {
  const { page, sandbox, openAs } = resident;
  await sandbox.patchState('Living in', {
    residencies: { 'residency-living-in': { companySetting: { timeZone: 'Asia/Tokyo' } } },
  });
  await openAs('Living in', '/maintenance/new');
  await say(page, 'The fridge hums');
  await choose(
    page,
    ['choose one category', 'Refrigerator'],
    ['permission to enter', 'No'],
    ['When do you want', 'Provide preferred times'],
  );
  const times = intake(page).getByRole('checkbox', { name: '8 AM - 12 PM' });
  await times.first().waitFor();
  await isAtEnd(page);
  for (let place = 0; place < 3; place += 1) {
    if ((await times.count()) <= place) await button(page, 'Show more times').click();
    await times.nth(place).click();
  }
  await submit(page).click();
  await submitted(page).waitFor();
  const [request] = await created(sandbox);
  for (const time of request!.schedulePreferences as { startAt: string }[]) {
    assert.match(time.startAt, /T23:00/);
  }
});

journey('What is typed for the door is written down nowhere, and all else is', async (resident) => {
  const { page, openAs } = resident;
  await openAs('Living in', '/maintenance/new');
  await reportCooling(page);
  await field(page).fill('E4');
  await page.reload();
  await page.getByText('Which code?').waitFor();
  assert.equal(await field(page).inputValue(), 'E4');
  await button(page, 'send chat message').click();
  const allowEntry = () =>
    choose(
      page,
      ['Has the power been off today?', 'No'],
      ['permission to enter', 'Yes'],
      ['anything maintenance should know', 'Yes'],
    );
  await allowEntry();
  await field(page).fill('The alarm: 4711');
  const kept = () => page.evaluate(() => JSON.stringify(localStorage));

  // Nor does it become the answer to another question.
  await page.getByRole('radio', { name: 'A temperature' }).click();
  await page.getByText('Which code?').waitFor({ state: 'detached' });
  await page.getByRole('radio', { name: 'An error code' }).click();
  await say(page, 'E4');
  await said(page, 'E4').waitFor();
  await allowEntry();
  await field(page).fill('The alarm: 4711');
  assert.ok((await kept()).includes('E4'));
  assert.ok(!(await kept()).includes('4711'));
  await button(page, 'send chat message').click();
  await choose(page, ['When do you want', 'Provide preferred times']);
  assert.ok(!(await kept()).includes('4711'));
  await page.reload();
  await page.waitForFunction(() => document.activeElement?.tagName === 'TEXTAREA');
  assert.equal(await field(page).inputValue(), '');
  await say(page, 'The alarm: 4711');
  await page.getByText('When do you want').waitFor();

  // Without permission to enter, the form asks for times again, and keeps those chosen so far.
  await isAtEnd(page);
  await page.getByRole('radio', { name: 'No', exact: true }).nth(1).click();
  await page.getByText('anything maintenance should know').waitFor({ state: 'detached' });
  await choose(page, ['When do you want', 'Provide preferred times']);
  const times = intake(page).getByRole('checkbox');
  await times.last().waitFor();
  await isAtEnd(page);
  for (const place of [1, 2]) await times.nth(place).click();
  await page.reload();
  await page.getByText('2/3 times selected').waitFor();
});

journey('Who waits for a connection reads so, and may finish later', async (resident) => {
  const { page, openAs } = resident;
  await openAs('Living in', '/maintenance');
  await beginRequest(page);
  await page.context().setOffline(true);
  await say(page, 'The stove is dead');
  await page.getByText('This is taking longer').waitFor({ timeout: 45_000 });
  await button(page, 'Finish later').click();
  await intake(page).waitFor({ state: 'detached' });
  // Who looks again too early loses nothing.
  await beginRequest(page);
  await said(page, 'The stove is dead').waitFor();
  await page.getByTestId('chat-message-skeleton').waitFor();
  await closeHalfTold(page, 'Finish later');
  await page.context().setOffline(false);
  await beginRequest(page);
  await said(page, 'The stove is dead').waitFor();
  await chip(page, 'Oven or stove').waitFor();
});

journey('No question is lost with the network', async ({ page, sandbox, openAs }) => {
  await openAs('Every kind of home');
  await chooseHome(page, homes.current);
  await page.getByRole('link', { name: 'Maintenance' }).click();
  await button(page, 'New request').click();
  await say(page, 'The stove is dead');
  await page.getByRole('radio', { name: 'Oven or stove' }).waitFor();
  await page.context().setOffline(true);
  await pressChip(page, 'Oven or stove');
  await page.getByTestId('chat-message-skeleton').waitFor();
  await page.waitForTimeout(1000);
  await page.context().setOffline(false);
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
  assert.equal(request?.permissionToEnter, 'Yes');
  assert.equal(request?.tenantAvailability, 'Urgent');
});

const silence = { none: 'before' } as const;
for (const [name, answer] of Object.entries({ silence, refusal, breakdown: { status: 503 } })) {
  journey(`A leak is reported whatever else the server can't say: ${name}`, async (resident) => {
    const { page, sandbox, openAs } = resident;
    await page.clock.install();
    const fields = ['issuePredictions', 'issueDescriptors', 'residency.property'];
    const delay = answer === silence ? 60_000 : 0;
    for (const field of [...fields, 'maintenanceSetting', 'maintenanceRequests']) {
      await sandbox.answer({ field, answer, delay });
    }
    await openAs('Living in', '/maintenance/new');
    await say(page, 'Water comes through the ceiling');
    const isThere = async (words: string) => (await page.getByText(words).count()) > 0;
    let seconds = 0;
    for (; !(await isThere('Confirm and submit')); seconds += 1) await page.clock.runFor(1000);
    await submit(page).click();
    for (; (await created(sandbox)).length === 0; seconds += 1) await page.clock.runFor(1000);
    assert.ok(seconds < 45, `${seconds} s`);
    await intake(page).waitFor({ state: 'detached' });
  });
}
