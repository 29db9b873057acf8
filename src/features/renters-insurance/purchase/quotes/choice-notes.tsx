import { AlertBanner } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useComeIntoSight } from '@/shared/forms/form-failure';
import { numericDateFormatter } from '@/shared/localization/date-formatters';
import { readDate } from '@/shared/localization/read-date';
import { formatCurrencyWithMinimalPrecision } from '@/shared/money/format-currency';
import { Money } from '@/shared/money/money';
import { useOccupancyAnswer } from '../../coverage/use-occupancy-coverage';
import { useBuyFlowStore } from '../buy-flow-store';
import { useBuyFlowValue } from '../flow/buy-flow-form';
import { contentsOf, namesOf } from '../product/use-replace-unsold';
import { PaymentPlan } from '../purchase-names';
import { addOnTexts, isAddOn } from '../product/add-on-rules';
import { writePrice } from './prices';
import { useChosenQuote } from './use-quotes';
import { findWithCoverages } from '../product/coverage-selectors';
import { useCurrentCoverageList } from '../flow/use-current-coverage-list';

/** What the policy costs, when that is more than before the resident was away. */
function useRisenPrice() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'singleStepBuyFlow' });
  const quote = useChosenQuote();
  const [coverages] = useCurrentCoverageList();
  const formerQuotes = useBuyFlowStore((state) => state.formerQuotes);
  const plan = useBuyFlowValue('policy.paymentPlan');
  const former = findWithCoverages(formerQuotes, coverages);
  const amount = plan === PaymentPlan.Monthly ? 'installmentAmount' : 'annualPremiumAmount';
  return quote && former && quote[amount] > former[amount] && writePrice(quote, plan, t);
}

/** The requirement of the lease, when what is chosen falls short of it. */
function useMissedRequirement() {
  const { coverage } = useOccupancyAnswer({ orThrow: false });
  const [coverages] = useCurrentCoverageList();
  const liability = coverages.find(({ name }) => name === 'liability')?.amount;
  const required = coverage?.insuranceRequired && coverage.requiredCoverageAmount;
  return required && liability && liability < required ? required : undefined;
}

/**
 * What a resident has to know of the choice before they pay: what has changed without them, for as long as
 * that lasts, and that it isn't enough for the lease.
 */
export function ChoiceNotes() {
  const { t } = useTranslation('rentersInsurance');
  const { lostAddOns, movedContents, movedStart } = useBuyFlowStore(
    (state) => state.automaticChanges,
  );
  const [coverages] = useCurrentCoverageList();
  const day = useBuyFlowValue('policy.effectiveDate');
  const price = useRisenPrice();
  const required = useMissedRequirement();

  const chosen = namesOf(coverages);
  const names = lostAddOns
    .filter(isAddOn)
    .flatMap((name) => (chosen.includes(name) ? [] : t(`steps.policySummary.${addOnTexts[name]}`)));
  const contents = movedContents === contentsOf(coverages) ? Money.read(movedContents) : undefined;
  const start = movedStart === day ? readDate(day) : undefined;
  const texts = 'steps.automaticChanges';
  return [
    names.length > 0 && t(`${texts}.lostAddOns`, { names }),
    contents && t(`${texts}.movedContents`, { amount: contents.format({ precision: 0 }) }),
    start && t(`${texts}.movedStart`, { date: numericDateFormatter(start, 'M/d/yyyy') }),
    price && t(`${texts}.risenPrice`, { price }),
    required &&
      t('tpi.scanResult.nonCompliantPolicy.insufficientLiabilityCoverage.subtitle', {
        requiredLiabilityAmount: formatCurrencyWithMinimalPrecision(required),
      }),
  ].map((text) => text && <ChoiceNote key={text} text={text} />);
}

const ChoiceNote = ({ text }: { text: string }) => (
  <View ref={useComeIntoSight(text)}>
    <AlertBanner intent="warning" text={text} icon="alert-outline" />
  </View>
);
