import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { OnboardingHubCard, OnboardingHubCardSkeleton } from '../hub/onboarding-hub-card';
import type { TaskCardProps } from '../hub/task-cards';
import { SecurityDepositIcon } from '../hub/task-icons';
import { getGateDisplayState } from './gate-display-state';
import { useChargesPage } from './use-charges-page';
import { useGoodFundsGateStatus } from './use-good-funds-gate-status';

/** The card of the move-in charges: whether something is due, and when. */
export function SecurityDepositStep({
  onboardingFlowStep: task,
  reexecuteOnboardingFlowStepsQuery: readTasksAgain,
  onError,
}: TaskCardProps) {
  const { t } = useTranslation('onboarding');
  const { status, error, fetching, ...gate } = useGoodFundsGateStatus();
  const { openCharges, isOpening } = useChargesPage();

  const tellHub = useEffectEvent(onError);
  useEffect(() => tellHub('securityDepositErrorMessage', error), [error]);
  useEffect(() => {
    // What has been paid may have done the task.
    if (status) void readTasksAgain();
  }, [status, readTasksAgain]);
  if (fetching) return <OnboardingHubCardSkeleton />;

  const { subtext, ...trailing } = getGateDisplayState(
    { ...gate, gateStatus: status, actionRequired: task.actionRequired },
    t,
  );
  return (
    <OnboardingHubCard
      title={t(
        `onboardingHubCard.${gate.gatingActive ? 'SecurityDepositPayment' : 'SecurityDeposit'}`,
      )}
      status={subtext}
      Icon={SecurityDepositIcon}
      trackingId={`onboarding-hub-card-${task.name}`}
      {...trailing}
      isOpening={isOpening}
      onPress={openCharges}
    />
  );
}
