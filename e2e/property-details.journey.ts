/*
 * Walks through the property details pages in a browser, against a sandbox server, and checks what
 * is saved, kept and said when answers come late, get lost or are refused. The journeys arrange
 * the sandbox's state and answers, open the app as a named resident, act on the page, and compare
 * the screen with the requests that the sandbox has recorded. Timing is the heart of most cases: a
 * hold, a route or a prepared answer has to be in place before the press whose request it should
 * catch, and is released only once the page is in the state under test.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { chooseHome, homes } from './homes.ts';
import {
  asks,
  button,
  field,
  holdBack,
  journey,
  link,
  settle,
  tab,
  text,
  until,
} from './journey.ts';
import { happens, pullDown, tapTwice } from './phone.ts';

const path = '/account/property-details';
/**
 * Reads what the field holds at this moment, spaces included. It doesn't wait for a certain value,
 * so callers poll it with until where the record has yet to arrive.
 */
const value = (page: Page, name: string) => field(page, name).inputValue();
const save = (page: Page) => page.getByRole('button', { name: 'Save', exact: true });
/** A message may still be on its way out when the same one comes again. */
const says = (page: Page, words: string) =>
  page.getByText(words, { exact: true }).filter({ visible: true }).first().waitFor();
const wentWrong = 'Something went wrong. Please try again.';
const details = (page: Page) => page.getByTestId('account-property-details-screen');

/**
 * The name is a pattern because the button also shows the chosen value: `/^State/` finds it before
 * and after a choice.
 */
const choose = async (page: Page, name: RegExp, option: string) => {
  await page.getByRole('button', { name }).click();
  await page.getByRole('radio', { name: option, exact: true }).click();
};

/** The server carries out the next such request, but its answer is lost, at the given moment or at once. */
async function loseAnswer(page: Page, rootField: string, moment?: Promise<unknown>) {
  // Set before the first await of the handler, so a second such request that comes while the first
  // is being carried out already passes. The route stays on the page, but loses one answer only.
  let isLost = false;
  await page.route('**/graphql', async (route) => {
    // The bracket after the name keeps longer names that merely begin alike from matching. What
    // isn't meant goes on to routes registered earlier, so several of them can lie on one page.
    if (isLost || !route.request().postData()?.includes(`${rootField}(`)) return route.fallback();
    isLost = true;
    // The request really reaches the server here. The abort below then looks to the app like a
    // broken connection, although the change has been made.
    await route.fetch();
    // Without a moment this awaits undefined and goes on at once.
    await moment;
    return route.abort();
  });
}

