import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';
import { useEffect } from 'react';
import { FormProvider, useWatch, type UseFormReturn } from 'react-hook-form';
import { Text } from 'react-native';
import type { ZodType } from 'zod';
import { useForm } from '@/shared/forms/use-form';
import { initializeLocalization } from '@/shared/localization/i18n';
import { ErrorPageBoundary } from '@/shared/page/error-page-boundary';
import { AuthContext } from '@/shared/session/auth-context';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { withClient } from '@/shared/session/testing/with-client';
import { texts } from '@/start-up/texts';
import { testSandbox } from '../../../../../sandbox/testing/test-sandbox';
import { useBuyFlowStore } from '../buy-flow-store';
import { useBuyFlowForm } from '../flow/buy-flow-form';
import { getBuyFlowSchema, type BuyFlowFormValues } from '../form-schemas';
import type { Coverage, Quote } from '../offer-schemas';
import { ProductInfoProvider } from '../product/product-info';
import { CoverageAddOnCheckboxListItem } from './add-on-inputs';
import { useChosenQuote, useQuotes } from './use-quotes';

jest.mock('@/shared/session/session-hooks', () => ({
  ...jest.requireActual('@/shared/session/session-hooks'),
  useResidencyId: () => 'residency-moving-in',
}));

const field = 'rentersInsuranceQuote';
const sandbox = testSandbox();
beforeAll(() => initializeLocalization(texts));
beforeEach(() => useBuyFlowStore.getState().reset());

const seen: { day: string; coverages: readonly Coverage[]; quote: Quote | undefined }[] = [];
let form: UseFormReturn<BuyFlowFormValues>;

/** Two that want prices on one screen. */
function Prices() {
  const quotes = useQuotes();
  const quote = useChosenQuote();
  const { control } = useBuyFlowForm();
  const { effectiveDate: day, coverageList: coverages } = useWatch({ control, name: 'policy' });
  seen.push({ day, coverages, quote });
  return (
    <>
      <Text>{`${quotes.length} prices`}</Text>
      {quotes.length > 0 && (
        <CoverageAddOnCheckboxListItem
          coverageName="earthquake"
          title="Earthquake"
          trackingId="earthquake"
        />
      )}
    </>
  );
}

function Purchase() {
  const purchase = useForm<BuyFlowFormValues>({
    schema: getBuyFlowSchema() as ZodType<BuyFlowFormValues, BuyFlowFormValues>,
    defaultValues: {
      policy: { effectiveDate: '2027-03-01', coverageList: [], paymentPlan: 'Monthly' },
      policyholder: {},
      property: { address: { state: 'OR' } },
    },
  });
  useEffect(() => void (form = purchase), [purchase]);
  return (
    <FormProvider {...purchase}>
      <ProductInfoProvider>
        <ErrorPageBoundary>
          <Prices />
        </ErrorPageBoundary>
      </ProductInfoProvider>
    </FormProvider>
  );
}

async function openPurchase() {
  const { client, requestsFor } = await signedInClient(sandbox, 'Moving in');
  const { Wrapper } = withClient(client);
  await renderRouter({
    index: () => (
      <AuthContext.Provider>
        <Wrapper>
          <Purchase />
        </Wrapper>
      </AuthContext.Provider>
    ),
  });
  jest.useRealTimers(); // The router's test library sets false ones.
  return async () => (await requestsFor(field)).length;
}

const choose = (...[name, value]: Parameters<typeof form.setValue>) =>
  act(async () => form.setValue(name, value));
const arePricesThere = () => screen.findByText('36 prices');
const pass = (ms: number) => act(() => new Promise((resolve) => setTimeout(resolve, ms)));

/** A price's reference names the day that it is for. */
const expectEachPriceToBelong = () => {
  const shown = seen.filter(({ quote }) => quote);
  expect(shown.length).toBeGreaterThan(0);
  for (const { day, coverages, quote } of shown) {
    expect(String(quote?.referenceNumber)).toContain(day.replaceAll('-', ''));
    expect(quote?.coverageList).toEqual(coverages);
  }
};

