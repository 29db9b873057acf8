/*
 * These journeys walk residents through moving in, from the welcome through the list of tasks to
 * the home or its portal. They prepare the sandbox state, open the app, and then check both what
 * the page shows and what the server was sent. Several of them lose, refuse or hold back the
 * answer to a status write, to see that it is repeated, reported, or kept to the home it belongs
 * to. Others send links into the running app or launch it with one, and check that their messages
 * appear in the right home and only once. Much depends on order: an answer has to be arranged
 * before the press or link that asks for it.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import build from '../src/shared/configuration/build.json' with { type: 'json' };
import { reportsOf } from './business-events.ts';
import { atHome, chooseHome, homes } from './homes.ts';
import { asks, button, errorPage, holdBack, hub, journey, settle } from './journey.ts';
import { givePhone, happens, tapTwice } from './phone.ts';

/** The homes of the resident "Moving twice". */
const today = '530 SW Salmon Street Apt 12';
const done = '905 Westlake Avenue N Unit 307';
const linkToDone = 'hearthlane://onboarding?residencyId=unit-moving-done';

const welcome = (page: Page) => page.getByRole('heading', { name: 'You got the spot' });

/**
 * Builds a patch that marks the given homes as started: begun('moving-today') gives residencies
 * with the one key 'residency-moving-today', set to 'InProgress'. Homes that aren't named keep
 * their status. The parameter hides the imported homes in here.
 */
const begun = (...homes: string[]) => ({
  residencies: Object.fromEntries(
    homes.map((home) => [`residency-${home}`, { onboardingStatus: 'InProgress' as const }]),
  ),
});

/**
 * A repeated write is listed again, which is how the journeys see that a lost answer led to a
 * second attempt.
 */
const statusWrites = async (sandbox: TestSandbox) =>
  (await sandbox.requestsFor('updateResidencyOnboardingStatus')).map(
    ({ variables }) => (variables as { status: string }).status,
  );

journey('A new resident is welcomed, and finds their tasks from then on', async (way) => {
  const { page, sandbox, openAs } = way;
  await openAs('Moving in');
  await page.getByText('Alder Court').waitFor();
  // The answer gets lost; the server has heard all the same.
  let isLost = false;
  // The handler loses the answer to the first status write and passes on everything else,
  // including the repeat of that write.
  await page.route('**/graphql', async (route) => {
    if (isLost || !asks(route.request(), 'mutation UpdateResidencyOnboarding')) {
      return route.fallback();
    }
    // Set before the first await, so that a repeat arriving while this request is still waiting
    // gets through.
    isLost = true;
    // The request really reaches the server here; only its answer is dropped, by the abort at the
    // end.
    await route.fetch();
    // The press shows that it takes a while.
    await page.getByRole('progressbar', { name: 'loading' }).waitFor();
    return route.abort();
  });
  // The second tap must not add a write: the two expected below are the lost one and its repeat.
  await tapTwice(button(page, 'Get started'));
  await hub(page).waitFor();
  assert.deepEqual(await statusWrites(sandbox), ['InProgress', 'InProgress']);

  // These two cards load their titles.
  await page.getByText('Confirm insurance coverage').waitFor();
  await page.getByText('Review move-in charges').waitFor();
  // Picks the card titles by their first word, in the order in which they stand on the page.
  // Reading them doesn't wait, so the two slow titles have to be there already.
  const titles = await page.getByText(/^(Review|Sign|Confirm) /).allTextContents();
  assert.deepEqual(titles, [
    'Review benefits & responsibilities',
    'Sign your lease',
    'Sign documents',
    'Review move-in charges',
    'Confirm insurance coverage',
    'Confirm utilities',
  ]);
  assert.equal(await button(page, 'Skip').count(), 0);
  await page.reload();
  await hub(page).waitFor();
});

