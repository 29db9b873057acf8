import { AlertBanner } from 'design-system';
import { useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useComeIntoSight } from '@/shared/forms/form-failure';
import { callServiceDesk } from '../../coverage/help/service-desk';
import type { BuyFlowStepName } from '../purchase-names';

type BuyFlowAlertBannerProps = {
  text: string;
  /** The step in which somebody at the service desk can help: the resident can call them. */
  stepName?: BuyFlowStepName;
  /** The policy that is in the way: the resident can look at it. */
  policyId?: string;
};

/** Says what keeps a policy from being bought, and leads on from there. */
export function BuyFlowAlertBanner({ text, stepName, policyId }: BuyFlowAlertBannerProps) {
  const { t } = useTranslation('rentersInsurance');
  const router = useRouter();
  const call = stepName && {
    text: t('navigation.call'),
    trackingId: `ri-${stepName}-error-alert-call-button`,
    onPress: callServiceDesk,
  };
  const look = policyId && {
    text: t('singleStepBuyFlow.viewPolicyDetails'),
    trackingId: 'ri-policy-on-file-button',
    onPress: () => router.navigate(`/renters-insurance/policies/${policyId}`),
  };
  return (
    <View ref={useComeIntoSight(text)}>
      <AlertBanner
        text={text}
        icon="alert-outline"
        action={look || call || undefined}
        linkLength={look ? 'long' : undefined}
      />
    </View>
  );
}
