import { Applet } from 'design-system';
import { useTranslation } from 'react-i18next';
import { useFeatures } from '@/shared/residency/use-features';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { canPayOnline, myWalletCardQuery } from '../payment-settings';

/** Leads from the account to the wallet, where there is one. */
export function MyWalletCard() {
  const { t } = useTranslation('account');
  const { data: flags } = useFeatures(['wallet']);
  const { data } = useHomeAnswer(myWalletCardQuery, { isUrgent: false });
  if (!flags?.wallet || !canPayOnline(data?.paymentSettings)) return null;
  return (
    <Applet
      header={t('wallet')}
      icon="cash-multiple"
      href="/account/wallet"
      trackingId="open-my-wallet"
    />
  );
}