journey('Whoever skips the tasks lives in the home', async ({ page, sandbox, openAs }) => {
  // With the unit of the second home set to null, the journey goes straight on without choosing a
  // home.
  await sandbox.patchState('Moving twice', {
    ...begun('moving-today'),
    units: { 'unit-moving-done': null },
  });
  await openAs('Moving twice');
  await button(page, 'Skip').click();
  // Going back must leave everything as it was, so that the same button works again and no status
  // is written yet.
  await button(page, 'Go back').click();
  await button(page, 'Skip').click();
  await button(page, 'Continue and skip').click();
  await button(page, 'Go home').waitFor();
  // The answer gets lost.
  const lost = { answer: { none: 'after' }, times: 1 } as const;
  await sandbox.answer({ field: 'updateResidencyOnboardingStatus', ...lost });
  await tapTwice(button(page, 'Go home'));

  await page.getByRole('tab', { name: 'Contact' }).waitFor();
  // One press of the button, one lost answer, one repeat: the double tap doesn't show up as a
  // third entry.
  assert.deepEqual(await statusWrites(sandbox), ['Bypassed', 'Bypassed']);
  await page.reload();
  await page.getByRole('tab', { name: 'Contact' }).waitFor();
  await page.getByText('No balance or upcoming charges.').waitFor();
});

journey('Whoever finishes the tasks goes on in the portal', async ({ page, sandbox, openAs }) => {
  const portal = `https://harbor-view.${build.portalWebDomain}`;
  // The address has a path and a query on purpose. The wait below expects only its origin to be
  // kept: /some/page?of=it gives way to /connect?onboarding_complete=true.
  await sandbox.patchState('Moving twice', {
    units: { 'unit-moving-done': { vhostUrl: `${portal}/some/page?of=it` } },
  });
  await openAs('Moving twice');
  await chooseHome(page, done);
  await button(page, 'Get started').click();
  await button(page, 'Finish move-in').click();
  await button(page, 'Go home').click();
  // searchParams.get returns the decoded value, so it can be compared with the plain address.
  await page.waitForURL(
    (url) =>
      url.pathname === '/webview' &&
      url.searchParams.get('initialURL') === `${portal}/connect?onboarding_complete=true`,
  );
  await atHome(page, done).waitFor();
});

journey('What others have done stays done when an old card is pressed', async (way) => {
  const { page, sandbox, openAs } = way;
  const home = 'residency-moving-in';
  const names = ['Documents', 'UtilitySetup'];
  const features = { resident_messages: false };
  await sandbox.patchState('Moving in', { ...begun('moving-in'), features });
  await openAs('Moving in');
  await button(page, 'Confirm utilities').waitFor();
  // The app has to finish loading before the tasks are patched, or the cards pressed below
  // wouldn't be out of date.
  await settle(page, sandbox);
  // The patch turned resident_messages off, and without it the hub offers no way to Contact.
  assert.equal(await button(page, 'Contact').count(), 0);
  const isDone = { status: 'Complete', actionRequired: false } as const;
  // Yields the keys 'task-moving-in-Documents' and 'task-moving-in-UtilitySetup', matching the two
  // cards that are pressed.
  const tasks = Object.fromEntries(names.map((name) => [`task-moving-in-${name}`, isDone]));
  await sandbox.patchState('Moving in', { moveIns: { [home]: { tasks } } });
  // Each pair names a card and the button that leads back out of what it opens. Neither the visit
  // nor the way back may reopen a task that is complete.
  for (const [card, back] of [
    ['Sign documents', 'Save and finish later'],
    ['Confirm utilities', 'Close'],
  ] as const) {
    await button(page, card).click();
    await button(page, back).click();
    await hub(page).waitFor();
  }
  await settle(page, sandbox);
  // An empty patch changes nothing and is sent for the state that it returns.
  const { moveIns } = await sandbox.patchState('Moving in', {});
  for (const id of Object.keys(tasks)) assert.equal(moveIns[home]?.tasks[id]?.status, 'Complete');
});

