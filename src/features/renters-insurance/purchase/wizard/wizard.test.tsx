/*
 * Runs the purchase wizard's navigation against a sandbox of the server. The real layouts, entry
 * screen, start screen and confirmation are mounted in a test router, while the other steps are
 * stubs showing little more than their name. Each test first puts a saved purchase into the
 * sandbox, then opens the purchase and follows the path names. Together they cover resuming at the
 * right step, going back, blocking the way out while something is under way, and clearing up after
 * a policy is bought.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { Button } from 'design-system';
import { initializeLocalization } from '@/shared/localization/i18n';
import { hasUnsent } from '@/shared/outbox/parcels';
import { AuthContext } from '@/shared/session/auth-context';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { withClient } from '@/shared/session/testing/with-client';
import { ResidentStorer } from '@/shared/storage/resident-storer';
import { texts } from '@/start-up/texts';
import { writeInsured } from '../../../../../sandbox/resident-api/renters-insurance-quotes';
import { testSandbox } from '../../../../../sandbox/testing/test-sandbox';
import { RentersInsuranceLayout } from '../../entry/renters-insurance-layout';
import { useBuyFlowStore } from '../buy-flow-store';
import { useBuyFlowForm } from '../flow/buy-flow-form';
import { BuyFlowEntryScreen } from '../opening/buy-flow-entry-screens';
import { BuyFlowLayout } from '../opening/buy-flow-layout';
import { usePaymentInformation } from '../payment/use-payment-information';
import { usePurchasedPolicyStore } from '../purchased-policy-store';
import { cardDetails } from '../testing/maya';
import { StandardLayout } from './standard-layout';
import { StartScreen } from './start-screen';
import { ConfirmationRoute } from './steps/confirmation';
import { StepScreen } from './step-screen';
import { routeOf, stepNames, type WizardStepName } from '../flow/steps';

// Only the residency hook is replaced; the rest of the module stays real, since the signed-in
// client and the layouts run on it.
jest.mock('@/shared/session/session-hooks', () => ({
  ...jest.requireActual('@/shared/session/session-hooks'),
  // Jest lifts this mock above the constants of the module and doesn't let its factory refer to
  // them, so the id is written out. It must equal residencyId below, or the app would look for a
  // different saved purchase from the one the tests write.
  useResidencyId: () => 'residency-moving-in',
}));

const residencyId = 'residency-moving-in';
// The last purchase saves once more when it closes, which would come into the next one.
beforeEach(() =>
  waitFor(() => {
    // waitFor tries again for as long as its callback throws, so throwing is what holds the next
    // test back.
    if (hasUnsent()) throw new Error('The last purchase is not saved yet');
  }),
);
// As after "Logout", the last purchase isn't saved any more.
afterAll(() => ResidentStorer.clear());
const sandbox = testSandbox();
beforeAll(() => initializeLocalization(texts));

/** A step that asks for nothing but a name. */
const step = (stepName: WizardStepName) =>
  function Step() {
    const { setValue } = useBuyFlowForm();
    return (
      <StepScreen currentStepName={stepName}>
        <Button text={stepName} onPress={() => setValue('policyholder.firstName', stepName)} />
      </StepScreen>
    );
  };

/** Pays with a card that is there already. */
function PaymentStep() {
  const { getValues } = useBuyFlowForm();
  const { handleTokenEvent, handleBind } = usePaymentInformation({
    confirmationRoute: routeOf('confirmation'),
  });
  // The card has to be handed over before the purchase starts. handleBind gets the form's values
  // directly, without handleSubmit, so no form validation comes in between.
  const buy = () => {
    handleTokenEvent({ data: cardDetails });
    handleBind(getValues());
  };
  return (
    <StepScreen currentStepName="payment-information">
      <Button text="payment-information" onPress={buy} />
    </StepScreen>
  );
}

async function openPurchase(at?: WizardStepName) {
  const { client } = await signedInClient(sandbox, 'Moving in');
  const { Wrapper } = withClient(client);
  // The payment step is listed after the spread of stubs because a later key replaces an earlier
  // one; put before it, the stub would win and nothing could be bought.
  await renderRouter(
    {
      _layout: () => (
        <AuthContext.Provider>
          <Wrapper>
            <RentersInsuranceLayout />
          </Wrapper>
        </AuthContext.Provider>
      ),
      'renters-insurance/get-started': () => null,
      'renters-insurance/buy/_layout': BuyFlowLayout,
      'renters-insurance/buy/index': BuyFlowEntryScreen,
      'renters-insurance/buy/standard/_layout': StandardLayout,
      'renters-insurance/buy/standard/start': StartScreen,
      'renters-insurance/buy/standard/confirmation': ConfirmationRoute,
      ...Object.fromEntries(
        stepNames.map((name) => [`renters-insurance/buy/standard/${name}`, step(name)]),
      ),
      'renters-insurance/buy/standard/payment-information': PaymentStep,
    },
    { initialUrl: at ? routeOf(at) : '/renters-insurance/get-started' },
  );
  jest.useRealTimers(); // The router's test library sets false ones.
  // Pushing from get-started leaves that screen at the bottom of the history, which is where the
  // tests expect to land after the last step back.
  if (!at) await act(async () => router.push('/renters-insurance/buy'));
}

const isAt = (stepName: WizardStepName) =>
  waitFor(() => expect(screen).toHavePathname(routeOf(stepName)));

/**
 * Used both for the saved purchase and for the key of the priced entry below, so that the two
 * describe the same insurance.
 */
const insured = { effectiveDate: '2027-03-01', coverageList: [] };

