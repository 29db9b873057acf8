import { ActionSheet, Button, Text } from 'design-system';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { useOpenUrl } from '@/shared/navigation/use-open-url';
import { besteggLoginUrl } from './flexible-rent';

/** Leads to the lender's own site, where residents pay what is left. */
export function BestEggUnavailableSheet() {
  const { t } = useTranslation('payments', { keyPrefix: 'besteggUnavailableSheet' });
  const { openUrl } = useOpenUrl();
  return (
    <ActionSheet aria-label={t('title')}>
      <Text type="headline-small" role="heading" style={styles.title}>
        {t('title')}
      </Text>
      <Text type="body-large">{t('body')}</Text>
      <Button
        type="outlined"
        text={t('buttonText')}
        role="link"
        trackingId="bestegg-unavailable-action-button"
        onPress={() => openUrl(besteggLoginUrl())}
      />
    </ActionSheet>
  );
}

const styles = StyleSheet.create({ title: { textAlign: 'center' } });
