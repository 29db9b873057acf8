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
import { formatCurrencyWithMinimalPrecision as write } from '@/shared/money/format-currency';
import type { Quote } from '../offer-schemas';
import { PaymentPlan } from '../purchase-names';
import { writeDueToday } from '../quotes/prices';
import { PaymentSummaryActionSheetName } from '../sheets';

type PaymentSummaryProps = {
  /** Missing until it is known. */
  quote?: Quote;
  plan: PaymentPlan;
  onChange: (plan: PaymentPlan) => void;
};

/** The choice between paying once a year and by the month. */
export function PaymentSummary({ quote, plan, onChange }: PaymentSummaryProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'components.paymentSummary' });
  const { t: tInsurance } = useTranslation('rentersInsurance');
  const isMonthly = plan === PaymentPlan.Monthly;
  if (!quote) return <PaymentSummarySkeleton isMonthly={isMonthly} />;

  const amount = write(quote.monthlyPremiumAmount.subtract(quote.annualPremiumAmount));
  return (
    <View style={styles.parts}>
      <RadioListItemGroup
        aria-label={tInsurance('steps.paymentPlanDetails.title')}
        value={plan}
        onChange={(next) => onChange(next as PaymentPlan)}
      >
        <RadioListItem
          {...option}
          value={PaymentPlan.Annual}
          title={t('payAnnually')}
          body={`${write(quote.annualPremiumAmount)} ${t('perYear')}`}
          layoutVariant="stacked-multi-line"
          leadingElement="calendar-sync-outline"
          trackingId="ri-payment-plan-annual-button"
        >
          <ListItemStatusBadgeRow
            badges={[{ type: 'success', label: t('saveAmount', { amount }) }]}
          />
        </RadioListItem>
        <RadioListItem
          {...option}
          value={PaymentPlan.Monthly}
          title={t('payMonthly')}
          body={`${write(quote.installmentAmount)} ${t('perMonth')}`}
          layoutVariant="stacked-single-line"
          leadingElement="calendar-outline"
          trackingId="ri-payment-plan-monthly-button"
        />
      </RadioListItemGroup>
      {isMonthly && <DueTodayButton dueTodayAmount={writeDueToday(quote, PaymentPlan.Monthly)} />}
    </View>
  );
}

const option = { bodyType: 'label-large', bodyColor: 'primaryText', bodyNumberOfLines: 0 } as const;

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
