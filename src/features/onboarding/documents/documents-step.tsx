import { useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { useClient } from 'urql';
import { useSingleRun } from '@/shared/hooks/use-single-run';
import { useIsInFront } from '@/shared/navigation/use-when-in-front';
import { areTasksWritten, useTaskWriter } from '@/shared/residency/move-in-task-writer';
import { OnboardingHubCard } from '../hub/onboarding-hub-card';
import type { TaskCardProps } from '../hub/task-cards';
import { DocumentsIcon } from '../hub/task-icons';
import { statusIcons } from '../hub/task-status-icons';

export function DocumentsStep({
  onboardingFlowStep: { name, status, actionRequired },
}: TaskCardProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'onboardingHubCard' });
  const router = useRouter();
  const client = useClient();
  const isInFront = useIsInFront();
  const writeTask = useTaskWriter();
  const { run: open, isRunning } = useSingleRun(async () => {
    if (actionRequired && status !== 'InProgress') {
      writeTask('documentsOpened');
      await areTasksWritten(client);
    }
    if (isInFront()) router.navigate('/onboarding/documents');
  });
  return (
    <OnboardingHubCard
      title={t('Documents')}
      Icon={DocumentsIcon}
      trackingId={`onboarding-hub-card-${name}`}
      {...statusIcons[status]}
      isOpening={isRunning}
      onPress={() => void open()}
    />
  );
}