journey(
  'An address is saved once, as it was typed, however bad the network',
  async ({ page, sandbox, openAs }) => {
    // The record comes while somebody types.
    const bringRecord = await holdBack(page, 'residency(residencyId');
    // Opened only after the hold is set; otherwise the residency could be there before the city is
    // typed, and nothing would be tested.
    await openAs('Living in', '/account/property-details/residency-living-in/address');
    await field(page, 'City').fill('Salem ');
    bringRecord();
    // The heading needs the record, so once it shows, the checks below see the form after the
    // merge: the untouched street comes from the record, while the typed city stays, with its
    // space at the end.
    await says(page, 'Mailing address for 2418 NE Alder Street');
    await page
      .getByRole('button', { name: /^State/ })
      .getByText('Oregon')
      .waitFor();
    assert.equal(await value(page, 'Address 1'), '2418 NE Alder Street');
    assert.equal(await value(page, 'City'), 'Salem ');

    // Oregon isn't carried over into Canada. The state is empty again, and the press on Save ends
    // at the field's message without a request.
    await choose(page, /^Country/, 'Canada');
    await save(page).click();
    await says(page, 'This field is required.');
    await choose(page, /^State/, 'Ontario');
    // For France the state is a plain text field instead of a choice, hence the other label below.
    // Ontario mustn't turn up in it.
    await choose(page, /^Country/, 'France');
    assert.equal(await value(page, 'State/Province'), '');

    const refusal = { problem: 'GenericProblem', message: 'No letters go there.' };
    const mutation = 'createOrUpdateMailingAddress';
    await sandbox.answer({ field: mutation, answer: refusal, times: 1 });
    await save(page).click();
    await says(page, 'No letters go there.');
    // An error of the server gets a second try.
    await sandbox.answer({ field: mutation, answer: { status: 503 }, times: 2 });
    // One press uses up both 503 answers, the first try and the app's own second one, before the
    // message appears. With a single 503 the second try would have saved the address.
    await save(page).click();
    await says(page, wentWrong);

    // From now on, the saved address can't be read again.
    await sandbox.answer({ field: 'residency', answer: { status: 503 } });
    // Two taps in quick succession may send one request only; the count below would be five
    // otherwise.
    await tapTwice(save(page));
    await says(page, 'Address saved');
    // The message lies where the feedback button floats.
    const feedback = page.getByTestId('feedback-button').filter({ visible: true });
    await feedback.waitFor({ state: 'detached' });
    // The list has to show the new address although reading the residency fails from here on.
    await link(page, /2418 NE Alder Street Apt 1A, Salem /).waitFor();
    const inputs = await sandbox.inputsOf(mutation);
    // One refusal, two answers of 503 and the one that was saved: 1 + 2 + 1 = 4. The press with
    // the empty state isn't among them.
    assert.equal(inputs.length, 4);
    // The fields nobody touched, such as the postal code, are sent as the record had them, the
    // country goes out as its code, and the state is an empty string rather than left out.
    assert.deepEqual(inputs.at(-1), {
      residencyId: 'residency-living-in',
      address1: '2418 NE Alder Street',
      address2: 'Apt 1A',
      city: 'Salem ',
      state: '',
      postalCode: '97212',
      country: 'FR',
    });
  },
);

journey('A state that was stored by its name is no empty field', async (resident) => {
  const { page, sandbox, openAs } = resident;
  const address = '/account/property-details/residency-living-in/address';
  const state = page.getByRole('button', { name: /^State/ });
  // The patch names the state alone. The rest of the address stays, as the city read below shows.
  const store = (written: string) =>
    sandbox.patchState('Living in', {
      residencies: { 'residency-living-in': { primaryAddress: { state: written } } },
    });
  await store('Oregon');
  await openAs('Living in', address);
  await state.getByText('Oregon').waitFor();
  assert.equal(await value(page, 'City'), 'Portland');
  await field(page, 'City').fill('Salem');
  await save(page).click();
  await says(page, 'Address saved');
  const [input] = await sandbox.inputsOf('createOrUpdateMailingAddress');
  // The stored name was matched to its option, so saving an address with another city sends the
  // code `OR` and neither the name nor an empty state.
  assert.equal(input?.state, 'OR');

  // A name that can't be matched is still shown as it is stored, so that the resident doesn't take
  // the field for empty.
  await store('Jefferson');
  await openAs('Living in', address);
  await state.getByText('Jefferson').waitFor();
});

