import { Icon, Text } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { usePortfolioName } from '@/shared/residency/use-portfolio-name';

type ReadOnlyDisclaimerProps = { readOnly?: boolean; residencyId: string };

/** Says who can change what the resident can't. */
export function ReadOnlyDisclaimer({ readOnly = true, residencyId }: ReadOnlyDisclaimerProps) {
  const { t } = useTranslation('account', { keyPrefix: 'noEditDisclaimer' });
  const { fetching, portfolioName } = usePortfolioName(residencyId);
  if (!readOnly || fetching) return null;
  return (
    <View testID="read-only-disclaimer" style={styles.row}>
      <Icon name="information-outline" size={24} testID="no-edit-info-icon" />
      <Text type="body-large" style={styles.text}>
        {t('text', { portfolioName: portfolioName || t('noPortfolioName') })}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing.sm,
    paddingBottom: theme.spacing.sm,
  },
  text: { flex: 1 },
}));
