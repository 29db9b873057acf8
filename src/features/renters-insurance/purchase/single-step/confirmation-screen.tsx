import { Heading, Icon } from 'design-system';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { EdgeToEdgeScrollView } from '../../coverage/controls/edge-to-edge-page';
import { useBuyFlowValue } from '../flow/buy-flow-form';
import { usePurchaseRecord } from '../flow/use-purchase-record';
import { useForgetPurchase } from '../payment/use-bind';
import { BuyFlowStepName } from '../purchase-names';
import { usePurchasedPolicyStore, type PurchasedPolicy } from '../purchased-policy-store';
import { BoughtPolicy, ConfirmationFooter, PolicyOnFile } from '../wizard/steps/confirmation';
import { singleStepRoute } from '../flow/steps';

export function SingleStepConfirmationScreen() {
  const policy = usePurchasedPolicyStore((state) => state.policy);
  return policy ? <Confirmation policy={policy} /> : <PolicyOnFile />;
}

function Confirmation({ policy }: { policy: PurchasedPolicy }) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.confirmation' });
  const firstName = useBuyFlowValue('policyholder.firstName');
  const forgetPurchase = useForgetPurchase();
  const record = usePurchaseRecord();
  // The confirmation has been shown, so a later purchase can begin, and begins anew.
  useEffect(() => {
    forgetPurchase();
    record().enter(BuyFlowStepName.Confirmation);
  }, [forgetPurchase, record]);
  return (
    <>
      <EdgeToEdgeScrollView enabled>
        <BoughtPolicy policy={policy}>
          <View style={styles.head}>
            <View style={styles.circle}>
              <Icon name="check" size={40} color="onSuccessContainer" />
            </View>
            <Heading isCentred>{t('covered', { firstName })}</Heading>
          </View>
        </BoughtPolicy>
      </EdgeToEdgeScrollView>
      <ConfirmationFooter feedbackRoute={singleStepRoute('feedback')} exitRoute="/onboarding" />
    </>
  );
}

const styles = StyleSheet.create((theme) => ({
  head: { alignItems: 'center', gap: theme.spacing.md },
  circle: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.shape.corner.full,
    backgroundColor: theme.colors.successContainer,
  },
}));
