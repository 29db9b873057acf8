import { ActionSheet, Button, Heading, Text } from 'design-system';
import { useTranslation } from 'react-i18next';
import { useOpenUrl } from '@/shared/navigation/use-open-url';
import { BESTEGG_LOGIN_URL } from './flexible-rent';

/** Leads to the lender's own site, where residents pay what is left. */
export function BestEggUnavailableSheet() {
  const { t } = useTranslation('payments', { keyPrefix: 'besteggUnavailableSheet' });
  const { openUrl } = useOpenUrl();
  return (
    <ActionSheet aria-label={t('title')}>
      <Heading isCentred>{t('title')}</Heading>
      <Text type="body-large">{t('body')}</Text>
      <Button
        type="outlined"
        text={t('buttonText')}
        role="link"
        trackingId="bestegg-unavailable-action-button"
        onPress={() => openUrl(BESTEGG_LOGIN_URL)}
      />
    </ActionSheet>
  );
}
