import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { Page } from '@/shared/page/page';
import { pageStyles } from '@/shared/page/page-styles';
import { MyWalletFeatureLoader } from './my-wallet-feature-loader';

/** The same page in two places: each has its own name. */
const Wallet = ({ testID }: { testID: string }) => {
  const { t } = useTranslation('payments', { keyPrefix: 'myWallet' });
  return (
    <Page header={{ title: t('title') }} hideFeedbackFab testID={testID}>
      <View style={pageStyles.belowTitle}>
        <MyWalletFeatureLoader />
      </View>
    </Page>
  );
};

export const PaymentsWallet = () => <Wallet testID="payments-wallet-screen" />;
export const AccountWallet = () => <Wallet testID="account-wallet-screen" />;
