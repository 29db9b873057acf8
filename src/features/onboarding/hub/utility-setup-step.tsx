import { useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { acknowledgement } from '@/features/utilities/concierge/acknowledgement';
import { useConciergeCall } from '@/features/utilities/concierge/use-concierge-call';
import {
  UtilitySetupStepConciergeQuery,
  UtilitySetupStepQuery,
  type UtilityCounts,
} from '@/features/utilities/documents';
import { useSendOrThrow } from '@/shared/outbox/use-send-or-throw';
import { useOnboardingSettings } from '@/shared/residency/use-onboarding-settings';
import { useTaskWriter } from '@/shared/residency/move-in-task-writer';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import type { OnboardingFlowStep } from '../move-in-tasks';
import { onboardingErrorOf } from '../use-update-onboarding-status';
import { OnboardingHubCard, OnboardingHubCardSkeleton } from './onboarding-hub-card';
import type { TaskCardProps } from './task-cards';
import { UtilitiesIcon } from './task-icons';
import { conciergeCard, utilitiesCard } from './utilities-card';

type ContentProps = { onboardingFlowStep: OnboardingFlowStep };

/** The card of the utilities: some properties offer a concierge who sets them up. */
export function UtilitySetupStep({ onboardingFlowStep }: TaskCardProps) {
  const { isAnswered, conciergeEnabled } = useOnboardingSettings();
  if (!isAnswered) return <OnboardingHubCardSkeleton />;
  const Content = conciergeEnabled ? UtilitySetupStepContentConcierge : UtilitySetupStepContent;
  return <Content onboardingFlowStep={onboardingFlowStep} />;
}

function UtilitySetupStepContent({ onboardingFlowStep: task }: ContentProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'onboardingHubCard' });
  const router = useRouter();
  const { data } = useHomeAnswer(UtilitySetupStepQuery);
  const writeTask = useTaskWriter();
  return (
    <UtilitiesCard
      task={task}
      title={t('UtilitySetup')}
      content={utilitiesCard(task.status)}
      counts={data?.residentUtilityProviders}
      onPress={() => {
        writeTask('utilitiesOpened');
        router.navigate('/onboarding/utilities');
      }}
    />
  );
}

function UtilitySetupStepContentConcierge({ onboardingFlowStep: task }: ContentProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'onboardingHubCard' });
  const router = useRouter();
  const { data } = useHomeAnswer(UtilitySetupStepConciergeQuery, {
    asksOnFocus: true,
    inParts: true,
  });
  const { residentUtilityProviders: utilities, scheduledConciergeCall } = data ?? {};
  const counts = utilities?.__typename === 'ResidentUtilityProviders' ? utilities : undefined;
  const call =
    scheduledConciergeCall?.__typename === 'ScheduledConciergeCallType'
      ? scheduledConciergeCall
      : undefined;
  const { partner, isBooked } = useConciergeCall(call);
  const writeTask = useTaskWriter();

  const hasProviders = counts !== undefined && counts.providersCount > 0;
  const open = () => {
    const isListNext = hasProviders && isBooked;
    if (isListNext) writeTask('utilitiesOpened');
    router.navigate(isListNext ? '/onboarding/utilities' : '/onboarding/utilities/intro');
  };
  const acknowledging = useSendOrThrow(acknowledgement, {
    onArrived: open,
    errorOf: onboardingErrorOf,
  });
  if (!data || !partner.initialized) return <OnboardingHubCardSkeleton />;

  const isCallAcknowledged = Boolean(call?.acknowledgedAt) && !partner.hasKickflipScheduled;
  return (
    <UtilitiesCard
      task={task}
      title={t('UtilitySetupConcierge')}
      content={conciergeCard(task.status, {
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

type UtilitiesCardProps = {
  task: OnboardingFlowStep;
  title: string;
  content: ReturnType<typeof conciergeCard>;
  counts?: UtilityCounts;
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
