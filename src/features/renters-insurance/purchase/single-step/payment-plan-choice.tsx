import {
  Heading,
  ListItemStatusBadgeRow,
  RadioListItem,
  RadioListItemGroup,
  type RadioListItemProps,
} from 'design-system';
import { useController } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { formatCurrencyWithMinimalPrecision as write } from '@/shared/money/format-currency';
import { useBuyFlowForm } from '../flow/buy-flow-form';
import type { Quote } from '../offer-schemas';
import { DueTodayButton } from '../payment/payment-summary';
import { getPolicyDetailsOptionStyles } from '../product/option-button';
import { PaymentPlan } from '../purchase-names';
import { writeDueToday } from '../quotes/prices';

/** Once a year or by the month. */
export function PaymentPlanChoice({ quote }: { quote: Quote }) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'singleStepBuyFlow' });
  const { control } = useBuyFlowForm();
  const { field } = useController({ control, name: 'policy.paymentPlan' });
  const isMonthly = field.value === PaymentPlan.Monthly;
  const savings = write(quote.monthlyPremiumAmount.subtract(quote.annualPremiumAmount));
  return (
    <View style={styles.section}>
      <Heading type="title-medium">{t('howWouldYouLikeToPay')}</Heading>
      <RadioListItemGroup
        aria-label={t('howWouldYouLikeToPay')}
        value={field.value}
        onChange={field.onChange}
      >
        <Option
          value={PaymentPlan.Annual}
          name={t('annually')}
          price={write(quote.annualPremiumAmount)}
          isChosen={!isMonthly}
          accessibilityHint={t('selectAnnualPaymentHint', { amount: savings })}
          trackingId="ri-single-step-annual-plan"
        >
          <ListItemStatusBadgeRow
            badges={[{ type: 'success', label: t('saveAmount', { amount: savings }) }]}
          />
        </Option>
        <Option
          value={PaymentPlan.Monthly}
          name={t('monthly')}
          price={write(quote.installmentAmount)}
          isChosen={isMonthly}
          accessibilityHint={t('selectMonthlyPaymentHint')}
          trackingId="ri-single-step-monthly-plan"
        />
      </RadioListItemGroup>
      {isMonthly && (
        <DueTodayButton
          dueTodayAmount={writeDueToday(quote, PaymentPlan.Monthly)}
          trackingId="ri-single-step-due-today-button"
        />
      )}
    </View>
  );
}

type OptionProps = RadioListItemProps & {
  name: string;
  price: string;
  isChosen: boolean;
  trackingId: string;
};

const Option = ({ name, price, isChosen, ...option }: OptionProps) => (
  <RadioListItem
    {...option}
    title={`${name} (${price})`}
    aria-label={`${name} ${price}`}
    borderWidth={isChosen ? 3 : 1}
    borderColor={isChosen ? 'primary' : 'outlineVariant'}
    listItemStyle={isChosen ? styles.chosen : styles.option}
  />
);

const styles = StyleSheet.create((theme) => {
  const option = getPolicyDetailsOptionStyles(theme);
  return {
    section: { gap: theme.spacing.sm },
    option: {
      paddingHorizontal: option.defaultPaddingHorizontal,
      paddingVertical: option.defaultPaddingVertical,
    },
    chosen: {
      paddingHorizontal: option.selectedPaddingHorizontal,
      paddingVertical: option.selectedPaddingVertical,
    },
  };
});
