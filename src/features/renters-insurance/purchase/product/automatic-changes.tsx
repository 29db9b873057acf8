import { AlertBanner } from 'design-system';
import { useCallback } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useComeIntoSight } from '@/shared/forms/form-failure';
import { numericDateFormatter } from '@/shared/localization/date-formatters';
import { readDate } from '@/shared/localization/read-date';
import { Money } from '@/shared/money/money';
import { useBuyFlowStore } from '../buy-flow-store';
import { useBuyFlowValue } from '../flow/buy-flow-form';
import type { Coverage } from '../offer-schemas';
import { PaymentPlan } from '../purchase-names';
import { addOnTexts, isAddOn, selectAddOns } from '../quotes/add-on-rules';
import { writePrice } from '../quotes/prices';
import { useChosenQuote } from '../quotes/use-quotes';
import { findWithCoverages } from './coverage-selectors';
import { useCurrentCoverageList } from './use-current-coverage-list';

// When the app has to change a choice by itself, these say so for as long as that change lasts.

const contentsOf = (coverages: readonly Coverage[]) =>
  coverages.find(({ name }) => name === 'contents')?.amount?.value;
const namesOf = (coverages: readonly Coverage[]) => selectAddOns(coverages).map(({ name }) => name);

/** Replaces coverages that aren't sold any more, as after a move to another state, and notes what got lost. */
export function useReplaceUnsold() {
  const [coverages, replace] = useCurrentCoverageList();
  const noteAutomaticChange = useBuyFlowStore((state) => state.noteAutomaticChange);
  return useCallback(
    (next: readonly Coverage[]) => {
      // Earlier losses stay in the list: going back to the first state doesn't bring the add-ons back.
      const { lostAddOns } = useBuyFlowStore.getState().automaticChanges;
      noteAutomaticChange({ lostAddOns: [...new Set([...lostAddOns, ...namesOf(coverages)])] });
      const [chosen, movedContents] = [contentsOf(coverages), contentsOf(next)];
      if (chosen && movedContents && chosen !== movedContents)
        noteAutomaticChange({ movedContents });
      replace(next);
    },
    [coverages, noteAutomaticChange, replace],
  );
}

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

/** Which add-ons a policy no longer covers, and that its limit, its start or its price is another. */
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
