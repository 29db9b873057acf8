/*
 * Drives the app's home page in a browser while a sandbox server plays the backend, and covers its
 * cards, renewal offers from notice to signature, homes with separate offers, and renters
 * insurance. A journey sets the sandbox's answers or state first, then acts on the page, then
 * checks what shows or how often a field was asked for. That order matters, because an answer set
 * after the request would come too late. Checks that something is absent first wait for the page
 * to settle or for a fixed time, since a count doesn't wait by itself.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { dateIn } from '../sandbox/seed/residency.ts';
import { atHome, chooseHome } from './homes.ts';
import { button, heading, holdBack, journey, link, settle, signIn, until } from './journey.ts';
import { givePhone, happens, isAt, pullDown, setAway, tapTwice } from './phone.ts';

const resident = 'Living in';
const signedLink = 'hearthlane://?renewalDocumentSigned=true';
const notice = (page: Page) => page.getByTestId('renewal-notification');
const offers = (page: Page) => page.getByTestId('renewal-offers');
const confirmation = (page: Page) => page.getByText('Your renewal has been signed.');
/**
 * Path and query are compared together, so an address such as '/?renewalDocumentSigned=true'
 * doesn't count as home and the wait goes on until the query is gone.
 */
const isAtHome = (page: Page) => page.waitForURL((url) => url.pathname + url.search === '/');

async function openOffers(page: Page) {
  await button(page, 'View offer').click();
  await offers(page).waitFor();
}

/**
 * Keeps the ids and replaces what they hold: { a: offer } becomes { a: null }. Spread a new entry
 * after the result, not before it, or a shared id would end up null.
 */
const noneOf = (all: object) => Object.fromEntries(Object.keys(all).map((id) => [id, null]));

/** Two homes to live in, each with its own offer. */
const secondHome = '77 SE Division Place Unit 206';
const thirdHome = '2418 NE Alder Street Apt 4C';
/**
 * The part after 'residency-' ties an offer to its home. The rents differ so that the amount on
 * the page tells whose offer it is: '2500.00' shows as $2,500.00 and belongs to 'every-kind-next'.
 */
const offerOf = (home: string, rent: string) => ({
  residencyId: `residency-${home}`,
  allowNotice: false,
  startOn: dateIn(30, new Date()),
  futureRentAmount: rent,
});
const twoHomes = {
  units: {
    'unit-every-kind-next': { category: 'Hearthlane', status: 'Current' },
    'unit-every-kind-portal': null,
  },
  renewalOffers: {
    first: offerOf('every-kind-current', '1500.00'),
    second: offerOf('every-kind-next', '2500.00'),
  },
} as const;