journey(
  'The way into a home can be read in Spanish',
  async ({ page, openAs }) => {
    // The portal lives in an iframe, which page-wide lookups don't enter. Its buttons keep their
    // English names here, while the app around them is in Spanish.
    const portalButton = (name: string) =>
      page.frameLocator('iframe').getByRole('button', { name, exact: true });
    await openAs('Every kind of home');
    await chooseHome(page, homes.next);
    await button(page, 'Comenzar').click();
    // The day has to come before the month in small letters: "5 mayo" fits, "May 5" doesn't.
    await page.getByText(/^El saldo restante vence el \d+\s[a-z]+$/).waitFor();
    await page.getByText('Firma tu contrato').click();
    await portalButton('Sign').click();
    await page.getByText('Esperando la firma de las otras partes').waitFor();
    await button(page, 'Firma los documentos').click();
    await button(page, 'Guardar y terminar más tarde').click();
    await page.getByText('Paga los cargos de mudanza').click();
    await portalButton('Pay all').click();
    // A text is matched in part, so this waits for the whole line with its date to go once the
    // charges are paid.
    await page.getByText('El saldo restante').waitFor({ state: 'detached' });
  },
  { locale: 'es-US' },
);

journey('A status moves on only the home that it was written for', async (way) => {
  const { page, sandbox, openAs } = way;
  const status = 'updateResidencyOnboardingStatus';
  // Lets a held answer go and waits until it has reached the page, then gives the app half a
  // second to act on it. The listener has to exist before goOn() runs.
  const arrives = async (goOn: () => void) => {
    const answer = page.waitForResponse((got) => asks(got.request(), status));
    goOn();
    await answer;
    await page.waitForTimeout(500);
  };
  // Only the first home has begun its tasks, so it offers Skip while the other still shows its
  // welcome.
  await sandbox.patchState('Moving twice', begun('moving-today'));
  await openAs('Moving twice');
  await chooseHome(page, today);
  await button(page, 'Skip').click();
  await button(page, 'Continue and skip').click();
  const goHome = await holdBack(page, status);
  await button(page, 'Go home').click();
  // The link switches homes while the write for the first one is still unanswered.
  await happens(page, 'phone:link', linkToDone);
  await welcome(page).waitFor();
  await arrives(goHome);
  // The late answer belongs to the first home and must not carry the second one past its welcome.
  assert.equal(await welcome(page).count(), 1);

  // The same the other way round: a late "Get started" opens nothing in a home that is lived in.
  const getStarted = await holdBack(page, status);
  await button(page, 'Get started').click();
  await atHome(page, done).click();
  await chooseHome(page, today);
  await page.getByRole('tab', { name: 'Contact' }).waitFor();
  await arrives(getStarted);
  await atHome(page, today).click();
  await chooseHome(page, done);
  // The held status did count for its own home: the tasks are open there, and the welcome is
  // behind.
  await button(page, 'Finish move-in').waitFor();
});

journey('What the server refuses is said, and the same screen comes back', async (way) => {
  const { page, sandbox, openAs } = way;
  const refusal = { answer: { problem: 'GenericProblem' }, times: 1 };
  await openAs('Moving in');
  await sandbox.answer({ field: 'updateResidencyOnboardingStatus', ...refusal });
  await button(page, 'Get started').click();
  await errorPage(page).waitFor();
  await button(page, 'Refresh').click();
  // After an answer that says nothing, the same is sent again.
  await settle(page, sandbox);
  // The first of the next writes gets an answer without data and the repeat a normal one. After
  // that, the error page comes from the refused steps, not from the status.
  await sandbox.answer({
    field: 'updateResidencyOnboardingStatus',
    answer: { data: null },
    times: 1,
  });
  await sandbox.answer({ field: 'onboardingFlowSteps', ...refusal });
  await button(page, 'Get started').click();
  await errorPage(page).waitFor();
  // The other tasks don't wait for the insurer's side.
  await sandbox.answer({ field: 'rentersInsuranceOccupancyCoverage', answer: refusal.answer });
  await button(page, 'Refresh').click();
  await page.getByText('Sign your lease').waitFor();
  await settle(page, sandbox);
  assert.equal(await page.getByText('Confirm insurance coverage').count(), 0);
  const told = (await reportsOf(sandbox)).map((report) => JSON.stringify(report));
  // However often the insurer's side is asked while it fails, the failure is reported once.
  assert.equal(told.filter((report) => report.includes('"RentersInsuranceError"')).length, 1);
  // Without an answer given, the standing refusal is lifted. The card then appears with no press
  // or reload, so the app has to ask again by itself.
  await sandbox.answer({ field: 'rentersInsuranceOccupancyCoverage' });
  await page.getByText('Confirm insurance coverage').waitFor();

  // From here on, a failure takes nothing away.
  await sandbox.answer({ field: 'onboardingFlowSteps', answer: { none: 'before' } });
  await happens(page, 'phone:link', 'hearthlane://onboarding?refetchData=true');
  // Gives the refetch time to fail; the tasks loaded earlier must still be on the page afterwards.
  await page.waitForTimeout(500);
  await page.getByText('Sign your lease').waitFor();
});

