import { AlertBanner } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useComeIntoSight } from '@/shared/forms/form-failure';
import { numericDateFormatter } from '@/shared/localization/date-formatters';
import { readDate } from '@/shared/localization/read-date';
import { Money } from '@/shared/money/money';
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

/** What has changed without the resident, for as long as that lasts: add-ons, limit, start and price. */
export function AutomaticChanges() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.automaticChanges' });
  const { t: tAddOn } = useTranslation('rentersInsurance', { keyPrefix: 'steps.policySummary' });
  const { lostAddOns, movedContents, movedStart } = useBuyFlowStore(
    (state) => state.automaticChanges,
  );
  const [coverages] = useCurrentCoverageList();
  const day = useBuyFlowValue('policy.effectiveDate');
  const price = useRisenPrice();

  const chosen = namesOf(coverages);
  const names = lostAddOns
    .filter(isAddOn)
    .flatMap((name) => (chosen.includes(name) ? [] : tAddOn(addOnTexts[name])));
  const contents = movedContents === contentsOf(coverages) ? Money.read(movedContents) : undefined;
  const start = movedStart === day ? readDate(day) : undefined;
  return (
    <>
      {names.length > 0 && <AutomaticChange text={t('lostAddOns', { names })} />}
      {contents && (
        <AutomaticChange text={t('movedContents', { amount: contents.format({ precision: 0 }) })} />
      )}
      {start && (
        <AutomaticChange
          text={t('movedStart', { date: numericDateFormatter(start, 'M/d/yyyy') })}
        />
      )}
      {price && <AutomaticChange text={t('risenPrice', { price })} />}
    </>
  );
}

const AutomaticChange = ({ text }: { text: string }) => (
  <View ref={useComeIntoSight(text)}>
    <AlertBanner intent="warning" text={text} icon="alert-outline" />
  </View>
);
