import { Text } from 'design-system';
import type { Href } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { TrackedLink } from '../../controls/tracked-link';

/** What a resident agrees to with "Purchase". */
export function TermsLine({ href, trackingId }: { href: Href; trackingId: string }) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.paymentInformation' });
  return (
    <Text style={styles.line} testID="ri-terms-and-conditions">
      {t('termsAndConditionsLabel')}{' '}
      <TrackedLink href={href} trackingId={trackingId}>
        <Text color="primaryText">{t('termsAndConditionsLink')}</Text>
      </TrackedLink>
    </Text>
  );
}

const styles = StyleSheet.create({ line: { textAlign: 'center' } });
