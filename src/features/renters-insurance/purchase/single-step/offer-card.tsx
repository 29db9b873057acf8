import { Icon, replaceAlpha, StatusBadge, Text, type IconName } from 'design-system';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import type { describeOffer } from './describe-offer';

type OfferCardProps = ReturnType<typeof describeOffer> & { monthlyPrice?: string };

export function OfferCard({
  liability,
  contents,
  lossOfUse,
  meetsLease,
  monthlyPrice,
}: OfferCardProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'singleStepBuyFlow' });
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <Text type="title-medium" weight="bold">
          {t('wardellaRentersInsurance')}
        </Text>
        {monthlyPrice && <Text>{t('fromMonthlyPrice', { price: monthlyPrice })}</Text>}
      </View>
      <View style={styles.lines}>
        <Line
          icon="shield-check-outline"
          amount={liability}
          text={t('coveragePersonalLiabilityText')}
        >
          {meetsLease && (
            <StatusBadge
              type="success"
              icon="check"
              label={t('meetsLeaseRequirement')}
              style={styles.badge}
            />
          )}
        </Line>
        <Line icon="sofa-outline" amount={contents} text={t('coveragePersonalPropertyText')} />
        <Line icon="home-city-outline" amount={lossOfUse} text={t('coverageLossOfUseText')} />
      </View>
    </View>
  );
}

type LineProps = { icon: IconName; amount: string; text: string; children?: ReactNode };

const Line = ({ icon, amount, text, children }: LineProps) => (
  <View style={styles.line}>
    <Icon name={icon} size={24} color="primary" />
    <View style={styles.texts}>
      <Text>
        <Text weight="bold">{amount}</Text>
        {text}
      </Text>
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create((theme) => ({
  card: {
    borderWidth: 1,
    borderColor: theme.colors.outlineVariant,
    borderRadius: theme.shape.corner.md,
    overflow: 'hidden',
  },
  header: {
    gap: theme.spacing.xxs,
    padding: theme.spacing.md,
    backgroundColor: replaceAlpha(theme.colors.primaryContainer, 0.5),
  },
  lines: { gap: theme.spacing.md, padding: theme.spacing.md },
  line: { flexDirection: 'row', gap: theme.spacing.sm },
  texts: { flex: 1, gap: theme.spacing.xs },
  badge: { borderRadius: theme.shape.corner.full },
}));
