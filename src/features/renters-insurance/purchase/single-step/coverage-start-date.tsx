import { Heading, ListItemDatePicker } from 'design-system';
import type { ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

type CoverageStartDateProps = Pick<
  ComponentProps<typeof ListItemDatePicker>,
  'value' | 'minDate' | 'maxDate' | 'onDateSelected'
>;

export function CoverageStartDate(picker: CoverageStartDateProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'singleStepBuyFlow' });
  return (
    <View style={styles.section} testID="coverage-start-date">
      <Heading type="title-medium">{t('startDate')}</Heading>
      <ListItemDatePicker
        {...picker}
        body={t('selectStartDate')}
        trackingId="ri-single-step-edit-start-date-picker"
      />
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({ section: { gap: theme.spacing.xs } }));
