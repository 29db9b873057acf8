import { useTranslation } from 'react-i18next';
import { Page } from '@/shared/page/page';
import { PaymentHistory } from './payment-history';

export function History() {
  const { t } = useTranslation('payments', { keyPrefix: 'paymentHistory' });
  return (
    <Page
      header={{ title: t('paymentHistory'), showHeader: true, installTitle: true }}
      hideFeedbackFab
      testID="payments-history-screen"
    >
      <PaymentHistory />
    </Page>
  );
}
