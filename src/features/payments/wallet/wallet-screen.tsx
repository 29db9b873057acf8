import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Page } from '@/shared/page/page';
import { MyWalletFeatureLoader } from './my-wallet-feature-loader';

/** The same page in two places: each has its own name. */
const Wallet = ({ testID }: { testID: string }) => {
  const { t } = useTranslation('payments', { keyPrefix: 'myWallet' });
  return (
    <Page header={{ title: t('title') }} hideFeedbackFab testID={testID}>
      <View style={styles.wallet}>
        <MyWalletFeatureLoader />
      </View>
    </Page>
  );
};

export const PaymentsWallet = () => <Wallet testID="payments-wallet-screen" />;
export const AccountWallet = () => <Wallet testID="account-wallet-screen" />;

const styles = StyleSheet.create((theme) => ({ wallet: { marginTop: theme.spacing.md } }));
