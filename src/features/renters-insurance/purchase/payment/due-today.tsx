import { SkeletonText, Text } from 'design-system';
import { Trans, useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

/** The amount that the card is charged now; a placeholder until it is known. */
export function DueToday({ amount }: { amount: string | null }) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.paymentInformation' });
  if (!amount) {
    return (
      <View style={styles.row}>
        <SkeletonText type="title" style={styles.amount} />
        <Text type="title-medium" color="onSurfaceVariant">
          {t('dueTodayWithoutAmount')}
        </Text>
      </View>
    );
  }
  return (
    <Text type="title-medium" color="onSurfaceVariant" style={styles.line}>
      <Trans
        t={t}
        i18nKey="dueTodayWithAmount"
        values={{ amount }}
        components={{ strong: <Text type="title-medium" weight="bold" color="onSurfaceVariant" /> }}
      />
    </Text>
  );
}

const styles = StyleSheet.create((theme) => ({
  line: { marginBottom: theme.spacing.lg },
  row: { flexDirection: 'row', gap: theme.spacing.xs, marginBottom: theme.spacing.lg },
  amount: { width: 48, alignSelf: 'auto' },
}));
