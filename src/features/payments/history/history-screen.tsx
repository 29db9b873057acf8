import { useTranslation } from 'react-i18next';
import { OutdatedNotice } from '@/shared/page/outdated-notice';
import { Page } from '@/shared/page/page';
import { PaymentHistory } from './payment-history';

export function History() {
  const { t } = useTranslation('payments', { keyPrefix: 'paymentHistory' });
  return (
    <Page
      header={{ title: t('paymentHistory'), showHeader: true, installTitle: true }}
      hideFeedbackFab
      saysOutdatedItself
      testID="payments-history-screen"
    >
      <PaymentHistory />
      <OutdatedNotice />
    </Page>
  );
}
