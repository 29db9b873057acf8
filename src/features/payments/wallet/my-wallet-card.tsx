import { Applet, Card, ListItemV2, SkeletonText } from 'design-system';
import { useTranslation } from 'react-i18next';
import { useFeatures } from '@/shared/residency/use-features';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { canPayOnline, myWalletCardQuery } from '../payment-settings';

/** Leads from the account to the wallet, where there is one. */
export function MyWalletCard() {
  const { t } = useTranslation('account');
  const { data: flags, fetching } = useFeatures(['wallet']);
  const { data, isLoading } = useHomeAnswer(myWalletCardQuery);
  if (fetching || (flags?.wallet && isLoading)) {
    // Keeps the place, so that nothing below moves away under a thumb.
    return (
      <Card padding="none">
        <ListItemV2 title={<SkeletonText type="title" />} />
      </Card>
    );
  }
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
