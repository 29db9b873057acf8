/*
 * Browser journeys through a resident's maintenance pages: following a request to its end,
 * canceling one, sending a new one, and keeping what is known when the server fails or the home
 * changes. A journey patches the sandbox state of a named resident, opens the app as that
 * resident, acts through roles, labels and test ids, and waits for what the page then shows.
 * Failing or missing answers have to be prepared before the press or pull that asks for them, and
 * timesAsked tells how often a field was asked for. Links from outside reach the app as phone:link
 * events. The locators look at the page anew on each use, so they can be made before their element
 * exists.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { PreparedAnswer } from '../sandbox/answers.ts';
import type { TestSandbox } from '../sandbox/testing/sandbox-client.ts';
import { atHome, chooseHome, homes } from './homes.ts';
import { button, holdBack, journey, tab, text, until } from './journey.ts';
import { happens, isAt, pullDown, tapTwice } from './phone.ts';

/**
 * A plain string matches any part of the link's accessible name, so the title finds its row
 * whatever status or other text the same link carries.
 */
const row = (page: Page, title: string) => page.getByRole('link', { name: title });
const submitted = (page: Page) => text(page, 'Maintenance request submitted');
const intake = (page: Page) => page.getByTestId('maintenance-new-screen');
const back = (page: Page) => button(page, 'Back').click();

/** Refreshes the page until it shows these words. */
async function pullUntil(page: Page, words: string) {
  // Counting doesn't wait, so words that already stand there cost no pull. Otherwise up to 20
  // pulls follow, with 400 ms for each answer, which makes at least 8 seconds.
  for (let tries = 0; tries < 20 && !(await text(page, words).count()); tries += 1) {
    await pullDown(page);
    await page.waitForTimeout(400);
  }
  // After the last pull the words may still be on their way. If they don't come, the journey fails
  // here and the error names them.
  await text(page, words).waitFor();
}

/** The intake has sent one, and goes back to the lists. */
async function arrive(page: Page, sandbox: TestSandbox, home: 'living-in' | 'every-kind-current') {
  // The id is fixed and is also the key in the state, so a second call in one journey would write
  // to the same request instead of adding another.
  const id = 'request-new';
  await sandbox.patchState(home === 'living-in' ? 'Living in' : 'Every kind of home', {
    maintenanceRequests: {
      [id]: {
        id,
        residencyId: `residency-${home}`,
        referenceNumber: '3001',
        description: 'It leaks.',
        createdAt: new Date().toISOString(),
        displayStatus: 'Received',
        activities: {},
        triageDetails: {},
        notifications: {},
        photos: [],
      },
    },
  });
  // The state was patched first because the link's newId names that request: the lists must be
  // able to find it when they ask.
  await happens(page, 'phone:link', `hearthlane://maintenance/current-requests?newId=${id}`);
}

