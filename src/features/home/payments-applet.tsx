import { Applet, Divider } from 'design-system';
import { useTranslation } from 'react-i18next';
import { Charges } from '@/features/payments/charges/charges';

const config = { showUpcomingPayments: true };

export function PaymentsApplet() {
  const { t } = useTranslation('common');
  return (
    <Applet
      href="/payments"
      header={t('navigation.payments')}
      icon="cash-multiple"
      trackingId="payments-applet"
    >
      <Divider type="inset" />
      <Charges config={config} />
    </Applet>
  );
}