journey('A late answer closes only its own editor', async ({ page, sandbox, openAs }) => {
  // A function, since each save that should come late needs a hold of its own, set just before the
  // press.
  const holdSave = () => holdBack(page, 'createPhoneNumber');
  await openAs('Living in', path);
  await link(page, 'Phone number').click();
  // Stopped by the form's own check, before any hold is set. The editor stays open and the number
  // can be typed again.
  await field(page, 'Phone number').fill('call me');
  await save(page).click();
  await says(page, 'May not contain letters.');

  // The answer comes while a conversation lies above the page.
  await field(page, 'Phone number').fill('+1 (503) 555-0199');
  const saveBelow = await holdSave();
  await save(page).click();
  // The link puts the conversation on top while the save is still under way.
  await happens(page, 'phone:link', 'hearthlane://contact/messages/new');
  await says(page, 'How can I help you today?');
  saveBelow();
  await settle(page, sandbox);
  // The late answer has been dealt with by now, and mustn't have brought the page below back to
  // the front.
  assert(!(await details(page).isVisible()));
  await page.goBack();
  // The message is still to be seen once the resident is back on the page that it belongs to.
  await says(page, 'Phone number saved');
  await link(page, /0199/).waitFor();

  // It was closed, and another one is open.
  const saveClosed = await holdSave();
  await link(page, 'Phone number').click();
  await field(page, 'Phone number').fill('503 555 0111');
  await save(page).click();
  // Closing the editor doesn't call back the request that is under way: the number turns up in the
  // list at the end of this part.
  await page.getByRole('button', { name: 'Close' }).click();
  await link(page, 'Emergency contact').click();
  await field(page, 'Name').fill('Ada');
  saveClosed();
  await settle(page, sandbox);
  // An answer that closed whatever editor is open would have taken the emergency contact away,
  // with the name in it.
  assert.equal(await value(page, 'Name'), 'Ada');
  await page.getByRole('button', { name: 'Close' }).click();
  await link(page, /503 555 0111/).waitFor();

  // It was closed and opened again.
  const saveReopened = await holdSave();
  await link(page, 'Phone number').click();
  await field(page, 'Phone number').fill('503 555 0144');
  await save(page).click();
  await page.getByRole('button', { name: 'Close' }).click();
  await link(page, 'Phone number').click();
  // The reopened editor starts from the number that is on its way, not from 503 555 0111, which
  // the record still has.
  assert.equal(await value(page, 'Phone number'), '503 555 0144');
  saveReopened();
  await says(page, 'Phone number saved');

  // The answer was lost, so the app has asked whether it was saved.
  await link(page, /503 555 0144/).click();
  await loseAnswer(page, 'createPhoneNumber');
  await field(page, 'Phone number').fill('503 555 0155');
  await save(page).click();
  await says(page, 'Phone number saved');
  await link(page, /503 555 0155/).click();

  // What is typed while it is saved isn't lost with it.
  const saveFormer = await holdSave();
  await field(page, 'Phone number').fill('503 555 0122');
  await save(page).click();
  // This is typed after the press, so the request under way carries 0122 while the field already
  // holds 0133.
  await field(page, 'Phone number').fill('503 555 0133');
  saveFormer();
  await settle(page, sandbox);
  // The answer belongs to the former number. It neither closes the editor nor puts 0122 back, and
  // the next press sends 0133.
  assert.equal(await value(page, 'Phone number'), '503 555 0133');
  await save(page).click();
  await link(page, /503 555 0133/).waitFor();
});

journey('A vehicle that the list has already isn’t added by a late answer', async (resident) => {
  const { page, sandbox, openAs } = resident;
  await openAs('Living in', path);
  await page.getByRole('button', { name: 'Open vehicles menu' }).click();
  await page.getByText('New vehicle').click();
  await field(page, 'Make').fill('Norrwind');
  await field(page, 'Model').fill('Gale');
  // The handler waits for this promise, and the test decides when to resolve it. That splits the
  // moment at which the server has the car from the one at which the app hears of it.
  const arrival = Promise.withResolvers<void>();
  await page.route('**/graphql', async (route) => {
    if (!asks(route.request(), 'createVehicle(')) return route.fallback();
    // The car is created now; only the answer to the app is kept back.
    const response = await route.fetch();
    await arrival.promise;
    return route.fulfill({ response });
  });
  await save(page).click();
  // Refreshing makes sense only once the server has carried out the creation, since the list can't
  // have the car before.
  await until(page, async () =>
    (await sandbox.requestsFor('createVehicle')).some(({ answered }) => answered),
  );
  await page.getByRole('button', { name: 'Close' }).click();
  // Each round refreshes, opens the menu, looks for the car and closes the menu again, so that the
  // next round, or the step after the last, finds it closed.
  await until(page, async () => {
    await pullDown(page);
    await page.getByRole('button', { name: 'Open vehicles menu' }).click();
    const isListed = (await page.getByRole('menuitem', { name: 'Gale' }).count()) > 0;
    await page.keyboard.press('Escape');
    return isListed;
  });
  // The wait is set up before the answer is let go; set up afterwards, it could miss the response
  // and never end.
  const answer = page.waitForResponse((got) => asks(got.request(), 'createVehicle('));
  arrival.resolve();
  await answer;
  await settle(page, sandbox);
  await page.getByRole('button', { name: 'Open vehicles menu' }).click();
  const entries = await page.getByRole('menuitem').allTextContents();
  // The whole list is compared, so a second Gale, added by the answer on top of the refreshed
  // list, would fail here as a fifth entry.
  assert.deepEqual(entries, ['Kestrel', 'Vehicle 2', 'Gale', 'New vehicle']);
});

