import { useTranslation } from 'react-i18next';
import { OnboardingHubCard } from '../hub/onboarding-hub-card';
import type { TaskCardProps } from '../hub/task-cards';
import { SignLeaseIcon } from '../hub/task-icons';
import { done } from '../hub/task-status-icons';
import { leaseStatus } from './lease-status';
import { useLeasePage } from './use-lease-page';

export function LeaseAgreementStep({
  onboardingFlowStep: { name, actionRequired },
  leaseDocument,
}: TaskCardProps) {
  const { t } = useTranslation('onboarding');
  const { openLease, isOpening } = useLeasePage();
  const status = leaseStatus(leaseDocument, !actionRequired);
  return (
    <OnboardingHubCard
      title={t('onboardingHubCard.LeaseAgreement')}
      status={status && t(`leaseAgreementDetail.${status}`)}
      Icon={SignLeaseIcon}
      trackingId={`onboarding-hub-card-${name}`}
      {...(!actionRequired && done)}
      isOpening={isOpening}
      onPress={() => {
        if (leaseDocument) void openLease(leaseDocument.id);
      }}
    />
  );
}
