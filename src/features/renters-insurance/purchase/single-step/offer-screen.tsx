import { Text } from 'design-system';
import { useTranslation } from 'react-i18next';

export function OfferScreen() {
  const { t } = useTranslation('rentersInsurance');
  return <Text type="headline-small">{t('singleStepBuyFlow.noRequirementHeadline')}</Text>;
}
