import type { Cache, OptimisticMutationResolver, UpdateResolver } from '@urql/exchange-graphcache';
import { randomUUID } from 'expo-crypto';
import type { ResultOf, VariablesOf } from 'gql.tada';
import type { CacheEntries } from '@/shared/api/cache-entries';
import { graphql } from '@/shared/api/graphql';
import {
  UtilitySetupStepQuery,
  type ScheduleConciergeCallMutation,
  type SubmitUtilityInfoMutation,
} from './documents';

/** What is saved shows at once wherever utilities are listed or counted: nobody has to ask for it. */
export const submitResidentUtilityInfoOptimistic: OptimisticMutationResolver<
  VariablesOf<typeof SubmitUtilityInfoMutation>
> = ({ input: { submission } }) => ({
  __typename: 'ResidentUtilitySubmission',
  id: randomUUID(),
  // Without one of the fields that a screen shows, that screen would ask the server.
  accountNumber: submission.accountNumber ?? null,
  serviceStartDate: submission.serviceStartDate ?? null,
  attachmentFileName: null,
  attachmentFileSize: null,
  completed: submission.completed,
});

/** Runs twice: on the expected answer, in a layer that goes with the real one, and then on that. */
export const submitResidentUtilityInfoUpdate: UpdateResolver<
  ResultOf<typeof SubmitUtilityInfoMutation>,
  VariablesOf<typeof SubmitUtilityInfoMutation>
> = ({ submitResidentUtilityInfo: answer }, { input }, cache) => {
  if (answer?.__typename !== 'ResidentUtilitySubmission') return;
  const { residencyId, submission } = input;
  const provider = { __typename: 'ResidentUtilityProvider', id: submission.providerId };
  cache.link(provider, 'residentSubmission', answer);

  const notCompletedCount = countOpen(cache, residencyId);
  if (notCompletedCount === undefined) return;
  cache.updateQuery({ query: UtilitySetupStepQuery, variables: { residencyId } }, (data) =>
    data?.residentUtilityProviders.__typename === 'ResidentUtilityProviders'
      ? { residentUtilityProviders: { ...data.residentUtilityProviders, notCompletedCount } }
      : data,
  );
  updateTask(cache, residencyId, notCompletedCount);
};

/**
 * Counts what is still to be confirmed. The answer has replaced the utility's former state by now, so the old
 * count can't simply go down by one.
 */
function countOpen(cache: Cache, residencyId: string): number | undefined {
  const list = cache.resolve('Query', 'residentUtilityProviders', { residencyId });
  const providers = typeof list === 'string' && cache.resolve(list, 'providers');
  if (!Array.isArray(providers)) return undefined;
  const isOpen = (provider: unknown) => {
    const submission = cache.resolve(provider as string, 'residentSubmission');
    return typeof submission !== 'string' || cache.resolve(submission, 'completed') !== true;
  };
  return providers.filter(isOpen).length;
}

const taskProgress = graphql(`
  fragment UtilitySetupProgress on OnboardingFlowStepType {
    __typename
    id
    status
    actionRequired
  }
`);

/** The move-in's task follows the count, as it does on the server. */
function updateTask(cache: Cache, residencyId: string, notCompletedCount: number) {
  const home = { residencyId };
  const list = cache.resolve('Query', 'onboardingFlowSteps', home);
  const tasks = typeof list === 'string' && cache.resolve(list, 'onboardingFlowSteps');
  const settings = cache.resolve('Query', 'residentOnboardingSettings', home);
  const isObligatory =
    typeof settings !== 'string' || cache.resolve(settings, 'obligatedUtilitiesRequired') !== false;
  for (const task of Array.isArray(tasks) ? tasks : []) {
    if (typeof task !== 'string' || cache.resolve(task, 'name') !== 'UtilitySetup') continue;
    cache.writeFragment(taskProgress, {
      __typename: 'OnboardingFlowStepType',
      id: String(cache.resolve(task, 'id')),
      status: notCompletedCount > 0 ? 'InProgress' : 'Complete',
      actionRequired: notCompletedCount > 0 && isObligatory,
    });
  }
}

/** A call that was just booked is the home's call. */
const scheduleConciergeCallUpdate: UpdateResolver<
  ResultOf<typeof ScheduleConciergeCallMutation>,
  { input: VariablesOf<typeof ScheduleConciergeCallMutation> }
> = ({ scheduleConciergeCall: call }, { input: { residencyId } }, cache) => {
  if (call?.__typename !== 'ScheduledConciergeCallType') return;
  cache.link('Query', 'scheduledConciergeCall', { residencyId }, call);
};

export const utilitiesCache: CacheEntries = {
  optimistic: {
    submitResidentUtilityInfo: submitResidentUtilityInfoOptimistic as OptimisticMutationResolver,
  },
  updates: {
    submitResidentUtilityInfo: submitResidentUtilityInfoUpdate as UpdateResolver,
    scheduleConciergeCall: scheduleConciergeCallUpdate as UpdateResolver,
  },
};