journey(
  'A resident follows a request until it is done, and reads what was written',
  async ({ page, sandbox, openAs }) => {
    // Gives "drip 1, drip 2, …, drip 40". The text is long enough to show whether the details page
    // cuts it off, and its last words serve below to find it.
    const drips = Array.from({ length: 40 }, (_, place) => `drip ${place + 1}`).join(', ');
    // With maintenanceSeconds at 0.2 the work goes fast once it begins. Until then isMoving holds
    // this one request still, so the messages tab can be seen empty first.
    await sandbox.patchState('Living in', {
      maintenanceSeconds: 0.2,
      maintenanceRequests: {
        'request-faucet': { description: `It goes ${drips}.`, isMoving: false },
      },
    });
    await openAs('Living in');
    await page.getByRole('link', { name: 'Maintenance' }).click();
    // Even after an error page, the overview shows first, so the messages stay unread.
    const answer = { status: 503 };
    // Only one answer fails: the page opens with its error and offers Refresh, and the press on
    // that gets the real request.
    await sandbox.answer({ field: 'maintenanceRequest', answer, times: 1 });
    await tapTwice(row(page, 'Kitchen faucet drips'));
    await button(page, 'Refresh').click();
    await text(page, 'Status timeline').waitFor();
    await page.getByRole('tab', { name: 'Messages' }).click();
    await text(page, 'No new messages for this request').waitFor();
    // Only now does anybody go to work on it.
    await sandbox.patchState('Living in', {
      maintenanceRequests: { 'request-faucet': { isMoving: true } },
    });
    await tab(page, 'Overview').click();
    // The statuses are awaited in the order in which the work passes through them. One that the
    // page shows already is passed over without a pull.
    for (const status of ['Received', 'Technician Scheduled', 'Completed']) {
      await pullUntil(page, status);
    }
    // This looks only once, so it has to come after "Completed" has been seen: before that, the
    // menu might rightly be there.
    assert.equal(await button(page, 'More menu').count(), 0);
    await button(page, 'View details').click();
    await page.getByTestId('photo: request-faucet-sink').waitFor();
    const description = page
      .getByTestId('maintenance-overview-details-screen')
      .getByText('drip 40');
    // Text that is cut off has a scrollHeight above its clientHeight. The check for more than 0 is
    // needed because an element without a box of its own reports 0 for both, and 0 <= 0 would
    // pass.
    assert.ok(
      await description.evaluate(
        ({ scrollHeight, clientHeight }) => clientHeight > 0 && scrollHeight <= clientHeight,
      ),
    );
    await button(page, 'Close').click();

    // Unread until their tab is in front again.
    await page.getByTestId('notification-badge').getByText('2').waitFor();
    await page.getByRole('tab', { name: 'Messages' }).click();
    await text(page, 'A visit is planned').waitFor();
    await page.getByText('he rings twice').waitFor();
    await page.getByTestId('notification-badge').waitFor({ state: 'detached' });

    // The page is left once, though it was pressed for twice.
    await back(page);
    await tab(page, 'Past requests').click();
    await row(page, 'Kitchen faucet drips').getByText('Completed').waitFor();
    assert.equal(await row(page, 'Kitchen faucet drips').getByRole('img').count(), 0);
  },
);

