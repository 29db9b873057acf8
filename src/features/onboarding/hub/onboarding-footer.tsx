/*
 * Offers one of two buttons that end the hub by sending CONTINUE to the onboarding router. They
 * differ in the onboardingStatus they send: finishing sends 'Complete' at once, while skipping
 * sends 'Bypassed' and asks in a dialog first.
 */
import { Button, Dialog } from 'design-system';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useOnboardingRouter } from '../router/onboarding-router-context';

/** The way out of the tasks: on to the new home, or past what is left. */
export const OnboardingFooter = ({ way }: { way: 'finish' | 'skip' }) =>
  way === 'finish' ? <FinishButton /> : <SkipButton />;

function FinishButton() {
  const { t } = useTranslation('onboarding', { keyPrefix: 'onboardingHub' });
  const { router } = useOnboardingRouter();
  return (
    <Button
      text={t('complete')}
      trackingId="finish-move-in-steps"
      onPress={() => router.send({ type: 'CONTINUE', value: { onboardingStatus: 'Complete' } })}
    />
  );
}

/**
 * The outlined button only opens the dialog. Nothing reaches the router until the resident
 * confirms there, so a press by mistake has no effect on the onboarding.
 */
function SkipButton() {
  const { t } = useTranslation('onboarding', { keyPrefix: 'onboardingHub' });
  const { router } = useOnboardingRouter();
  const [isAsking, setIsAsking] = useState(false);
  return (
    <>
      <Button
        type="outlined"
        text={t('skip')}
        trackingId="skip-move-in-steps"
        onPress={() => setIsAsking(true)}
      />
      <Dialog
        visible={isAsking}
        headerTitle={t('skipDialogHeaderTitle')}
        description={t('skipDialogDescription')}
        actions={[
          {
            label: t('continueAndSkip'),
            type: 'text-destructive',
            trackingId: 'skip-dialog-continue-and-skip-button',
            onPress: () =>
              router.send({ type: 'CONTINUE', value: { onboardingStatus: 'Bypassed' } }),
          },
          {
            label: t('goBack'),
            trackingId: 'skip-dialog-go-back-button',
            // Going back just hides the dialog; no event is sent and the resident stays on the
            // hub.
            onPress: () => setIsAsking(false),
          },
        ]}
      />
    </>
  );
}