journey('Home shows what matters today, and keeps it while nothing can be asked', async (way) => {
  const { page, sandbox, openAs } = way;
  // The failure is used up by one request, so a second request for the same field gets its usual
  // answer and the page can still fill.
  const lost = { answer: { status: 503 }, times: 1 } as const;
  for (const field of ['residency', 'propertyContactInfo'])
    await sandbox.answer({ field, ...lost });
  // What the app only logs keeps nobody out.
  await sandbox.answer({ field: 'units.filteredUnits', answer: { error: 'INTERNAL_ERROR' } });
  await openAs(resident);
  await page.getByRole('heading', { name: 'Alder Court' }).waitFor();
  await page.getByText('Kitchen faucet drips').waitFor();
  await page.getByText('Dishwasher leaves water standing').waitFor();
  await page.getByText('$95.00 payment scheduled for').waitFor();
  // Two other requests are already on the page, so the list has come and a count of none means
  // that this one was left out.
  assert.equal(await page.getByText('Radiator in the bedroom').count(), 0);

  await link(page, 'Documents').waitFor();
  await sandbox.answer({ field: 'features', answer: { error: 'INTERNAL_ERROR' } });
  await sandbox.answer({ field: 'maintenanceRequests', answer: { problem: 'GenericProblem' } });
  // Taken before the tabs change, so that the wait below can tell a new request from the earlier
  // ones. Without that wait the page could be checked before it has met the refusals.
  const before = await sandbox.timesAsked('features');
  await page.getByRole('tab', { name: 'Contact' }).click();
  await page.getByRole('tab', { name: 'Home' }).click();
  await until(page, async () => (await sandbox.timesAsked('features')) > before);
  await settle(page, sandbox);
  for (const field of ['maintenanceRequests', 'openChargeBalance']) {
    const asked = await sandbox.timesAsked(field);
    // Every try pulls again, because a single pull may not lead to a request. The loop ends when
    // the field's count passes the one noted before the first pull.
    await until(page, async () => {
      await pullDown(page);
      return (await sandbox.timesAsked(field)) > asked;
    });
  }
  await page.getByText('Kitchen faucet drips').waitFor();

  // A refused list leaves the page empty, and is there at the next visit.
  await sandbox.answer({ field: 'leases', answer: { problem: 'GenericProblem' }, times: 1 });
  await link(page, 'Documents').click();
  await settle(page, sandbox);
  // The page has settled, so no links means that the refused list stayed empty, not that it is
  // still on its way.
  assert.equal(await page.getByTestId('documents-screen').getByRole('link').count(), 0);
  await page.goBack();
  await link(page, 'Documents').click();
  const pageCount = page.context().pages().length;
  // The wait for the new page starts before the taps, or a page that opens quickly would be
  // missed. Two taps may add one page: with 1 open before, there must be 2 after.
  const [lease] = await Promise.all([
    page.waitForEvent('popup'),
    tapTwice(link(page, 'Residential lease agreement')),
  ]);
  await lease.getByRole('heading', { name: 'Your lease' }).waitFor();
  assert.equal(page.context().pages().length, pageCount + 1);
  assert.equal(await page.getByTestId('documents-screen').getByRole('link').count(), 2);

  // The next time nothing moves while the cards fill one after the other.
  await page.goBack();
  // Measures how far Documents lies below Payments, not where it lies on the screen. The distance
  // changes when something between them grows or shrinks, and scrolling doesn't affect it.
  const place = async () => {
    await link(page, 'Documents').waitFor();
    const [documents, payments] = [link(page, 'Documents'), link(page, 'Payments')];
    return (await documents.boundingBox())!.y - (await payments.boundingBox())!.y;
  };
  const usual = await place();
  await settle(page, sandbox);
  await sandbox.reset();
  // Both fields are held back before the reload, so the first measurement after it sees the cards
  // unfilled. The functions kept here let the answers through later.
  const fillCards = [
    await holdBack(page, 'openChargeBalance'),
    await holdBack(page, 'maintenanceRequests'),
  ];
  const none = { field: 'pendingRenewalDocuments', answer: { problem: 'GenericProblem' } };
  await sandbox.answer(none);
  const asked = await sandbox.timesAsked(none.field);
  await page.reload();
  assert.equal(await place(), usual);
  // Proves that the distance above was measured while the maintenance card was still waiting for
  // its answer.
  assert.equal(await page.getByText('Kitchen faucet drips').count(), 0);
  for (const fill of fillCards) fill();
  await page.getByText('Kitchen faucet drips').waitFor();
  await page.getByText('Due soon').waitFor();
  assert.equal(await place(), usual);
  // Three seconds leave time for a repeat. The count may rise by one, from 2 to 3 for example, so
  // a refused request must not be sent again in that time.
  await page.waitForTimeout(3000);
  assert.equal(await sandbox.timesAsked(none.field), asked + 1);
});

journey("Home's colour reaches up through the header while the app is still busy", async (way) => {
  const { page, openAs } = way;
  // This replacement never runs the callback it is given, so work that is put off until the
  // browser is idle doesn't happen at all.
  await page.addInitScript(() => Object.assign(window, { requestIdleCallback: () => 0 }));
  await openAs(resident);
  await page.getByRole('heading', { name: 'Alder Court' }).waitFor();
  // Looks through the whole stack of elements at a point near the top left corner, not just the
  // uppermost. A single white layer fails the check, while a transparent one passes.
  const colours = await page.evaluate(() =>
    document.elementsFromPoint(9, 9).map((layer) => getComputedStyle(layer).backgroundColor),
  );
  assert.equal(colours.includes('rgb(255, 255, 255)'), false);
});

