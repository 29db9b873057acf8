import type { Client } from '@urql/core';
import type { ResultOf } from 'gql.tada';
import { useCallback } from 'react';
import { useClient } from 'urql';
import { askServer } from '@/shared/api/ask-server';
import { graphql } from '@/shared/api/graphql';
import { withTimeLimit } from '@/shared/platform/time-awake';
import { useResidencyId } from '@/shared/session/session-hooks';

/** The tasks as the server has them now, with what decides about the one that is to change. */
const OnboardingData = graphql(`
  query OnboardingData($residencyId: ID!, $isDeposit: Boolean!, $areUtilities: Boolean!) {
    onboardingFlowSteps(residencyId: $residencyId) {
      __typename
      ... on OnboardingFlowStepsType {
        onboardingFlowSteps {
          id
          name
          status
          actionRequired
        }
      }
    }
    goodFundsGateStatus(residencyId: $residencyId) @include(if: $isDeposit) {
      __typename
      ... on GoodFundsGateStatus {
        status
        gatingActive
      }
    }
    residentUtilityProviders(residencyId: $residencyId) @include(if: $areUtilities) {
      __typename
      ... on ResidentUtilityProviders {
        notCompletedCount
      }
    }
    residentOnboardingSettings(residencyId: $residencyId) @include(if: $areUtilities) {
      __typename
      ... on ResidentOnboardingSettings {
        obligatedUtilitiesRequired
      }
    }
  }
`);

const UpdateOnboardingFlowStep = graphql(`
  mutation updateOnboardingFlowStep(
    $id: ID!
    $residencyId: ID!
    $status: OnboardingFlowStepStatus!
    $actionRequired: Boolean!
  ) {
    updateOnboardingFlowStep(
      input: {
        id: $id
        residencyId: $residencyId
        status: $status
        actionRequired: $actionRequired
      }
    ) {
      __typename
      ... on OnboardingFlowStepType {
        id
        name
        status
        actionRequired
      }
      ... on Problem {
        message
      }
    }
  }
`);

/** The same, under the name by which servers know the page of the concierge. */
const UpdateOnboardingFlowStepFromConciergeIntro = graphql(`
  mutation UpdateOnboardingFlowStepFromConciergeIntro(
    $id: ID!
    $residencyId: ID!
    $status: OnboardingFlowStepStatus!
    $actionRequired: Boolean!
  ) {
    updateOnboardingFlowStep(
      input: {
        id: $id
        residencyId: $residencyId
        status: $status
        actionRequired: $actionRequired
      }
    ) {
      __typename
      ... on OnboardingFlowStepType {
        id
        status
        actionRequired
      }
    }
  }
`);

type Now = ResultOf<typeof OnboardingData>;
type Tasks = Extract<Now['onboardingFlowSteps'], { __typename: 'OnboardingFlowStepsType' }>;
type Task = Pick<Tasks['onboardingFlowSteps'][number], 'status' | 'actionRequired'>;

const complete: Task = { status: 'Complete', actionRequired: false };
const begun = (actionRequired: boolean): Task => ({ status: 'InProgress', actionRequired });

/** Until the server says otherwise, there are charges to be paid before the move-in, and only a payment does that. */
const isPaymentDue = ({ goodFundsGateStatus: gate }: Now) =>
  gate?.__typename !== 'GoodFundsGateStatus' ||
  (gate.gatingActive !== false && gate.status !== 'satisfied');

const isNothingToSetUp = ({ residentUtilityProviders: utilities }: Now) =>
  utilities?.__typename === 'ResidentUtilityProviders' && utilities.notCompletedCount === 0;

const utilitiesBegun = (now: Now) => {
  const { residentOnboardingSettings: rules } = now;
  const areOptional =
    rules?.__typename === 'ResidentOnboardingSettings' && !rules.obligatedUtilitiesRequired;
  return isNothingToSetUp(now) ? complete : begun(!areOptional);
};

type Deed = { task: string; makes: (task: Task, now: Now) => Task | false };

/** All that residents do in the app for a move-in task, and what that makes of the task. */
const deeds = {
  documentsOpened: {
    task: 'Documents',
    makes: ({ status, actionRequired }) =>
      actionRequired && status !== 'InProgress' && begun(false),
  },
  /** Looked at, or taken over by the partner who stands in for deposits. */
  chargesSettled: {
    task: 'SecurityDeposit',
    makes: (_task, now) => !isPaymentDue(now) && complete,
  },
  /** The resident looks at what the partner offers, or would rather pay. */
  partnerMet: { task: 'SecurityDeposit', makes: () => begun(false) },
  utilitiesOpened: {
    task: 'UtilitySetup',
    makes: ({ actionRequired }, now) =>
      (actionRequired || isNothingToSetUp(now)) && utilitiesBegun(now),
  },
  /**
   * The resident has decided whether a concierge sets them up. That begins the task or ends it: between the two,
   * the server says whether it is required.
   */
  conciergeAnswered: {
    task: 'UtilitySetup',
    makes: ({ status }, now) => {
      const next = utilitiesBegun(now);
      return status !== 'Complete' && status !== next.status && next;
    },
  },
} satisfies Record<string, Deed>;

/** Whoever does a task waits this long for what was written before. */
const LONGEST_WAIT_MS = 5_000;

async function write(deed: keyof typeof deeds, client: Client, residencyId: string): Promise<void> {
  const { task: name, makes }: Deed = deeds[deed];
  const now = await askServer(client, OnboardingData, {
    residencyId,
    isDeposit: name === 'SecurityDeposit',
    areUtilities: name === 'UtilitySetup',
  });
  const { onboardingFlowSteps: tasks } = { onboardingFlowSteps: [], ...now.onboardingFlowSteps };
  const task = tasks.find((one) => one.name === name);
  // What is done stays done.
  if (!task || (task.status === 'Complete' && !task.actionRequired)) return;
  const next = makes(task, now);
  if (!next || (next.status === task.status && next.actionRequired === task.actionRequired)) return;
  const sentAt = Date.now();
  const mutation =
    deed === 'conciergeAnswered'
      ? UpdateOnboardingFlowStepFromConciergeIntro
      : UpdateOnboardingFlowStep;
  await client.mutation(mutation, { id: task.id, residencyId, ...next }).toPromise();
  // The resident may have done the task meanwhile, and this have opened it again.
  if (Date.now() - sentAt > LONGEST_WAIT_MS) await write(deed, client, residencyId);
}

/** For each session the last write. The next one begins when it has ended. */
const lastWrites = new WeakMap<Client, Promise<unknown>>();

/**
 * Whoever is about to do a task waits for this: what was written before must not arrive after that. A request
 * that hangs, as after an elevator ride, keeps nobody from it for long.
 */
export const areTasksWritten = (client: Client) =>
  withTimeLimit(async () => lastWrites.get(client), LONGEST_WAIT_MS).catch(() => undefined);

/**
 * The one way in which the app changes a move-in task. Callers say what the resident has done. One after the
 * other, the server is then asked how the task stands by now, and told what that makes of it.
 */
export function useTaskWriter() {
  const client = useClient();
  const residencyId = useResidencyId();
  return useCallback(
    (deed: keyof typeof deeds) => {
      const writing = Promise.resolve(lastWrites.get(client))
        .then(() => write(deed, client, residencyId))
        .catch(() => undefined);
      lastWrites.set(client, writing);
    },
    [client, residencyId],
  );
}
