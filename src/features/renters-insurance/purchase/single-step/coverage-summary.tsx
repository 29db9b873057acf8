import { Button, Heading, ListItemV2, Text } from 'design-system';
import { useRouter } from 'expo-router';
import { Trans, useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { PhoneNumberLink } from '../../coverage/controls/phone-number-link';
import { useCurrentCoveragePackage } from '../product/product-info';
import { writeAmounts } from './describe-offer';

/** What the chosen package insures, and its price once that is known. */
export function CoverageSummary({ price }: { price?: string }) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'singleStepBuyFlow' });
  const router = useRouter();
  const chosen = useCurrentCoveragePackage();
  if (!chosen) return null;
  const { liability, contents, lossOfUse } = writeAmounts(chosen);
  const rows = [
    [t('liabilityCoverage'), liability],
    [t('personalProperty'), contents],
    [t('lossOfUse'), lossOfUse],
  ] as const;
  return (
    <View style={styles.section} testID="coverage-summary">
      <Heading type="title-medium">
        {t('coverageSummaryTitle')}
        {price && ` (${price})`}
      </Heading>
      <View style={styles.card}>
        {rows.map(([title, amount], place) => (
          <ListItemV2
            key={title}
            layoutVariant="inline"
            title={title}
            titleType="label-medium"
            titleColor="onSurfaceVariant"
            body={amount}
            bodyType="body-large"
            bodyColor="onSurface"
            trackingId={`ri-single-step-coverage-item-${place}`}
          />
        ))}
        <Button
          type="text"
          icon="clipboard-account-outline"
          text={t('viewPolicyDetails')}
          trackingId="ri-single-step-view-policy-button"
          onPress={() => router.navigate('/renters-insurance/buy/standard/policy-summary')}
          style={styles.details}
        />
      </View>
      <Text type="body-small" isCentred>
        <Trans
          t={t}
          i18nKey="additionalCoverageNote"
          components={[
            <PhoneNumberLink
              key="phone"
              textType="body-small"
              trackingId="ri-single-step-edit-coverage-phone-link"
            />,
          ]}
        />
      </Text>
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  section: { gap: theme.spacing.sm },
  card: {
    borderWidth: 1,
    borderColor: theme.colors.outlineVariant,
    borderRadius: theme.shape.corner.md,
    backgroundColor: theme.colors.containerLowest,
    paddingVertical: theme.spacing.xs,
  },
  details: { alignSelf: 'center' },
}));
