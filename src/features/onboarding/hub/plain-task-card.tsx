import type { ComponentType } from 'react';
import { useTranslation } from 'react-i18next';
import type { SvgProps } from 'react-native-svg';
import { OnboardingHubCard } from './onboarding-hub-card';
import type { TaskCardProps } from './task-cards';
import { SecurityDepositIcon } from './task-icons';
import { marks } from './task-marks';

/** A task that can't be done in the app yet: what it is, and how far it has come. */
export function PlainTaskCard({ onboardingFlowStep: { name, status } }: TaskCardProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'onboardingHubCard' });
  const faces: Record<string, [title: string, Icon: ComponentType<SvgProps>] | undefined> = {
    SecurityDeposit: [t('SecurityDeposit'), SecurityDepositIcon],
  };
  const face = faces[name];
  if (!face) return null;
  return (
    <OnboardingHubCard
      title={face[0]}
      Icon={face[1]}
      trackingId={`onboarding-hub-card-${name}`}
      {...marks[status]}
    />
  );
}
