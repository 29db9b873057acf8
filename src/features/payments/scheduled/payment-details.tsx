import { Icon, Text, type IconName, type TextProps } from 'design-system';
import type { ReactNode } from 'react';
import { Trans, useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

// What the sheets of both kinds of scheduled payments are made of.

export const Amount = (props: TextProps) => (
  <Text {...props} type="headline-medium" weight="bold" />
);

type DetailsProps = { icon: IconName; children: ReactNode };

export const Details = ({ icon, children }: DetailsProps) => (
  <View style={styles.details}>
    <Icon name={icon} size={24} color="onSurfaceVariant" />
    <View style={styles.lines}>{children}</View>
  </View>
);

type BoldLineProps = {
  i18nKey: 'lastPaid' | 'upcomingDate' | 'paymentMethod';
  value: string;
  testID: string;
};

/** A line with its value in bold. */
export function BoldLine({ i18nKey, value, testID }: BoldLineProps) {
  const { t } = useTranslation('payments', { keyPrefix: 'scheduledPayments.detailsSheet' });
  return (
    <Text>
      <Trans
        t={t}
        i18nKey={i18nKey}
        values={{ date: value, paymentMethod: value }}
        components={{ bold: <Text weight="bold" testID={testID} /> }}
      />
    </Text>
  );
}

const styles = StyleSheet.create((theme) => ({
  details: { flexDirection: 'row', gap: theme.spacing.md },
  lines: { flex: 1, gap: theme.spacing.xxs },
}));