// Four requests meet four fates: refused and then accepted, accepted with the answer lost,
// canceled elsewhere, and answered after the form was closed. Each part needs a request of its
// own, since a canceled one no longer offers the menu.
journey('A request is canceled once, whatever becomes of the answer', async (resident) => {
  const { page, sandbox, openAs } = resident;
  const reason = page.getByRole('textbox', { name: 'Why do you want to cancel?' });
  const form = page.getByTestId('maintenance-cancel-screen');
  // Starts from the lists, and leaves the page on its Messages tab. So when the form has closed,
  // the timeline that is awaited can only show if the page has turned to its overview.
  const openForm = async (title: string) => {
    await row(page, title).click();
    await page.getByRole('tab', { name: 'Messages' }).click();
    await button(page, 'More menu').click();
    await page.getByRole('menuitem', { name: 'Cancel request' }).click();
  };
  // Checks the request's page first and then its row. It ends on the lists, where the next
  // openForm begins.
  const isCanceled = async (title: string) => {
    await form.waitFor({ state: 'detached' });
    await text(page, 'Status timeline').waitFor();
    await text(page, 'Cancelation Pending').waitFor();
    assert.equal(await button(page, 'More menu').count(), 0);
    await back(page);
    await row(page, title).getByText('Cancelation Pending').waitFor();
  };
  const field = 'cancelMaintenanceRequest';
  // At 600 seconds, no request moves on while the journey runs, so a status that changes comes
  // from the canceling.
  await sandbox.patchState('Living in', { maintenanceSeconds: 600 });
  await openAs('Living in', '/maintenance');

  // Refused, and not canceled before: the reason stays.
  await openForm('Kitchen faucet drips');
  await button(page, 'Submit').click();
  // Matches the field only while it has the focus: an empty reason is refused by leading the
  // resident back to it.
  await reason.and(page.locator(':focus')).waitFor();
  await reason.fill('x'.repeat(951));
  await button(page, 'Submit').click();
  // Neither the empty reason nor the one of 951 characters may have reached the server. 950, one
  // less, is the longest that does.
  assert.equal(await sandbox.timesAsked(field), 0);
  await reason.fill('x'.repeat(950));
  await sandbox.answer({ field, answer: { problem: 'InvalidRecordProblem' }, times: 1 });
  await button(page, 'Submit').click();
  // The field is enabled before the press as well. Without waiting for the server to be asked, the
  // next line could pass before anything was sent.
  await until(page, async () => (await sandbox.timesAsked(field)) === 1);
  await reason.and(page.locator(':enabled')).waitFor();
  assert.equal(await reason.inputValue(), 'x'.repeat(950));
  await tapTwice(button(page, 'Submit'));
  await isCanceled('Kitchen faucet drips');
  // One refused try and one accepted make 2. A third would mean that the double tap had sent the
  // request twice.
  assert.equal(await sandbox.timesAsked(field), 2);

  // The server has it, and its answer is lost.
  await sandbox.answer({ field, answer: { none: 'after' }, times: 1 });
  await openForm('Dishwasher leaves water standing');
  await reason.fill('It works again.');
  await button(page, 'Submit').click();
  await isCanceled('Dishwasher leaves water standing');

  // Canceled elsewhere meanwhile: a further try would be refused for ever.
  await openForm('Bathroom fan is loud');
  // The form is opened before this patch, because a request that is already canceled would offer
  // no way to it.
  await sandbox.patchState('Living in', {
    maintenanceRequests: { 'request-fan': { past: true, displayStatus: 'Canceled' } },
  });
  await reason.fill('It is quiet now.');
  await button(page, 'Submit').click();
  // isCanceled doesn't fit here: it waits for "Cancelation Pending", while this request is already
  // "Canceled".
  await form.waitFor({ state: 'detached' });
  await text(page, 'Status timeline').waitFor();
  await back(page);

  // When the resident has left the form, a late answer leads them nowhere.
  const goOn = await holdBack(page, field);
  await openForm('Radiator in the bedroom stays cold');
  await reason.fill('It is warm.');
  await button(page, 'Submit').click();
  await button(page, 'Close').click();
  await form.waitFor({ state: 'detached' });
  await back(page);
  // The answer is let go only now, with the resident back on the lists. The row's new status then
  // proves that it has arrived, so the address is not checked too early.
  goOn();
  await row(page, 'Radiator in the bedroom stays cold').getByText('Cancelation Pending').waitFor();
  await isAt(page, '/maintenance');
});

journey('A new request shows at once, and in the list as soon as it can', async (resident) => {
  const { page, sandbox, openAs } = resident;
  await openAs('Every kind of home');
  await chooseHome(page, homes.current);
  await page.getByRole('link', { name: 'Maintenance' }).click();
  const firstTime = page.getByTestId('first-time-maintenance-request-page');
  await firstTime.waitFor();
  // This home has no instructions.
  await tapTwice(button(page, 'New request'));
  await intake(page).waitFor();
  await button(page, 'Close').click();
  // One press of Close has to be enough. Had the double tap opened two forms, one would still be
  // here.
  await intake(page).waitFor({ state: 'detached' });

  // The next query for the list gets no answer, so the notice has to show while the page still
  // believes that there are no requests. The row must then come without a pull.
  await sandbox.answer({ field: 'maintenanceRequests', answer: { none: 'before' }, times: 1 });
  await arrive(page, sandbox, 'every-kind-current');
  await submitted(page).waitFor();
  await firstTime.waitFor();
  await row(page, 'New maintenance request').waitFor();

  await page.getByRole('tab', { name: 'Contact' }).click();
  await submitted(page).waitFor({ state: 'detached' });
  await page.getByRole('tab', { name: 'Home' }).click();
  await row(page, 'New maintenance request').waitFor();
  // Counting looks only once. The pause gives a notice that wrongly returns the time to appear.
  await page.waitForTimeout(300);
  assert.equal(await submitted(page).count(), 0);
});

