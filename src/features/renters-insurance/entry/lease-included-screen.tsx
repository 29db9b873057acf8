import { useRouter } from 'expo-router';
import { Trans, useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { ButtonFooter, Heading, ListItemV2, Text } from 'design-system';
import { formatCurrencyWithMinimalPrecision } from '@/shared/money/format-currency';
import { Page } from '@/shared/page/page';
import { DismissTo } from '@/shared/navigation/dismiss-to';
import { InsurancePicture } from '../coverage/controls/insurance-picture';
import { useOccupancyCoverage } from '../coverage/use-occupancy-coverage';
import { useOptimalGroupPolicy } from '../coverage/use-optimal-group-policy';
import { useOnboardingStep } from '../coverage/use-update-onboarding';
import { InsurancePage } from '../coverage/insurance-page';

/** For leases that include insurance: what it covers. Others have nothing here. */
export function LeaseIncludedScreen() {
  const { t } = useTranslation('rentersInsurance');
  const coverage = useOccupancyCoverage();
  const isIncluded = coverage?.leaseEnabledInsuranceAllowed;
  const policy = useOptimalGroupPolicy({ pause: !isIncluded });
  return (
    <InsurancePage
      title={isIncluded ? t('corvantaInsuranceServices') : ''}
      StickyFooterComponent={isIncluded && policy && <Footer />}
      testID="ri-lease-enabled-info-page"
    >
      {coverage && !isIncluded && <DismissTo href="/onboarding" />}
      {isIncluded && <LeaseIncluded policy={policy} />}
    </InsurancePage>
  );
}

function LeaseIncluded({ policy }: { policy: ReturnType<typeof useOptimalGroupPolicy> }) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'leriEducation' });
  useOnboardingStep();
  if (!policy) return null;

  const values = {
    liabilityAmount: formatCurrencyWithMinimalPrecision(policy.liabilityAmount),
    personalPropertyAmount: formatCurrencyWithMinimalPrecision(policy.contentLimit),
    lossOfUseAmount: formatCurrencyWithMinimalPrecision(policy.lossOfUse),
  };
  const monthlyPremiumAmount = formatCurrencyWithMinimalPrecision(policy.monthlyPremiumAmount);
  return (
    <Page.ContextScrollView contentContainerStyle={styles.content}>
      <InsurancePicture
        name="shield.svg"
        testID="ri-leri-shield-svg"
        style={{ width: 50, height: 50 }}
      />
      <View style={styles.texts}>
        <Heading type="headline-medium" isCentred>
          {t('title')}
        </Heading>
        <Text type="body-large" isCentred>
          {t('body', { monthlyPremiumAmount })}
        </Text>
      </View>
      <View role="list">
        {coverages.map(({ key, icon, trackingId }) => (
          <ListItemV2
            key={key}
            role="listitem"
            leadingElement={icon}
            leadingIconColor="primary"
            title={
              <Text type="title-medium">
                <Trans
                  t={t}
                  i18nKey={key}
                  values={values}
                  components={{ bold: <Text weight="bold" /> }}
                />
              </Text>
            }
            trackingId={trackingId}
          />
        ))}
      </View>
    </Page.ContextScrollView>
  );
}

const coverages = [
  {
    key: 'liabilityProtection',
    icon: 'fire-extinguisher',
    trackingId: 'ri-leri-coverage-liability-protection',
  },
  {
    key: 'personalBelongings',
    icon: 'sofa',
    trackingId: 'ri-leri-coverage-personal-belongings',
  },
  { key: 'lossOfUse', icon: 'home-city', trackingId: 'ri-leri-coverage-loss-of-use' },
] as const;

function Footer() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'leriEducation' });
  const router = useRouter();
  return (
    <ButtonFooter type="stacked">
      <Text isCentred>{t('ownPolicy')}</Text>
      <ButtonFooter.Button
        text={t('continue')}
        trackingId="ri-leri-education-continue-button"
        onPress={() => router.back()}
      />
    </ButtonFooter>
  );
}

const styles = StyleSheet.create((theme) => ({
  content: { flexGrow: 1, alignItems: 'center', gap: theme.spacing.lg },
  texts: { gap: theme.spacing.sm },
}));
