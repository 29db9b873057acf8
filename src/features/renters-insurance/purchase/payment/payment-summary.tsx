import {
  Button,
  ListItemStatusBadgeRow,
  RadioListItem,
  RadioListItemGroup,
  SheetManager,
  Skeleton,
} from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { formatCurrencyWithMinimalPrecision } from '@/shared/money/format-currency';
import type { Coverage, Quote } from '../offer-schemas';
import { selectQuoteWithCoverages } from '../product/coverage-selectors';
import { PaymentPlan } from '../purchase-names';
import { writeDueToday } from '../quotes/prices';
import { PaymentSummaryActionSheetName } from '../sheets';

type PaymentSummaryProps = {
  currentCoverageList: readonly Coverage[];
  isMonthly: boolean;
  /** Empty until they are there. */
  quotes: readonly Quote[];
  paymentType: PaymentPlan;
  handlePaymentPlanSelection: (plan: PaymentPlan) => void;
};

/** The choice between paying once a year and by the month. */
export function PaymentSummary({
  currentCoverageList,
  isMonthly,
  quotes,
  paymentType,
  handlePaymentPlanSelection,
}: PaymentSummaryProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'components.paymentSummary' });
  const { t: tInsurance } = useTranslation('rentersInsurance');
  if (quotes.length === 0) return <PaymentSummarySkeleton isMonthly={isMonthly} />;

  const quote = selectQuoteWithCoverages(quotes, currentCoverageList);
  const write = formatCurrencyWithMinimalPrecision;
  return (
    <View style={styles.parts}>
      <RadioListItemGroup
        aria-label={tInsurance('steps.paymentPlanDetails.title')}
        value={paymentType}
        onChange={(plan) => handlePaymentPlanSelection(plan as PaymentPlan)}
      >
        <PaymentPlanOption
          label={t('payAnnually')}
          payableAmount={write(quote.annualPremiumAmount)}
          paymentIntervalSuffix={t('perYear')}
          savingsAmount={write(quote.monthlyPremiumAmount.subtract(quote.annualPremiumAmount))}
          paymentPlan={PaymentPlan.Annual}
          trackingId="ri-payment-plan-annual-button"
        />
        <PaymentPlanOption
          label={t('payMonthly')}
          payableAmount={write(quote.installmentAmount)}
          paymentIntervalSuffix={t('perMonth')}
          paymentPlan={PaymentPlan.Monthly}
          trackingId="ri-payment-plan-monthly-button"
        />
      </RadioListItemGroup>
      {isMonthly && <DueTodayButton dueTodayAmount={writeDueToday(quote, PaymentPlan.Monthly)} />}
    </View>
  );
}

type DueTodayButtonProps = { dueTodayAmount: string; trackingId?: string };

/** What is due today, and why that is more than a month's price. */
export function DueTodayButton({
  dueTodayAmount,
  trackingId = 'ri-payment-plan-details-due-today-button',
}: DueTodayButtonProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'components.paymentSummary' });
  return (
    <Button
      type="text"
      icon="information-outline"
      text={t('dueTodayIncludesFees', { amount: dueTodayAmount })}
      trackingId={trackingId}
      style={styles.centred}
      onPress={() =>
        void SheetManager.show(PaymentSummaryActionSheetName, { payload: { dueTodayAmount } })
      }
    />
  );
}

type PaymentPlanOptionProps = {
  label: string;
  payableAmount: string;
  paymentIntervalSuffix: string;
  /** Only of the plan that saves something. */
  savingsAmount?: string;
  paymentPlan: PaymentPlan;
  trackingId: string;
};

export function PaymentPlanOption({
  label,
  payableAmount,
  paymentIntervalSuffix,
  savingsAmount,
  paymentPlan,
  trackingId,
}: PaymentPlanOptionProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'components.paymentSummary' });
  const isAnnual = paymentPlan === PaymentPlan.Annual;
  return (
    <RadioListItem
      value={paymentPlan}
      title={label}
      body={`${payableAmount} ${paymentIntervalSuffix}`}
      bodyType="label-large"
      bodyColor="primaryText"
      bodyNumberOfLines={0}
      layoutVariant={isAnnual ? 'stacked-multi-line' : 'stacked-single-line'}
      leadingElement={isAnnual ? 'calendar-sync-outline' : 'calendar-outline'}
      trackingId={trackingId}
    >
      {savingsAmount !== undefined && (
        <ListItemStatusBadgeRow
          badges={[{ type: 'success', label: t('saveAmount', { amount: savingsAmount }) }]}
        />
      )}
    </RadioListItem>
  );
}

const PaymentSummarySkeleton = ({ isMonthly }: { isMonthly: boolean }) => (
  <View style={styles.placeholders}>
    <Skeleton style={styles.annual} />
    <Skeleton style={styles.monthly} />
    {isMonthly && <Skeleton style={styles.dueToday} />}
  </View>
);

const styles = StyleSheet.create((theme) => ({
  parts: { gap: theme.spacing.md },
  centred: { alignSelf: 'center' },
  placeholders: { gap: theme.spacing.xs },
  annual: { height: 118 },
  monthly: { height: 78 },
  dueToday: { alignSelf: 'center', width: 283, maxWidth: '100%', height: 40, borderRadius: 100 },
}));
