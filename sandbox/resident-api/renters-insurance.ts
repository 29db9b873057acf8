/*
 * Answers questions about a home's insurance: who is covered, by which policies, and how far the
 * onboarding task has come. It hangs on the residency's entry in `state.insurances`. `household`
 * works out the cover anew at each call, and both the overview of the lease and the onboarding
 * task rely on it, so they follow the same rule. Only the onboarding change writes to the state.
 */
import { fullName, type CoveragePolicy, type HomeInsurance } from '../seed/renters-insurance.ts';
import { problem, type Context } from './context.ts';

type OfResidency = { residencyId: string };

const noLease = () => problem('There is no such lease.', 'NotFoundProblem');

/**
 * An active policy counts even with reasons against it; one that is yet to start counts only
 * without any.
 */
const gives = ({ status, nonComplianceReasons }: CoveragePolicy) =>
  status === 'Active' || (status === 'Future' && nonComplianceReasons.length === 0);

/** Who on the lease has cover: by a policy of the resident's, or by one of their own. */
function household({ coResidents, policies }: HomeInsurance, { state }: Context) {
  const named = Object.values(policies).flatMap((policy) =>
    gives(policy) ? policy.tenantNames : [],
  );
  const resident = fullName(state.user);
  const names = [resident, ...Object.keys(coResidents)];
  // Names are compared to the letter. The resident, who need have no entry in `coResidents`, is
  // then covered only by a policy that names them.
  const isCovered = (name: string) => named.includes(name) || coResidents[name]?.isCovered === true;
  return {
    tenantCovered: isCovered(resident),
    coveredTenantNames: names.filter(isCovered),
    uncoveredTenantNames: names.filter((name) => !isCovered(name)),
  };
}

const answer = (
  { nonComplianceReasons, submittedBy, ...policy }: CoveragePolicy,
  { residencyId }: OfResidency,
  { state }: Context,
) => {
  // `submittedBy` serves as both id and name. Without it the resident counts as the submitter, and
  // if no tenant id is found for them either, the submitter is null.
  const submitterId = submittedBy ?? state.residencies[residencyId]?.tenantUuid;
  return {
    __typename: 'RentersInsuranceCoveragePolicy',
    ...policy,
    liabilityAmountSufficient: !nonComplianceReasons.includes('InsufficientLiabilityCoverage'),
    nonComplianceReasons: {
      __typename: 'RentersInsuranceNonComplianceReasons',
      reasons: nonComplianceReasons,
    },
    submitter: submitterId
      ? {
          __typename: 'RentersInsurancePolicyTenantSubmitter',
          id: submitterId,
          name: submittedBy ?? fullName(state.user),
          type: 'Tenant',
        }
      : null,
  };
};

export const rentersInsurance = {
  rentersInsuranceOccupancyCoverage: ({ residencyId }: OfResidency, context: Context) => {
    const insurance = context.state.insurances[residencyId];
    if (!insurance) return noLease();
    return {
      __typename: 'RentersInsuranceOccupancyCoverage',
      id: `coverage-${residencyId}`,
      ...insurance.lease,
      ...household(insurance, context),
      moveInDate: context.state.residencies[residencyId]?.moveInOn,
      defaultIgnoredNonComplianceReasons: [],
    };
  },

  // A home without an entry gives an empty list here, not a problem.
  rentersInsuranceCoveragePolicies: (args: OfResidency, context: Context) => ({
    __typename: 'RentersInsuranceCoveragePolicies',
    policies: Object.values(context.state.insurances[args.residencyId]?.policies ?? {}).map(
      (policy) => answer(policy, args, context),
    ),
  }),

  rentersInsuranceCoveragePolicy: (
    args: OfResidency & { coveragePolicyId: string },
    context: Context,
  ) => {
    // A policy is found only under its own residency; its id alone isn't enough.
    const policy = context.state.insurances[args.residencyId]?.policies[args.coveragePolicyId];
    return policy
      ? answer(policy, args, context)
      : problem('There is no such policy.', 'NotFoundProblem');
  },

  rentersInsuranceLeaseEnabledOptimalGroupPolicy: (
    { residencyId }: OfResidency,
    { state }: Context,
  ) =>
    state.insurances[residencyId]?.lease.leaseEnabledInsuranceAllowed
      ? {
          __typename: 'RentersInsuranceLeaseEnabledGroupPolicy',
          monthlyPremiumAmount: '12.50',
          contentLimit: '15000.00',
          lossOfUse: '3000.00',
          liabilityAmount: '100000.00',
        }
      : problem('This lease includes no insurance.', 'NotFoundProblem'),

  rentersInsuranceLicenseInfo: ({ residencyId }: OfResidency) => ({
    __typename: 'RentersInsuranceLicenseInfo',
    id: `license-${residencyId}`,
    text: [
      'Corvanta Insurance Services, Inc. is licensed as an insurance agency in all states in which it sells insurance.',
      'See [its licenses](https://corvanta.example/insurance-licenses) for the number in your state. Coverage is **subject to the terms of the policy**.',
    ].join('\n\n'),
  }),

  rentersInsuranceUpdateOnboarding: (
    { input: { residencyId, event } }: { input: OfResidency & { event: string } },
    context: Context,
  ) => {
    const { moveIns, insurances } = context.state;
    // The task is found by its name, not by its key, and is changed in place, so later answers
    // show the change too.
    const task = Object.values(moveIns[residencyId]?.tasks ?? {}).find(
      ({ name }) => name === 'RentersInsurance',
    );
    const insurance = insurances[residencyId];
    if (!task || !insurance) return problem('There is no such task.', 'NotFoundProblem');
    // `Step` only starts a pending task, so it can't reopen a finished one.
    if (event === 'Step' && task.status === 'Pending') task.status = 'InProgress';
    // `Tick` completes the task, started or not, once nobody on the lease is uncovered. With one
    // co-resident still lacking cover it changes nothing, and the answer is the task as it was.
    if (event === 'Tick' && household(insurance, context).uncoveredTenantNames.length === 0) {
      Object.assign(task, { status: 'Complete', actionRequired: false });
    }
    return { __typename: 'OnboardingFlowStepType', ...task };
  },
};
