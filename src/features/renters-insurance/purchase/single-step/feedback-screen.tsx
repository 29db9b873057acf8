import { Text } from 'design-system';
import { useTranslation } from 'react-i18next';

export function SingleStepFeedbackScreen() {
  const { t } = useTranslation('rentersInsurance');
  return <Text type="headline-small">{t('feedback.header')}</Text>;
}
