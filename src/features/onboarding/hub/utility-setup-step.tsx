import { useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { useClient } from 'urql';
import { acknowledgement } from '@/features/utilities/concierge/acknowledgement';
import { useCallBooking } from '@/features/utilities/concierge/call-booking';
import { useConciergeCall } from '@/features/utilities/concierge/use-concierge-call';
import { UtilitySetupStepQuery } from '@/features/utilities/documents';
import { ProblemError } from '@/shared/api/read-answer';
import { useSendOrThrow } from '@/shared/outbox/use-send-or-throw';
import { useOnboardingSettings } from '@/shared/residency/use-onboarding-settings';
import { useResidencyId } from '@/shared/session/session-hooks';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { UpdateOnboardingFlowStep, type OnboardingFlowStep } from '../move-in-tasks';
import { onboardingErrorOf } from '../use-update-onboarding-status';
import { OnboardingHubCard, OnboardingHubCardSkeleton } from './onboarding-hub-card';
import type { TaskCardProps } from './task-cards';
import { UtilitiesIcon } from './task-icons';
import { conciergeCard, utilitiesCard } from './utilities-card';

type ContentProps = { onboardingFlowStep: OnboardingFlowStep };

/** The card of the utilities: some properties offer a concierge who sets them up. */
export function UtilitySetupStep({ onboardingFlowStep }: TaskCardProps) {
  const { isLoading, conciergeEnabled } = useOnboardingSettings();
  if (isLoading) return <OnboardingHubCardSkeleton />;
  const Content = conciergeEnabled ? UtilitySetupStepContentConcierge : UtilitySetupStepContent;
  return <Content onboardingFlowStep={onboardingFlowStep} />;
}

function UtilitySetupStepContent({ onboardingFlowStep: task }: ContentProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'onboardingHubCard' });
  const router = useRouter();
  const { counts } = useUtilityCounts();
  const begin = useBeginTask(task, counts);
  return (
    <UtilitiesCard
      task={task}
      title={t('UtilitySetup')}
      content={utilitiesCard(statusOf(task, counts))}
      counts={counts}
      onPress={() => {
        begin();
        router.navigate('/onboarding/utilities');
      }}
    />
  );
}

function UtilitySetupStepContentConcierge({ onboardingFlowStep: task }: ContentProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'onboardingHubCard' });
  const router = useRouter();
  const { counts, ...counting } = useUtilityCounts({ asksOnFocus: true });
  const { call, partner, isBooked, ...calling } = useConciergeCall({ asksOnFocus: true });
  useCallBooking();
  const begin = useBeginTask(task, counts);

  const hasProviders = counts !== undefined && counts.providersCount > 0;
  const open = () => {
    const isListNext = hasProviders && isBooked;
    if (isListNext) begin();
    router.navigate(isListNext ? '/onboarding/utilities' : '/onboarding/utilities/intro');
  };
  const acknowledging = useSendOrThrow(acknowledgement, {
    onArrived: open,
    errorOf: onboardingErrorOf,
  });
  if (!counting.isKnown || !calling.isKnown || !partner.initialized) {
    const isLoading = counting.isLoading || calling.isLoading || partner.fetching;
    if (isLoading) return <OnboardingHubCardSkeleton />;
    // The list is in reach whatever can't be loaded about the concierge.
    return <UtilitySetupStepContent onboardingFlowStep={task} />;
  }

  const isCallAcknowledged = Boolean(call?.acknowledgedAt) && !partner.hasKickflipScheduled;
  return (
    <UtilitiesCard
      task={task}
      title={t('UtilitySetupConcierge')}
      content={conciergeCard(statusOf(task, counts), {
        hasProviders,
        isCallBooked: isBooked,
        isCallAcknowledged,
      })}
      counts={counts}
      isOpening={acknowledging.isSending}
      onPress={() => {
        if (call && !call.acknowledgedAt) acknowledging.send({ id: call.id });
        else open();
      }}
    />
  );
}

type Counts = ReturnType<typeof useUtilityCounts>['counts'];

function useUtilityCounts(options?: { asksOnFocus: boolean }) {
  const { data, failure, isLoading } = useHomeAnswer(UtilitySetupStepQuery, options);
  return {
    counts: data?.residentUtilityProviders,
    /** The server has counted, or said that it can't. */
    isKnown: data !== undefined || failure instanceof ProblemError,
    isLoading,
  };
}

/**
 * When all utilities were confirmed before the server marked the task as begun, it says "InProgress" for
 * good: it counts as complete.
 */
const statusOf = ({ status, actionRequired }: OnboardingFlowStep, counts: Counts) =>
  status === 'InProgress' && !actionRequired && counts?.notCompletedCount === 0
    ? 'Complete'
    : status;

/**
 * The first press marks the task as begun, without waiting: if that is lost, the next press does it. It also
 * corrects a task that is still required although nothing is left to confirm.
 */
function useBeginTask({ id, status, actionRequired }: OnboardingFlowStep, counts: Counts) {
  const client = useClient();
  const residencyId = useResidencyId();
  const { obligatedUtilitiesRequired } = useOnboardingSettings();
  const isDue = obligatedUtilitiesRequired && counts?.notCompletedCount !== 0;
  return () => {
    if (!actionRequired || (status === 'InProgress' && isDue)) return;
    const changes = { id, residencyId, status: 'InProgress', actionRequired: isDue } as const;
    void client.mutation(UpdateOnboardingFlowStep, changes).toPromise();
  };
}

type UtilitiesCardProps = {
  task: OnboardingFlowStep;
  title: string;
  content: ReturnType<typeof conciergeCard>;
  counts: Counts;
  isOpening?: boolean;
  onPress: () => void;
};

function UtilitiesCard({ task, content, counts, ...card }: UtilitiesCardProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities' });
  const { status, ...trailing } = { status: undefined, ...content };
  const texts = {
    callScheduled: () => t('callScheduled'),
    stillNeeded: () =>
      counts &&
      t('stillNeeded', { notCompleted: counts.notCompletedCount, total: counts.providersCount }),
  };
  return (
    <OnboardingHubCard
      {...card}
      {...trailing}
      status={status && texts[status]()}
      Icon={UtilitiesIcon}
      trackingId={`onboarding-hub-card-${task.name}`}
    />
  );
}