journey('What a way back says is for the home in which it arrives', async (way) => {
  const { page, sandbox, openAs } = way;
  await sandbox.patchState('Moving twice', begun('moving-today', 'moving-done'));
  const canceled = page.getByRole('alert').filter({ hasText: 'This lease has been canceled' });
  const saving = page.getByText('Saving your choices...');
  await openAs('Moving twice');
  await chooseHome(page, today);
  // The link says isConfirmed=false, and that text must not pass for a yes: the notice about the
  // lease shows without the one about saving.
  await happens(page, 'phone:link', 'hearthlane://onboarding?leaseCanceled=true&isConfirmed=false');
  await canceled.waitFor();
  assert.equal(await saving.count(), 0);

  const scheduled = 'hearthlane://onboarding?utilityConciergeCallScheduled=true';
  await happens(page, 'phone:link', scheduled);
  await page.getByText('Your call has been scheduled.').waitFor();
  await button(page, 'Close').click();

  await happens(page, 'phone:link', 'hearthlane://onboarding?isConfirmed=true');
  await saving.waitFor();
  // Changes to the other home while the first is still saying that it saves.
  await happens(page, 'phone:link', linkToDone);
  await atHome(page, done).waitFor();
  // Long enough for a leftover notice to move on from saving to "All set!". None of the first
  // home's messages may turn up in the second.
  await page.waitForTimeout(2500);
  assert.equal(await canceled.count(), 0);
  assert.equal(await saving.count(), 0);
  assert.equal(await page.getByText('All set!').count(), 0);
});

journey('A link that launches the app is heard once', async ({ page, sandbox, openAs }) => {
  await sandbox.patchState('Moving in', begun('moving-in'));
  // The link is on the phone before the app starts, so it is read at launch and doesn't arrive as
  // an event.
  await givePhone(page, { link: 'hearthlane://onboarding?isConfirmed=true' });
  await openAs('Moving in');
  await page.getByText('Saving your choices...').waitFor();
  await page.getByText("All set! We'll notify you when your lease is ready.").waitFor();
  await button(page, 'Close').click();
  await page.getByTestId('messages-unread-badge').waitFor();
  const ids = ['conversation-moving-in-1', 'conversation-moving-in-3'];
  const conversations = Object.fromEntries(ids.map((id) => [id, { read: true }]));
  // Marks the two conversations as read on the server while the hub is open, so the badge can only
  // go once the app asks again.
  await sandbox.patchState('Moving in', { conversations });
  // Two quick taps must open Contact once, since a single step back has to end at the hub.
  await tapTwice(button(page, 'Contact'));
  await button(page, 'New message').waitFor();
  await page.goBack();
  await hub(page).waitFor();
  await page.getByTestId('messages-unread-badge').waitFor({ state: 'detached' });
  // Coming back to the hub must not play the launch link again, and a late repeat would show
  // within this pause.
  await page.waitForTimeout(500);
  assert.equal(await page.getByText('Saving your choices...').count(), 0);
});