journey('What is refused after its editor was closed isn’t lost', async (resident) => {
  const { page, sandbox, openAs } = resident;
  const unsaved = text(page, "We couldn't save your phone number.");
  const refusal = { problem: 'BrandNewProblem', message: 'Not in service.' };
  await openAs('Living in', path);
  // Once only: the same number has to be accepted when it is sent again at the end.
  await sandbox.answer({ field: 'createPhoneNumber', answer: refusal, times: 1 });
  const refuse = await holdBack(page, 'createPhoneNumber');
  await link(page, 'Phone number').click();
  await field(page, 'Phone number').fill('503 555 0199');
  await save(page).click();
  // When the refusal comes there is no editor left to show it, so a notice on the page has to.
  await page.getByRole('button', { name: 'Close' }).click();
  refuse();
  await unsaved.waitFor();
  // Nor is it lost when the app ends.
  await page.reload();
  await unsaved.waitFor();
  await tab(page, 'Me').click();
  await button(page, 'Log out').click();
  const question = page.getByRole('dialog', { name: 'Log out?' });
  // The refused number counts as something unsent, so logging out has to say that it would be
  // deleted. Cancel keeps it for the steps below.
  await question.getByText("What hasn't been sent yet will be deleted.").waitFor();
  await question.getByRole('button', { name: 'Cancel' }).click();
  await question.waitFor({ state: 'detached' });

  // An error page has the same way out.
  await sandbox.answer({ field: 'inboxConversations', answer: { error: 'INTERNAL_ERROR' } });
  // The inbox fails with this answer, which brings up the error page. There the button is spelled
  // Logout, and the question is an alert dialog.
  await happens(page, 'phone:link', 'hearthlane://contact/messages');
  await page.getByText('Something went wrong').waitFor();
  await button(page, 'Logout').click();
  const alert = page.getByRole('alertdialog', { name: 'Log out?' });
  await alert.getByRole('button', { name: 'Cancel' }).click();
  await happens(page, 'phone:link', 'hearthlane://account');

  // The notice leads back to the editor, with the reason in an alert and the refused number in the
  // field, though the page has been reloaded and left since.
  await button(page, 'Open').click();
  await page.getByTestId('account-phone-number-screen').getByRole('alert').waitFor();
  assert.equal(await value(page, 'Phone number'), '503 555 0199');
  await save(page).click();
  await link(page, /503 555 0199/).waitFor();
  // The notice goes once the number has been saved, not when the editor is opened and closed.
  await unsaved.waitFor({ state: 'detached' });
});

