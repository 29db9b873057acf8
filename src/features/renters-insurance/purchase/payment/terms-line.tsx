import { Text } from 'design-system';
import type { Href } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { TrackedLink } from '../../coverage/controls/tracked-link';

/** What a resident agrees to with "Purchase". */
export function TermsLine({ href, trackingId }: { href: Href; trackingId: string }) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.paymentInformation' });
  return (
    <Text isCentred testID="ri-terms-and-conditions">
      {t('termsAndConditionsLabel')}{' '}
      <TrackedLink href={href} trackingId={trackingId}>
        <Text color="primaryText">{t('termsAndConditionsLink')}</Text>
      </TrackedLink>
    </Text>
  );
}
