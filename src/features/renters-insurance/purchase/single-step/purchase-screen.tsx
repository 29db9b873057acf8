import { Text } from 'design-system';
import { useTranslation } from 'react-i18next';

export function PurchaseScreen() {
  const { t } = useTranslation('rentersInsurance');
  return <Text type="headline-small">{t('singleStepBuyFlow.purchaseTitle')}</Text>;
}