journey('What wasn’t saved waits with its home, whichever is selected', async (resident) => {
  const { page, sandbox, openAs } = resident;
  const phone = link(page, 'Phone number');
  // The link selects a home by its unit: `openIn('next')` ends in
  // `residencyId=unit-every-kind-next`.
  const openIn = (home: string) =>
    happens(page, 'phone:link', `hearthlane:/${path}?residencyId=unit-every-kind-${home}`);
  await sandbox.patchState('Every kind of home', {
    units: { 'unit-every-kind-next': { category: 'Hearthlane' } },
  });
  await openAs('Every kind of home');
  await page.getByRole('dialog').waitFor();
  await openIn('current');
  const refusal = { problem: 'GenericProblem', message: 'Not in service.' };
  await sandbox.answer({ field: 'createPhoneNumber', answer: refusal, times: 1 });
  const refuse = await holdBack(page, 'createPhoneNumber');
  // Counting starts at zero, so this is the second phone number link of the page.
  await phone.nth(1).click();
  await field(page, 'Phone number').fill('503 555 0199');
  await save(page).click();
  await page.getByRole('button', { name: 'Close' }).click();
  refuse();
  const unsaved = text(page, "We couldn't save your phone number.");
  await unsaved.waitFor();
  await openIn('next');
  // The notice is on the screen already. Without this wait the next line could find it before the
  // other home is selected.
  await page.waitForURL('**residencyId=unit-every-kind-next');
  await unsaved.waitFor();
  await button(page, 'Open').click();
  // The server's reason was kept along with the number, not just the fact that something failed.
  await page.getByRole('alert').getByText('Not in service.').waitFor();
  assert.equal(await value(page, 'Phone number'), '503 555 0199');
  // Opening the editor is enough here to take the notice away, since the number is in front of the
  // resident again.
  await unsaved.waitFor({ state: 'detached' });
});

journey('A correction that never got out isn’t taken for saved', async (resident) => {
  const { page, sandbox, openAs } = resident;
  // Counts the requests that the server has answered, whether or not the answer reached the app.
  const saved = async () =>
    (await sandbox.requestsFor('createPhoneNumber')).filter(({ answered }) => answered).length;
  const unclear = page.getByRole('alert').getByText("We couldn't find out");
  // Installed before the app starts, so that its timers run on the clock that is moved forward
  // below.
  await page.clock.install();
  await openAs('Living in', path);
  // The first round corrects the number to another one. The second sends the very same number
  // again, which mustn't pass as saved just because it equals what was typed before.
  for (const [typed, correction] of [
    ['503 555 0199', '503 555 0111'],
    ['503 555 0122', '503 555 0122'],
  ] as const) {
    await link(page, 'Phone number').click();
    await field(page, 'Phone number').fill(typed);
    // Taken anew in each round, because the requests of the round before still count.
    const before = await saved();
    const elevator = Promise.withResolvers<void>();
    await loseAnswer(page, 'createPhoneNumber', elevator.promise);
    await save(page).click();
    // The order matters: first the server has the number, then the network goes, and only then is
    // the answer lost. Offline, the app can't look up what became of its request.
    await until(page, async () => (await saved()) > before);
    await page.context().setOffline(true);
    elevator.resolve();
    await page.getByText("We're still checking").waitFor();
    // Long enough for the app to give up checking and say that it couldn't find out.
    await page.clock.fastForward(16_000);
    await unclear.waitFor();
    await field(page, 'Phone number').fill(correction);
    await save(page).click();
    // The correction was pressed while offline, so the alert has to stand and no success may be
    // shown.
    await unclear.waitFor();
    // Nobody presses Save after this; the app has to send the correction by itself.
    await page.context().setOffline(false);
    // Only the correction is sent again.
    await link(page, new RegExp(correction)).waitFor();
  }
});

journey(
  'What became of a save without an answer, the record shows the next day',
  async (resident) => {
    const { page, sandbox, openAs } = resident;
    const unclear = page.getByRole('alert').getByText("We couldn't find out");
    await page.clock.install();
    await openAs('Living in', path);
    // Neither round gives the app an answer. The first number reaches the server, the second never
    // does, so after both the record holds 503 555 0199.
    for (const [number, isSaved] of [
      ['503 555 0199', true],
      ['503 555 0122', false],
    ] as const) {
      // Routes pile up over the rounds, and the one registered last runs first. It ends the
      // request with its abort, so the saving route of the first round doesn't see the second
      // number.
      await page.route('**/graphql', async (route) => {
        if (!asks(route.request(), 'createPhoneNumber(')) return route.fallback();
        if (isSaved) await route.fetch();
        return route.abort();
      });
      await link(page, 'Phone number').click();
      await field(page, 'Phone number').fill(number);
      await save(page).click();
      // Moves the app's clock by five seconds at a time until the alert shows, so the test needn't
      // know how long the app goes on trying.
      await until(page, async () => {
        await page.clock.fastForward(5_000);
        return unclear.isVisible();
      });
      if (!isSaved) {
        // The former number in the field doesn't call back the new one, which may yet arrive.
        await field(page, 'Phone number').fill('503 555 0199');
        // The field now equals the record, which could pass for nothing left to settle. The alert
        // has to stay all the same.
        assert(await unclear.isVisible());
        await field(page, 'Phone number').fill(number);
      }
      // A notice that fades has one as well, further down.
      await page.getByRole('button', { name: 'Close' }).first().click();
      // A day later the app no longer trusts what was typed, but reads the record.
      await page.clock.fastForward('24:00:00');
      await settle(page, sandbox);
      await link(page, 'Phone number').click();
      // In the first round this is the number that was sent. In the second, 503 555 0122 has been
      // dropped in favour of what the record has.
      await until(page, async () => (await value(page, 'Phone number')) === '503 555 0199');
      assert.equal(await unclear.count(), 0);
      await page.getByRole('button', { name: 'Close' }).first().click();
      await link(page, /503 555 0199/).waitFor();
    }
  },
);

