import { useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { useClient } from 'urql';
import { useSingleRun } from '@/shared/hooks/use-single-run';
import { useIsInFront } from '@/shared/navigation/use-when-in-front';
import { useResidencyId } from '@/shared/session/session-hooks';
import { OnboardingHubCard } from '../hub/onboarding-hub-card';
import type { TaskCardProps } from '../hub/task-cards';
import { DocumentsIcon } from '../hub/task-icons';
import { statusIcons } from '../hub/task-status-icons';
import { UpdateOnboardingFlowStep } from '../move-in-tasks';

export function DocumentsStep({
  onboardingFlowStep: { id, name, status, actionRequired },
}: TaskCardProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'onboardingHubCard' });
  const client = useClient();
  const router = useRouter();
  const residencyId = useResidencyId();
  const isInFront = useIsInFront();

  const { run, isRunning } = useSingleRun(async () => {
    if (actionRequired && status !== 'InProgress') {
      // Opening the documents is enough to go on with the move-in. If this request takes too long or is lost,
      // the next press sends it again.
      const begun = { id, residencyId, status: 'InProgress', actionRequired: false } as const;
      await client.mutation(UpdateOnboardingFlowStep, begun, { timeLimitMs: 5_000 }).toPromise();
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
      onPress={() => void run()}
    />
  );
}