const savedAt = (stepName: string) =>
  sandbox.patchState('Moving in', {
    buyFlows: {
      [residencyId]: {
        policy: { ...insured, paymentPlan: 'Annual' },
        policyholder: { firstName: 'Maya', rentersInsuranceId: '' },
        property: {},
        schemaName: 'standard',
        stepName,
      },
    },
  });
/**
 * An empty patch changes nothing and returns the current state, which makes it a way to read. The
 * result is undefined once the purchase is deleted.
 */
const saved = async () => (await sandbox.patchState('Moving in', {})).buyFlows[residencyId];

// Each row gives the step at which the purchase was left and the step that should open. A saved
// confirmation without a policy in the store leads back to payment.
test.each([
  ['coverage-date', 'coverage-date'],
  // Whoever had bought something by then would not come here.
  ['confirmation', 'payment-information'],
] as const)(
  'a purchase left at %s goes on there, with the earlier steps below',
  async (left, at) => {
    await savedAt(left);
    await openPurchase();
    await isAt(at);
    // Walks the earlier steps from nearest to first: if the open step is at index 2, going back
    // must show index 1 and then index 0. This proves that resuming builds up the history and
    // doesn't just open one screen.
    for (const below of stepNames.slice(0, stepNames.indexOf(at)).reverse()) {
      await act(async () => router.back());
      await isAt(below);
    }
    // One more step back leaves the wizard, so the entry screen must not remain in the history.
    await act(async () => router.back());
    await waitFor(() => expect(screen).toHavePathname('/renters-insurance/get-started'));
  },
);

test('nobody leaves while an address is checked or a policy bought', async () => {
  await savedAt('policyholder-details');
  await openPurchase();
  await isAt('policyholder-details');
  await act(async () => useBuyFlowStore.getState().setShowFullscreenLoadingSpinner(true));
  // With the spinner up, going back must change nothing, whereas the push further down must still
  // work.
  await act(async () => router.back());
  expect(screen.getByTestId('ri-fullscreen-scrim-loading-spinner')).toBeTruthy();
  await isAt('policyholder-details');
  // The app itself goes on.
  await act(async () => router.push(routeOf('coverage-date')));
  await isAt('coverage-date');
  await act(async () => useBuyFlowStore.getState().setShowFullscreenLoadingSpinner(false));
  // Once the spinner is gone, the same call goes back again, from the pushed step to the one
  // beneath it.
  await act(async () => router.back());
  await isAt('policyholder-details');
});

test('nothing leads back into a purchase that is over', async () => {
  await savedAt('payment-information');
  const { unitAddress } = (await sandbox.patchState('Moving in', {})).residencies[residencyId]!;
  // Takes the country out of the residency's address and marks the rest as verified. The same
  // object goes into the saved purchase and into the priced key; if they differed, the key would
  // describe another address.
  const { country: _country, ...address } = { ...unitAddress, verified: true };
  // This adds to what savedAt wrote: the step name is kept, as the purchase still opens at
  // payment.
  await sandbox.patchState('Moving in', {
    buyFlows: { [residencyId]: { policyholder: { lastName: 'Okafor' }, property: { address } } },
    priced: { [writeInsured(address, { ...insured, numberOfRoommates: 0 })]: true },
  });
  await openPurchase();
  await isAt('payment-information');
  const buy = screen.getByRole('button', { name: 'payment-information' });
  await fireEvent.press(buy);
  // The second press comes before the purchase has finished. The count of policies further down
  // must still be one.
  await fireEvent.press(buy);
  // Three answers come before it.
  const isBought = () => expect(screen).toHavePathname(routeOf('confirmation'));
  await waitFor(isBought, { timeout: 4_000 });
  const { insurances } = await sandbox.patchState('Moving in', {});
  // Without any policies the fallback gives an empty list, so the test fails on the count and not
  // on a missing object.
  expect(Object.values(insurances[residencyId]?.policies ?? {})).toHaveLength(1);
  // What was saved of it goes, and must not take the next test's along.
  await waitFor(async () => expect(await saved()).toBeUndefined());
  // Going back from the confirmation must skip the payment step and the others before it.
  await act(async () => router.back());
  await waitFor(() => expect(screen).toHavePathname('/renters-insurance/get-started'));
});

test('a bought policy stays confirmed, whatever becomes of what was saved', async () => {
  await savedAt('payment-information');
  await openPurchase();
  await isAt('payment-information');
  // Makes one deletion fail, so the saved purchase outlives the policy's confirmation.
  await sandbox.answer({
    field: 'deleteRentersInsuranceBuyFlow',
    answer: { problem: 'GenericProblem' },
    times: 1,
  });
  // Puts the policy straight into the store, as if it had been bought, so this test needs no
  // payment.
  const { setPolicy } = usePurchasedPolicyStore.getState();
  await act(async () => setPolicy('WRD-2048', '2027-03-01'));
  await act(async () => router.replace(routeOf('confirmation')));
  // The order matters: opening the confirmation first saves the purchase at that step and asks for
  // its deletion only after the save has ended. Because that deletion fails, the saved step can
  // still be read here.
  await waitFor(async () => expect((await saved())?.stepName).toBe('confirmation'));
  await waitFor(async () =>
    expect(JSON.stringify(await sandbox.requests())).toContain('DELETE_BUY_FLOW'),
  );
  expect(screen.getByText('WRD-2048')).toBeTruthy();
  // The date set as 2027-03-01 is shown with the month first.
  expect(screen.getByText('03/01/2027')).toBeTruthy();

  await act(async () => router.dismissTo('/renters-insurance/get-started'));
  await act(async () => router.push('/renters-insurance/buy'));
  // The next visit starts at the property step and not at payment, where the first test's saved
  // confirmation led, even though a deletion failed in between.
  await isAt('property-information');
});