journey('Nothing is emptied by who can’t see it', async ({ page, sandbox, openAs }) => {
  await sandbox.patchState('Living in', {
    emergencyContacts: {
      'residency-living-in': { id: 'contact', name: 'Ida', email: 'ida@x.org' },
    },
  });
  // The contact exists, but can't be read. The form is therefore empty, and saving it as it stands
  // would wipe the name and the email.
  await sandbox.answer({ field: 'emergencyContact', answer: { status: 503 } });
  await openAs('Living in', `${path}/residency-living-in/emergency-contact`);
  await field(page, 'Phone number').fill(' 555 0100 ');
  // Ends at the message without a request, as the single input at the end proves.
  await save(page).click();
  await says(page, wentWrong);
  // The app asks again by itself: nothing comes of that before the next press.
  const bring = await holdBack(page, 'query getEmergencyContact');
  await settle(page, sandbox);
  // Called without an answer, this takes the 503 back, and the sandbox answers from its state
  // again.
  await sandbox.answer({ field: 'emergencyContact' });
  await save(page).click();
  // With the record there, the message goes and the name is filled in, while the number typed
  // before stays. Only the next press saves.
  bring();
  await page.getByText(wentWrong).waitFor({ state: 'detached' });
  await until(page, async () => (await value(page, 'Name')) === 'Ida');
  await save(page).click();
  await says(page, 'Emergency contact saved');
  await link(page, 'Emergency contact').getByText('Ida').waitFor();
  // One input in all, with name and email from the record and the number without its outer spaces:
  // ' 555 0100 ' became '555 0100'.
  assert.deepEqual(await sandbox.inputsOf('createOrUpdateEmergencyContact'), [
    {
      residencyId: 'residency-living-in',
      name: 'Ida',
      relationship: '',
      address: '',
      phoneNumber: '555 0100',
      email: 'ida@x.org',
    },
  ]);
  await link(page, 'Emergency contact').click();
  await until(page, async () => (await value(page, 'Phone number')) === '555 0100');

  // A vehicle that was taken off the record meanwhile.
  await page.goto(page.url().replace(/\/account.*/, `${path}/residency-living-in/vehicle/gone`));
  await field(page, 'Make').fill('Norrwind');
  await field(page, 'Model').fill('Gale');
  await save(page).click();
  await says(page, wentWrong);
  // Both required-looking fields were filled, yet no update is sent for a vehicle that the record
  // doesn't have.
  assert.equal(await sandbox.timesAsked('updateVehicle'), 0);
});

// Both answers count as an empty record, so saving goes ahead. That is the difference from the 503
// above, where a contact may exist unseen.
for (const answer of [{ data: null }, { problem: 'GenericProblem' }] as const) {
  const said = JSON.stringify(answer);
  journey(
    `A first emergency contact is saved where ${said} says that there is none`,
    async (way) => {
      const { page, sandbox, openAs } = way;
      await sandbox.answer({ field: 'emergencyContact', answer });
      await openAs('Living in', `${path}/residency-living-in/emergency-contact`);
      await field(page, 'Name').fill('Ida');
      await field(page, 'Phone number').fill('555 0100');
      await save(page).click();
      await says(page, 'Emergency contact saved');
    },
  );
}

