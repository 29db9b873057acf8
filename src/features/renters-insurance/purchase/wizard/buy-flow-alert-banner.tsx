import { AlertBanner } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useComeIntoSight } from '@/shared/forms/form-failure';
import { callServiceDesk } from '../../coverage/help/service-desk';
import type { BuyFlowStepName } from '../purchase-names';

type BuyFlowAlertBannerProps = {
  text: string;
  stepName?: BuyFlowStepName;
  hideCallAction?: boolean;
};

/** Says what keeps a policy from being bought, and lets residents call who can help. */
export const BuyFlowAlertBanner = ({
  text,
  stepName,
  hideCallAction = false,
}: BuyFlowAlertBannerProps) => {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'navigation' });
  return (
    <View ref={useComeIntoSight(text)}>
      <AlertBanner
        text={text}
        icon="alert-outline"
        action={
          stepName && !hideCallAction
            ? {
                text: t('call'),
                trackingId: `ri-${stepName}-error-alert-call-button`,
                onPress: callServiceDesk,
              }
            : undefined
        }
      />
    </View>
  );
};