journey('A renewal is signed once, and confirmed once', async (way) => {
  const { page, sandbox } = way;
  await signIn(way, resident);
  await openOffers(page);
  const terms = await offers(page)
    .getByText(/renewal$|^Month-to-month$/)
    .allTextContents();
  assert.deepEqual(terms, ['6 Month renewal', '12 Month renewal', 'Month-to-month']);
  // The title with its close button stays in sight while one scrolls.
  const size = page.viewportSize()!;
  // At a height of 480 the button at the end has to be scrolled to. A title that scrolled along
  // would get a position of 0 or less.
  await page.setViewportSize({ ...size, height: 480 });
  await button(page, 'Request to move out').scrollIntoViewIfNeeded();
  const title = offers(page).getByRole('heading', { name: 'Renewal offers' });
  assert.ok((await title.boundingBox())!.y > 0);
  await page.setViewportSize(size);

  // Closed without a signature, the page changes nothing.
  const pageCount = page.context().pages().length;
  const [unsigned] = await Promise.all([
    page.waitForEvent('popup'),
    tapTwice(page.getByText('12 Month renewal')),
  ]);
  await button(unsigned, 'Sign').waitFor();
  assert.match(unsigned.url(), /offer-living-in-year/);
  assert.equal(page.context().pages().length, pageCount + 1);
  await unsigned.close();
  // The app learns a moment later that it is closed, and opens no other until then.
  await until(page, async () => {
    await page.getByText('12 Month renewal').click();
    return page.context().pages().length > pageCount;
  });
  // The loop above keeps no hold of the page it opened, so the newest page of the context is
  // taken.
  await button(page.context().pages().at(-1)!, 'Sign').click();
  await confirmation(page).waitFor();
  await offers(page).waitFor({ state: 'detached' });
  assert.equal(await confirmation(page).count(), 1);
  assert.equal(await page.getByTestId('home-screen').count(), 1);
  await isAtHome(page);
  // An empty patch changes nothing and is used to read the state. No offers left there shows that
  // the signature reached the server, not just the screen.
  const { renewalOffers } = await sandbox.patchState(resident, {});
  assert.deepEqual(renewalOffers, {});

  await confirmation(page).waitFor({ state: 'detached' });
  await page.getByRole('tab', { name: 'Contact' }).click();
  await page.getByRole('tab', { name: 'Home' }).click();
  await page.waitForTimeout(300);
  assert.equal(await confirmation(page).count(), 0);
});

journey('Offers that are put off stay on the home page until one is signed', async (way) => {
  const { page, sandbox } = way;
  const { renewalOffers } = await sandbox.patchState(resident, {});
  const ready = button(page, /^Your lease renewal offer is ready/);
  // The clock has to be in place before the app loads, so that the app's own sense of time moves
  // when a day is skipped below.
  await page.clock.install();
  await signIn(way, resident);
  await button(page, 'Review later').click();
  const staysAway = async () => {
    await page.reload();
    await page.getByText('Kitchen faucet drips').waitFor();
    await settle(page, sandbox);
    assert.equal(await notice(page).count(), 0);
  };
  await staysAway();

  // The phone lay there overnight.
  await setAway(page, true);
  await page.clock.fastForward('24:00:00');
  await setAway(page, false);
  await ready.click();
  const sign = async () => {
    const [signing] = await Promise.all([
      page.waitForEvent('popup'),
      page.getByText('12 Month renewal').click(),
    ]);
    await button(signing, 'Sign').waitFor();
    return signing;
  };
  // Whoever signs and closes the page by its cross isn't asked to sign again.
  const signing = await sign();
  const field = 'pendingRenewalDocuments';
  // While this question is refused, the app can't learn from the server how the documents stand,
  // and closing the page must be enough to take the row away.
  await sandbox.answer({ field, answer: { problem: 'GenericProblem' } });
  await signing.close();
  await ready.waitFor({ state: 'detached' });
  await button(page, 'close').click();

  // Nothing was signed in the sandbox, so after a reload with the usual answer the offer is ready
  // again and can now really be signed.
  await sandbox.answer({ field });
  await page.reload();
  await ready.click();
  await button(await sign(), 'Sign').click();
  await confirmation(page).waitFor();
  // Until the manager has signed too, the server may still name them.
  await sandbox.patchState(resident, { renewalOffers });
  await staysAway();
  assert.equal(await ready.count(), 0);

  // The next year's have their row. The notice comes once.
  const next = { 'offer-of-next-year': { ...Object.values(renewalOffers)[0]!, allowNotice: true } };
  // The old ids are set to null and the new offer is added in the same patch, so the app can't
  // meet a state with both or with neither.
  await sandbox.patchState(resident, { renewalOffers: { ...noneOf(renewalOffers), ...next } });
  await staysAway();
  await ready.click();
  await button(page, 'Request to move out').click();
  await isAt(page, '/contact/move-out');
});

journey('A link ends the offers only when the app has opened the page to sign', async (way) => {
  const { page } = way;
  const ready = button(page, /^Your lease renewal offer is ready/);
  await signIn(way, resident);
  await button(page, 'Review later').click();
  // The link says that a renewal was signed, but no page to sign was opened in this journey yet,
  // so it must lead home without a confirmation.
  await happens(page, 'phone:link', signedLink);
  await isAtHome(page);
  assert.equal(await confirmation(page).count(), 0);

  // The phone ends the app while the resident signs, and the page's last link starts it again.
  await ready.click();
  await Promise.all([page.waitForEvent('popup'), page.getByText('12 Month renewal').click()]);
  // The link is handed over before the reload, because the app has to find it there when it
  // starts.
  await givePhone(page, { link: signedLink });
  await page.reload();
  await confirmation(page).waitFor();
  await isAtHome(page);
  assert.equal(await ready.count(), 0);
  await button(page, 'Close').click();
  await link(page, 'Documents').click();
  await page.getByTestId('documents-screen').waitFor();
  await page.goBack();
  await link(page, 'Documents').waitFor();
  assert.equal(await confirmation(page).count(), 0);
});