journey('Details wait for nothing that they can do without', async (resident) => {
  const { page, sandbox, open, openAs } = resident;
  // The vehicle below has to appear while this query is still unanswered.
  const tellWhatMayChange = await holdBack(page, 'query FeaturesQuery');
  await openAs('Living in', path);
  await page.getByText('Kestrel').waitFor();
  tellWhatMayChange();
  // Without the residency there is nothing to fill the forms with, so the address has to be typed
  // in full, but both forms can still be saved.
  await sandbox.answer({ field: 'residency', answer: { problem: 'GenericProblem' } });
  await open(`${path}/residency-living-in/phone-number`);
  await field(page, 'Phone number').fill('503 555 0199');
  await save(page).click();
  await says(page, 'Phone number saved');
  await open(`${path}/residency-living-in/address`);
  const address = { 'Address 1': '7 Elm Street', City: 'Salem', 'Zip code': '97301' };
  for (const [name, words] of Object.entries(address)) await field(page, name).fill(words);
  await choose(page, /^State/, 'Oregon');
  await save(page).click();
  await says(page, 'Address saved');
});

journey('A car can be added where the others can’t be listed', async (resident) => {
  const { page, sandbox, open, openAs } = resident;
  const add = async (model: string) => {
    await open(path);
    // Anchored at both ends, so that an entry such as Vehicle 2 doesn't match.
    await link(page, /^Vehicle$/).click();
    await field(page, 'Make').fill('Norrwind');
    await field(page, 'Model').fill(model);
    await save(page).click();
    await says(page, 'Vehicle saved');
  };
  await openAs('Living in');
  await sandbox.answer({ field: 'vehicles', answer: { problem: 'GenericProblem' } });
  await add('Gale');
  // The first failure is a problem within the data, this one an error of the query. Neither may
  // stand in the way of adding.
  await sandbox.answer({ field: 'vehicles', answer: { error: 'OOPS' } });
  await add('Breeze');
  // One creation for each of the two models, none sent twice.
  assert.equal(await sandbox.timesAsked('createVehicle'), 2);
});

journey('A lost answer brings no second car', async ({ page, sandbox, openAs }) => {
  const openMenu = () => page.getByRole('button', { name: 'Open vehicles menu' }).click();
  const entry = (name: string) => page.getByRole('menuitem', { name, exact: true });
  // An empty patch changes nothing but returns the state, which makes it a way to read the
  // vehicles. Each call reads them afresh.
  const vehicles = async () =>
    Object.values((await sandbox.patchState('Living in', {})).vehicles['residency-living-in']!);
  await openAs('Living in', path);

  await openMenu();
  await entry('Kestrel').click();
  await field(page, 'Year').fill('1899');
  await save(page).click();
  // Taken from the browser, where the app works out its limit too. In 2030 the message would end
  // in 2031.
  const year = await page.evaluate(() => new Date().getFullYear());
  await says(page, `Year must be between 1900 and ${year + 1}.`);
  // The lowest year that is accepted, one above the 1899 refused before.
  await field(page, 'Year').fill('1900');
  await field(page, 'Model').fill('Kestrel II');
  await save(page).click();
  await says(page, 'Vehicle saved');
  // Plate and permit weren't touched, and the edit mustn't have emptied them.
  const { licensePlate, permitNumber } = (await vehicles())[0]!;
  assert.deepEqual([licensePlate, permitNumber], ['482 KLM', 'P-1174']);

  await openMenu();
  await entry('New vehicle').click();
  await field(page, 'Make').fill(' Norrwind ');
  await field(page, 'Model').fill('Gale');
  await field(page, 'Plate').fill('abc 12');
  const late = { none: 'long before' } as const;
  await sandbox.answer({ field: 'createVehicle', answer: late, delay: 1000, times: 1 });
  await tapTwice(save(page));
  // It isn't covered by what covers the fields.
  await page.getByText("We're still checking").click({ trial: true });
  assert(!(await field(page, 'Plate').isEditable()));
  await page.getByRole('button', { name: 'Add another' }).click();
  // Two vehicles at the start and the Gale make three, despite the double tap and the repeated
  // checking.
  assert.equal((await vehicles()).length, 3);

  // The app can't look for it at once either.
  await field(page, 'Make').fill('Norrwind');
  await field(page, 'Model').fill('Breeze');
  // While the list can't be read, the app has no means to find out whether the car exists, and has
  // to keep saying so.
  await sandbox.answer({ field: 'vehicles', answer: { status: 503 } });
  await loseAnswer(page, 'createVehicle');
  await save(page).click();
  await says(page, "We're still checking whether this went through");
  // The list can be read again. The app finds the car there and reports it as saved, so the count
  // below is four and not five.
  await sandbox.answer({ field: 'vehicles' });
  await says(page, 'Vehicle saved');
  assert.equal((await vehicles()).length, 4);
});

