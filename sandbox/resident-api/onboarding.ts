import { taskNames, type MoveInTask } from '../seed/onboarding.ts';
import type { Residency } from '../seed/residency.ts';
import type { ResidentState } from '../seed/residents.ts';
import { problem, type Context } from './context.ts';

type OfResidency = { residencyId: string };

const noMoveIn = () => problem('Nobody moves into this home.', 'NotFoundProblem');

export const onboarding = {
  onboardingFlowSteps: ({ residencyId }: OfResidency, { state, origin }: Context) => {
    const moveIn = state.moveIns[residencyId];
    if (!moveIn) return noMoveIn();
    return {
      __typename: 'OnboardingFlowStepsType',
      onboardingFlowSteps: Object.values(moveIn.tasks).sort(
        (one, other) => taskNames.indexOf(one.name) - taskNames.indexOf(other.name),
      ),
      leaseDocuments: Object.values(moveIn.leaseDocuments).map((lease) => ({
        ...lease,
        documentUrl: new URL(lease.documentUrl, origin).href,
      })),
    };
  },

  residentOnboardingSettings: ({ residencyId }: OfResidency, { state }: Context) => {
    const moveIn = state.moveIns[residencyId];
    return moveIn
      ? { __typename: 'ResidentOnboardingSettings', ...moveIn.settings }
      : problem('Nobody moves into this home.');
  },

  leaseDocumentExists: ({ residencyId }: OfResidency, { state }: Context) => {
    const moveIn = state.moveIns[residencyId];
    if (!moveIn) return noMoveIn();
    const exists = Object.keys(moveIn.leaseDocuments).length > 0;
    return { __typename: 'LeaseDocumentExistsType', exists };
  },

  updateOnboardingFlowStep: (
    { input }: { input: OfResidency & Omit<MoveInTask, 'name'> },
    { state }: Context,
  ) => {
    const { id, residencyId, status, actionRequired } = input;
    const task = state.moveIns[residencyId]?.tasks[id];
    if (!task) return problem('There is no such task.', 'NotFoundProblem');
    Object.assign(task, { status, actionRequired });
    return { __typename: 'OnboardingFlowStepType', ...task };
  },

  signableDocuments: ({ residencyId }: OfResidency, { state }: Context) => {
    const moveIn = state.moveIns[residencyId];
    if (!moveIn) return noMoveIn();
    return { __typename: 'SignableDocuments', signableDocuments: Object.values(moveIn.documents) };
  },

  onboardingSecondNatureRedirectUrl: (
    { residencyId }: OfResidency,
    { resident, origin }: Context,
  ) => ({
    __typename: 'OnboardingSecondNatureRedirectUrlType',
    redirectUrl: `${origin}/benefits?${new URLSearchParams({ resident, residencyId })}`,
  }),

  onboardingResideskRedirectUrls: portalPage,
  getOnboardingResideskRedirectUrls: ({ input }: { input: PortalPage }, context: Context) =>
    portalPage(input, context),
};

type PortalPage = OfResidency & {
  resideskInitialPath: string;
  hearthlaneDeepLink?: string;
  addTenantUuidQueryParam: boolean;
  addRemoteTrueQueryParam: boolean;
  addOnboardingCompleteTrueQueryParam: boolean;
};

function portalPage(args: PortalPage, { state, origin }: Context) {
  const unit = Object.values(state.units).find((one) => one.residencyId === args.residencyId);
  const page = new URL(args.resideskInitialPath, unit?.vhostUrl ?? origin);
  const query = {
    ...(args.hearthlaneDeepLink && { return_to: args.hearthlaneDeepLink }),
    ...(args.addTenantUuidQueryParam && {
      tenant_uuid: state.residencies[args.residencyId]?.tenantUuid,
    }),
    ...(args.addRemoteTrueQueryParam && { remote: 'true' }),
    ...(args.addOnboardingCompleteTrueQueryParam && { onboarding_complete: 'true' }),
  };
  for (const [name, value] of Object.entries(query)) page.searchParams.set(name, String(value));
  return {
    __typename: 'OnboardingResideskRedirectUrlsType',
    webRedirectUrl: page.href,
    nativeRedirectUrl: page.href,
  };
}

/** Whoever has finished or skipped the tasks lives in the home from then on. */
export function finishMoveIn(
  { id, onboardingStatus, onboardingOnly }: Residency,
  { units, books }: ResidentState,
) {
  const unit = Object.values(units).find(({ residencyId }) => residencyId === id);
  const isOver = onboardingStatus === 'Complete' || onboardingStatus === 'Bypassed';
  if (!unit || unit.category !== 'Onboarding' || !isOver) return;
  unit.category = onboardingOnly ? 'Residesk' : 'Hearthlane';
  if (onboardingOnly) return;
  // The first rent is due later.
  books[id] ??= { paymentsEnabled: true, mustPayBalanceInFull: false, credit: '0.00' };
}