journey('Each home has its own offers, and puts them off for itself', async (way) => {
  const { page, sandbox, openAs } = way;
  await sandbox.patchState('Every kind of home', twoHomes);
  await openAs('Every kind of home');
  await link(page, 'Payments').waitFor();
  // Absence can't be waited for, so a notice gets half a second to appear before it is counted.
  await page.waitForTimeout(500);
  assert.equal(await notice(page).count(), 0);
  await chooseHome(page, secondHome);
  await notice(page).waitFor();
  // A link that names the other home takes the notice away, which isn't the resident's doing.
  await happens(page, 'phone:link', 'hearthlane://contact?residencyId=unit-every-kind-next');
  await notice(page).waitFor({ state: 'detached' });
  await isAt(page, '/contact');
  await page.getByRole('tab', { name: 'Home' }).click();
  await openOffers(page);
  await page.getByText('$2,500.00').waitFor();
  await button(page, 'close').click();

  // The button carries the address of the home on show, so finding it also proves that the link
  // has changed the home. Back at the second home the notice must return, as it was never put off
  // there.
  await atHome(page, thirdHome).click();
  await chooseHome(page, secondHome);
  await notice(page).waitFor();
  await button(page, 'Review later').click();
  await notice(page).waitFor({ state: 'detached' });
  await page.reload();
  await link(page, 'Payments').waitFor();
  await page.waitForTimeout(500);
  assert.equal(await notice(page).count(), 0);
});

journey('Insurance: a way to a plan, a proof that is read, and a policy with help', async (way) => {
  const { page, sandbox, openAs } = way;
  await openAs(resident, '/renters-insurance?ref=mail');
  await page.waitForURL('**/renters-insurance/home?ref=mail');

  const bought = 'hearthlane://renters-insurance/home/coverage-policies/policy-living-in';
  const hasEnded = { policies: { 'policy-living-in': { status: 'Cancelled' as const } } };
  await sandbox.patchState(resident, { insurances: { 'residency-living-in': hasEnded } });
  await happens(page, 'phone:link', bought);
  await page.getByText('Policy issue found', { exact: true }).waitFor();
  await page.goBack();
  await button(page, 'Browse plans').click();
  await page.getByTestId('ri-help-action-sheet').waitFor();
  await button(page, 'Close').click();

  // Opens the chooser and returns the function that sends a file, so the sandbox can be changed in
  // between. The contents are the same for every file, so the name alone sets a good proof apart
  // from an expired one.
  const chooseDocument = async () => {
    await button(page, 'Upload policy').click();
    const [chooser] = await Promise.all([
      page.waitForEvent('filechooser'),
      button(page, 'Browse files').click(),
    ]);
    return (name: string) =>
      chooser.setFiles({ name, mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') });
  };
  const send = await chooseDocument();
  // No part of the screen goes while its flags can't be asked for.
  await sandbox.answer({ field: 'features', answer: { error: 'INTERNAL_ERROR' } });
  await send('good.pdf');
  await page.waitForURL('**/coverage-policies/*');
  await page.getByText('HO4-7731-0258').waitFor();
  assert.equal(await page.getByText('Submit a claim').count(), 0);

  await page.goBack();
  await (
    await chooseDocument()
  )('expired.pdf');
  await page.getByText('This policy is expired').waitFor();
  await page.goBack();
  await (
    await chooseDocument()
  )('no-policy.pdf');
  await heading(page, "This doesn't look like a Declarations page").waitFor();

  await sandbox.reset();
  await sandbox.patchState(resident, {
    insurances: { 'residency-living-in': { lease: { insuranceRequired: false } } },
  });
  // The same good.pdf now meets a lease that doesn't require insurance, and the app gives thanks
  // where it went to the policy's page before.
  await page.reload();
  await (
    await chooseDocument()
  )('good.pdf');
  await page.getByText('Thank you for uploading your insurance coverage').waitFor();

  await happens(page, 'phone:link', bought);
  await button(page, 'Submit a claim').click();
  await page.getByTestId('ri-make-a-claim-help-action-sheet').waitFor();
});
