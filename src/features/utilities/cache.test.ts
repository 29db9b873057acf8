import type { Client } from 'urql';
import { TenantOnboardingInformation } from '@/features/onboarding/move-in-tasks';
import { provideCacheEntries } from '@/shared/api/cache-entries';
import { ResidentOnboardingSettingsQuery } from '@/shared/residency/use-onboarding-settings';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { testSandbox } from '../../../sandbox/testing/test-sandbox';
import { utilitiesCache } from './cache';
import {
  OnboardingUtilitiesQuery,
  ScheduleConciergeCallMutation,
  ScheduledConciergeCallQuery,
  SubmitUtilityInfoMutation,
} from './documents';

const residencyId = 'residency-moving-in'; // Water is confirmed, electricity and gas aren't.
const cached = { requestPolicy: 'cache-only', skipUpgrade: true } as const;

const sandbox = testSandbox();
let client: Client;
beforeEach(async () => {
  provideCacheEntries(() => [utilitiesCache]);
  ({ client } = await signedInClient(sandbox, 'Moving in'));
});
afterEach(() => provideCacheEntries(() => []));

const load = async (
  ...queries: (typeof OnboardingUtilitiesQuery | typeof TenantOnboardingInformation)[]
) => {
  for (const query of queries)
    await client.query(query as typeof OnboardingUtilitiesQuery, { residencyId }).toPromise();
};
const submit = (utility: string, completed = true) =>
  client
    .mutation(SubmitUtilityInfoMutation, {
      input: {
        residencyId,
        submission: {
          providerId: `utility-moving-in-${utility}`,
          accountNumber: '4711',
          serviceStartDate: '2027-03-01',
          completed,
        },
      },
    })
    .toPromise();

/** What stands in the list, and in the hub. */
function shown() {
  const variables = { residencyId };
  const list = client.readQuery(OnboardingUtilitiesQuery, variables, cached)?.data
    ?.residentUtilityProviders;
  const hub = client.readQuery(TenantOnboardingInformation, variables, cached)?.data
    ?.onboardingFlowSteps;
  const task =
    hub?.__typename === 'OnboardingFlowStepsType' &&
    hub.onboardingFlowSteps.find(({ name }) => name === 'UtilitySetup');
  return {
    ...(list?.__typename === 'ResidentUtilityProviders' && {
      open: list.notCompletedCount,
      done: list.providers
        .filter(({ residentSubmission }) => residentSubmission?.completed)
        .map(({ utilityType }) => utilityType),
    }),
    ...(task && { task: task.status, isDue: task.actionRequired }),
  };
}

it('shows a confirmed utility at once in list, count and task, and counts it once', async () => {
  await load(OnboardingUtilitiesQuery, TenantOnboardingInformation);
  expect(shown()).toEqual({ open: 2, done: ['Water'], task: 'Pending', isDue: true });

  await sandbox.answer({ field: 'submitResidentUtilityInfo', delay: 50, times: 1 });
  const answer = submit('Gas');
  const withGas = { open: 1, done: ['Gas', 'Water'], task: 'InProgress', isDue: true };
  expect(shown()).toEqual(withGas);
  await answer;
  expect(shown()).toEqual(withGas);
  await submit('Gas');
  expect(shown()).toEqual(withGas);

  await submit('Electricity');
  expect(shown()).toMatchObject({ open: 0, task: 'Complete', isDue: false });
  await submit('Water', false);
  expect(shown()).toMatchObject({ open: 1, task: 'InProgress', isDue: true });
});

it('takes back what the server refuses', async () => {
  await load(OnboardingUtilitiesQuery, TenantOnboardingInformation);
  const before = shown();
  const answer = { problem: 'GenericProblem' };
  await sandbox.answer({ field: 'submitResidentUtilityInfo', answer, delay: 50, times: 1 });
  const refused = submit('Gas');
  expect(shown().open).toBe(1);
  await refused;
  expect(shown()).toEqual(before);
});

it('leaves the task free to skip where the utilities are no duty, and unknown lists alone', async () => {
  await submit('Gas');
  expect(shown()).toEqual({});
  await sandbox.patchState('Moving in', {
    moveIns: { [residencyId]: { settings: { obligatedUtilitiesRequired: false } } },
  });
  await client.query(ResidentOnboardingSettingsQuery, { residencyId }).toPromise();
  await load(OnboardingUtilitiesQuery, TenantOnboardingInformation);
  await submit('Gas', false);
  expect(shown()).toMatchObject({ open: 2, task: 'InProgress', isDue: false });
});

it('knows of a booked call without asking', async () => {
  const variables = { residencyId };
  const read = () => client.readQuery(ScheduledConciergeCallQuery, variables, cached)?.data;
  await client.query(ScheduledConciergeCallQuery, variables).toPromise();
  expect(read()).toEqual({ scheduledConciergeCall: null });
  const uri = 'https://scheduling.example/invitees/1';
  await client.mutation(ScheduleConciergeCallMutation, { residencyId, uri }).toPromise();
  expect(read()?.scheduledConciergeCall).toHaveProperty('id');
});