journey('What is known of requests stays, and with its own home', async (resident) => {
  const { page, sandbox, openAs } = resident;
  // Only the current home gets instructions. That is how the end of the journey tells whether a
  // page shows those of its own home.
  await sandbox.patchState('Every kind of home', {
    units: { 'unit-every-kind-next': { category: 'Hearthlane' } },
    residencies: {
      'residency-every-kind-current': { property: { maintenancePolicy: 'Call Renata first.' } },
    },
  });
  // The parameter is called residencyId but carries the id of a unit: go('next') sends
  // unit-every-kind-next.
  const go = (unit: string) =>
    happens(page, 'phone:link', `hearthlane://maintenance?residencyId=unit-every-kind-${unit}`);
  await openAs('Every kind of home');
  await chooseHome(page, homes.current);
  await atHome(page, homes.current).waitFor();
  await page.getByRole('link', { name: 'Maintenance' }).click();
  await page.getByTestId('first-time-maintenance-request-page').waitFor();
  await arrive(page, sandbox, 'every-kind-current');
  await row(page, 'New maintenance request').waitFor();

  // Returns once the field has been asked for more often than before, so the prepared answer has
  // been taken by this page. If it was asked for 3 times, the pulls go on until there are 4.
  const refreshInVain = async (field: string, answer: PreparedAnswer['answer']) => {
    const asked = await sandbox.timesAsked(field);
    await sandbox.answer({ field, answer, times: 1 });
    // A busy phone may miss the finger, and the next page would get this answer.
    await until(page, async () => {
      await pullDown(page);
      await page.waitForTimeout(400);
      return (await sandbox.timesAsked(field)) > asked;
    });
  };
  const request = row(page, 'New maintenance request');
  // Each round begins and ends on the lists, and breaks first the list's refresh and then the
  // request's. Row and description must outlast both a missing answer and a reported problem.
  for (const answer of [{ none: 'before' }, { problem: 'GenericProblem' }] as const) {
    await refreshInVain('maintenanceRequests', answer);
    await request.click();
    await text(page, 'It leaks.').waitFor();
    await refreshInVain('maintenanceRequest', answer);
    await text(page, 'It leaks.').waitFor();
    await back(page);
  }

  // The other home's page doesn't ask for this one's request, nor show its manager's instructions.
  await request.click();
  await button(page, 'More menu').click();
  await page.getByRole('menuitem', { name: 'Cancel request' }).click();
  await page.getByTestId('maintenance-cancel-screen').waitFor();
  // Without a number of times this holds until the end. So the instructions that the current home
  // shows there must be the ones loaded before.
  await sandbox.answer({
    field: 'residency.property',
    answer: { problem: 'ServiceUnavailableProblem' },
  });
  await go('next');
  await page.getByTestId('first-time-maintenance-request-page').waitFor();
  // The link's parameter is gone, so it can't choose the home again.
  await page.waitForURL(({ search }) => search === '');
  assert.equal(await page.getByTestId('maintenance-cancel-screen').count(), 0);
  // The failed query for the property must not turn this page into an error page, which would
  // offer Refresh.
  assert.equal(await text(page, 'Refresh').count(), 0);
  await button(page, 'New request').click();
  await intake(page).waitFor();
  await button(page, 'Close').click();

  await go('current');
  await button(page, 'New maintenance request').click();
  await page.getByRole('dialog').getByText('Call Renata first.').waitFor();
  await tapTwice(button(page, 'Continue'));
  await intake(page).waitFor();
  await button(page, 'Close').click();
  // The list lies right under the form, so the double tap on Continue has opened only one.
  await request.waitFor();
});