journey('Each home has its own details', async ({ page, sandbox, openAs }) => {
  await openAs('Every kind of home');
  await chooseHome(page, homes.current);
  await page.getByRole('tab', { name: 'Me', exact: true }).click();
  await link(page, 'Property details').click();
  // The third address, so all the homes that the steps below count through are on the page.
  await page.getByTestId('unit-address').nth(2).waitFor();

  // A car for a home that isn't selected, then one for the home that is.
  const addition = link(page, /^Vehicle$/);
  await addition.nth(1).click();
  for (const model of ['Gale', 'Breeze']) {
    await field(page, 'Make').fill('Norrwind');
    await field(page, 'Model').fill(model);
    await save(page).click();
    // That of the vehicle before may still be fading.
    const another = page.getByRole('button', { name: 'Add another' });
    // Two of these buttons mean that the former message is still there; pressing the wrong one is
    // avoided by waiting for a single one.
    await until(page, async () => (await another.count()) === 1);
    await another.last().click();
  }
  const homesOf = (await sandbox.inputsOf('createVehicle')).map(({ residencyId }) => residencyId);
  // The first car goes to the home whose link was pressed, the second, after Add another, to the
  // selected one.
  assert.deepEqual(homesOf, ['residency-every-kind-next', 'residency-every-kind-current']);

  // The loop ends on Add another, which has opened one more form.
  await page.getByRole('button', { name: 'Close' }).click();
  await page.getByRole('tab', { name: 'Contact', exact: true }).click();

  // The property manager takes the editing back.
  const off = ['edit_addresses', 'edit_vehicles', 'edit_phone_numbers', 'edit_emergency_contacts'];
  await sandbox.patchState('Every kind of home', {
    features: Object.fromEntries(off.map((flag) => [flag, false])),
  });
  await page.getByRole('tab', { name: 'Me', exact: true }).click();
  // The page learns of the new flags some time after the tab is opened. Once the link is gone they
  // have arrived, and the address can be opened as something to read only.
  await addition.first().waitFor({ state: 'detached' });
  await link(page, 'Mailing address').first().click();
  await says(page, 'To edit your information, please contact Alder Court');
  assert.equal(await save(page).count(), 0);
  assert.equal(await value(page, 'Country'), 'United States');
  assert(!(await field(page, 'City').isEditable()));
  await page.getByRole('button', { name: 'Close' }).click();

  // Where no vehicle can be added, its form leads back to the page, below the tabs it belongs to.
  await happens(page, 'phone:link', `hearthlane:/${path}/residency-every-kind-next/vehicle/new`);
  // A pause in real time, so that the checks look at where the app comes to rest and not at a page
  // that it only passes through.
  await page.waitForTimeout(1500);
  await details(page).waitFor();
  // Exactly one tab: the page lies on the tabs that were there, not on a second set.
  assert.equal(await page.getByRole('tab', { name: 'Me', exact: true }).count(), 1);
});
