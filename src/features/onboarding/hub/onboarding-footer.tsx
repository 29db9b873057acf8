import { Dialog } from 'design-system';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useWhen } from '@/shared/hooks/use-when';
import { WaitingButton } from '@/shared/page/waiting-button';
import { useOnboardingRouter } from '../router/onboarding-router-context';

type WayProps = {
  /** The tasks are those of before an absence: there may be others by now. */
  areOutdated: boolean;
};

/** The way out of the tasks: on to the new home, or past what is left. */
export const OnboardingFooter = ({ way, ...props }: WayProps & { way: 'finish' | 'skip' }) =>
  way === 'finish' ? <FinishButton {...props} /> : <SkipButton {...props} />;

/** Nobody leaves tasks that they haven't seen: the press waits for the server, and a new task takes it back. */
function useLeaveTasks(onboardingStatus: 'Complete' | 'Bypassed', { areOutdated }: WayProps) {
  const { router } = useOnboardingRouter();
  const [isLeaving, setIsLeaving] = useState(false);
  useWhen(isLeaving && !areOutdated, () => {
    setIsLeaving(false);
    router.send({ type: 'CONTINUE', value: { onboardingStatus } });
  });
  return { leave: () => setIsLeaving(true), isWaiting: isLeaving && areOutdated };
}

function FinishButton(props: WayProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'onboardingHub' });
  const { leave, isWaiting } = useLeaveTasks('Complete', props);
  return (
    <WaitingButton
      text={t('complete')}
      trackingId="finish-move-in-steps"
      isWaiting={isWaiting}
      onPress={leave}
    />
  );
}

function SkipButton(props: WayProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'onboardingHub' });
  const { leave, isWaiting } = useLeaveTasks('Bypassed', props);
  const [isAsking, setIsAsking] = useState(false);
  return (
    <>
      <WaitingButton
        isWaiting={isWaiting}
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
            onPress: () => {
              setIsAsking(false);
              leave();
            },
          },
          {
            label: t('goBack'),
            trackingId: 'skip-dialog-go-back-button',
            onPress: () => setIsAsking(false),
          },
        ]}
      />
    </>
  );
}
