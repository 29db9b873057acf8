import { useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { useTaskWriter } from '@/shared/residency/move-in-task-writer';
import { OnboardingHubCard } from '../hub/onboarding-hub-card';
import type { TaskCardProps } from '../hub/task-cards';
import { DocumentsIcon } from '../hub/task-icons';
import { statusIcons } from '../hub/task-status-icons';

export function DocumentsStep({ onboardingFlowStep: { name, status } }: TaskCardProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'onboardingHubCard' });
  const router = useRouter();
  const writeTask = useTaskWriter();
  return (
    <OnboardingHubCard
      title={t('Documents')}
      Icon={DocumentsIcon}
      trackingId={`onboarding-hub-card-${name}`}
      {...statusIcons[status]}
      onPress={() => {
        void writeTask('documentsOpened');
        router.navigate('/onboarding/documents');
      }}
    />
  );
}
