import { Text } from 'design-system';
import { useTranslation } from 'react-i18next';

export function SingleStepConfirmationScreen() {
  const { t } = useTranslation('rentersInsurance');
  return <Text type="headline-small">{t('steps.confirmation.title')}</Text>;
}
