import { useRouter, useSegments } from 'expo-router';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Dialog } from 'design-system';
import { useSingleRun } from '@/shared/hooks/use-single-run';
import { useBuyFlowStore } from '../buy-flow-store';
import { BuyFlowStepName } from '../purchase-names';
import { useBuyFlow } from '../flow/buy-flow-provider';
import { useDeleteBuyFlow } from '../flow/use-delete-buy-flow';

/** Asks a returning resident whether to continue the saved purchase or start over. */
export function ContinueBuyFlowDialog() {
  const { t } = useTranslation('rentersInsurance', {
    keyPrefix: 'components.continueBuyFlowDialog',
  });
  const router = useRouter();
  const [buyFlow, reload] = useBuyFlow();
  const deleteBuyFlow = useDeleteBuyFlow();
  const [isAnswered, setIsAnswered] = useState(false);

  const segments = useSegments() as string[];
  const isOnTheWay = segments.at(-1) === 'buy' || segments.includes('+not-found');
  const isAsked =
    buyFlow?.isReturningProspect === true &&
    buyFlow.stepName !== BuyFlowStepName.PropertyInformation;

  const { run: startOver, isRunning } = useSingleRun(async () => {
    if (!(await deleteBuyFlow())) return;
    setIsAnswered(true);
    useBuyFlowStore.getState().setShowInterstitial(false);
    router.replace('/renters-insurance/buy');
    reload();
  });

  return (
    <Dialog
      visible={isAsked && !isOnTheWay && !isAnswered}
      headerTitle={t('welcomeBack')}
      description={t('pickUpWhereLeftOff')}
      actions={[
        {
          label: t('continue'),
          type: 'filled',
          isDisabled: isRunning,
          trackingId: 'ri-continue-buy-flow-continue-button',
          onPress: () => setIsAnswered(true),
        },
        {
          label: t('startOver'),
          type: 'text-destructive',
          isDisabled: isRunning,
          trackingId: 'ri-continue-buy-flow-start-over-button',
          onPress: () => void startOver(),
        },
      ]}
    />
  );
}
