import { SkeletonText } from 'design-system';
import { Redirect } from 'expo-router';
import { useAnswer } from '@/shared/api/use-answer';
import { useFeatures } from '@/shared/residency/use-features';
import { useResidencyId } from '@/shared/session/session-hooks';
import { HomeErrorCard } from '../home-error-card';
import { paymentSettings } from '../payment-settings';
import { MyWalletLoader } from './my-wallet-loader';

/** Learns whether this home has a wallet. Once that is known, the wallet stays while it is asked again. */
export function MyWalletFeatureLoader() {
  const { data: flags, error } = useFeatures(['wallet', 'save_card_from_listings']);
  const { data, failure } = useAnswer({
    query: paymentSettings,
    variables: { residencyId: useResidencyId() },
  });

  if (error || failure) {
    return <HomeErrorCard errorText="There was an error fetching your payment settings" />;
  }
  if (!flags || !data) return <SkeletonText lines={2} testID="skeletonText" />;
  if (!flags.wallet || !data.paymentSettings?.paymentsEnabled) return <Redirect href="/payments" />;
  return <MyWalletLoader showFromRentalApplication={flags.save_card_from_listings} />;
}