test('a price is only ever of the chosen day and coverages, however late and mixed up answers come', async () => {
  const countQuestions = await openPurchase();
  await arePricesThere();
  expect(await countQuestions()).toBe(1);
  const { quotes } = useBuyFlowStore.getState();
  for (const quote of quotes.slice(0, 3))
    await choose('policy.coverageList', [...quote.coverageList]);

  for (const late of [
    { delay: 400 },
    { delay: 300, answer: { problem: 'GenericProblem' } },
    { delay: 200, answer: { status: 500 } },
  ]) {
    await sandbox.answer({ field, times: 1, ...late });
  }
  for (const day of ['02', '03', '04', '05']) {
    await choose('policy.effectiveDate', `2027-03-${day}`);
    expect(screen.getByText('0 prices')).toBeVisible();
    // Each question is on its way before the next.
    await pass(20);
  }
  await arePricesThere();
  await pass(500);
  await arePricesThere();
  expect(seen.at(-1)).toMatchObject({ day: '2027-03-05', quote: { referenceNumber: 2027030502 } });
  expectEachPriceToBelong();
  expect(await countQuestions()).toBe(5);
});

test('an add-on changes the price by what it says, and back', async () => {
  await openPurchase();
  await arePricesThere();
  const price = () => seen.at(-1)?.quote?.installmentAmount.value;
  const [basic] = useBuyFlowStore.getState().quotes;
  await choose('policy.coverageList', [...(basic?.coverageList ?? [])]);
  const row = screen.getByRole('checkbox', { name: /Earthquake.*\(\+\$3\.50\/mo\)/ });
  for (const [isChecked, dollars] of [
    [true, 9.51],
    [false, 6.01],
  ] as const) {
    await fireEvent.press(row);
    expect(price()).toBe(dollars);
    expect(screen.getByRole('checkbox', { checked: isChecked })).toBeVisible();
  }
});

test('what failed is asked for once more when the resident says so, not before', async () => {
  jest.spyOn(console, 'error').mockReturnValue(undefined);
  await sandbox.answer({ field, answer: { status: 500 }, times: 1 });
  const countQuestions = await openPurchase();
  const refresh = await screen.findByRole('button', { name: 'Refresh' });
  await pass(100);
  expect(await countQuestions()).toBe(1);
  await fireEvent.press(refresh);
  await arePricesThere();
  expect(await countQuestions()).toBe(2);
});

test.each([
  ['a package has none', [{ __typename: 'MoratoriumProblem', message: '' }]],
  ['nothing has', []],
])('where %s, there are words for it, and the business hears of it', async (_case, quotes) => {
  await sandbox.answer({ field, answer: { data: { quotes } } });
  await openPurchase();
  await waitFor(() =>
    expect(useBuyFlowStore.getState()).toMatchObject({
      quoteProblem: expect.stringMatching(/Problem$/),
      quoteProblemMessage: 'Sorry, something went wrong. Please try again later.',
    }),
  );
  expect(screen.getByText('0 prices')).toBeVisible();
  await waitFor(async () => expect(JSON.stringify(await sandbox.requests())).toContain('QUOTE'));
});

test.each([
  ['no longer sells', { problem: 'DataValidationProblem', message: 'Nothing is sold there.' }],
  ['has no packages', { data: [] }, '.coveragePackages'],
])('an insurer that %s when the resident comes back says so', async (_case, answer, part = '') => {
  await openPurchase();
  await arePricesThere();
  await sandbox.answer({ field: `rentersInsuranceProductInfo${part}`, answer });
  await act(async () => useBuyFlowStore.getState().setOfferOutdated(true));
  await screen.findByRole('button', { name: 'Update address' });
  expect(screen.getByText(/^(Nothing is sold there|Sorry, something went wrong)/)).toBeVisible();
});
