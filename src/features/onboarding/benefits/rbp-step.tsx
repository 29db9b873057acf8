import { useTranslation } from 'react-i18next';
import { DisabledLeaseStep, OnboardingHubCard } from '../hub/onboarding-hub-card';
import type { TaskCardProps } from '../hub/task-cards';
import { RbpIcon } from '../hub/task-icons';
import { done } from '../hub/task-status-icons';
import { useBenefitsPage } from './use-benefits-page';

/** The benefits come before the lease: until that is offered, its place is kept below. */
export function RbpStep({
  onboardingFlowStep: { name, status },
  onboardingFlowSteps,
  ...hub
}: TaskCardProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'onboardingHubCard' });
  const { openBenefits, isOpen } = useBenefitsPage(hub);
  return (
    <>
      <OnboardingHubCard
        title={t('Rbp')}
        Icon={RbpIcon}
        trackingId={`onboarding-hub-card-${name}`}
        {...(status === 'Complete' && done)}
        disabled={isOpen}
        onPress={openBenefits}
      />
      {onboardingFlowSteps.every((step) => step.name !== 'LeaseAgreement') && <DisabledLeaseStep />}
    </>
  );
}
