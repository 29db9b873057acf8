import { SkeletonText } from 'design-system';
import { usePathname, useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { useFeatures } from '@/shared/residency/use-features';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { HomeErrorCard } from '../home-error-card';
import { canPayOnline, paymentSettings } from '../payment-settings';
import { MyWalletLoader } from './my-wallet-loader';

/** Learns whether this home has a wallet. Once that is known, the wallet stays while it is asked again. */
export function MyWalletFeatureLoader() {
  const { t } = useTranslation('payments', { keyPrefix: 'myWallet' });
  const { data: flags, fetching } = useFeatures(['wallet', 'save_card_from_listings']);
  const { data, failure } = useHomeAnswer(paymentSettings, { inParts: true });
  const isPayingOnline = canPayOnline(data?.paymentSettings);

  if (failure || (data && isPayingOnline === undefined)) {
    return <HomeErrorCard errorText={t('settingsError')} />;
  }
  if (fetching || !data) return <SkeletonText lines={2} testID="skeletonText" />;
  if (!flags?.wallet || !isPayingOnline) return <NoWallet />;
  return <MyWalletLoader showFromRentalApplication={flags.save_card_from_listings} />;
}

/**
 * Leads to the payments. In the account's tab the wallet is closed first, or that tab would open with it
 * again.
 */
function NoWallet() {
  const router = useRouter();
  const isInAccount = usePathname().startsWith('/account');
  useFocusEffect(() => {
    if (isInAccount) router.dismissTo('/account');
    router.dismissTo('/payments');
  }, [router, isInAccount]);
  return null;
}
