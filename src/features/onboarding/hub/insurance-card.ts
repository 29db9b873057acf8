import { isInsufficient } from '@/features/renters-insurance/coverage/non-compliance';
import { isInReview } from '@/features/renters-insurance/coverage/policy';
import type { CoveragePolicy } from '@/features/renters-insurance/coverage/use-coverage-policies';
import type { OccupancyCoverage } from '@/features/renters-insurance/coverage/use-occupancy-coverage';
import type { OnboardingFlowStep } from '../move-in-tasks';
import { done, toDo, waiting } from './task-status-icons';

type Task = Pick<OnboardingFlowStep, 'status' | 'actionRequired'>;

/** The card of a task that isn't explained by the policies on file. Texts are named by their keys. */
export function insuranceCard(
  {
    leaseEnabledInsuranceAllowed,
    requireProof,
    tenantCovered,
    uncoveredTenantNames,
  }: OccupancyCoverage,
  { status, actionRequired }: Task,
) {
  const isDone = status === 'Complete';
  if (leaseEnabledInsuranceAllowed)
    return { title: 'leaseEnabled.title', ...(isDone && done) } as const;
  if (!requireProof) {
    return { title: 'doesNotRequireProof.title', ...(!actionRequired && done) } as const;
  }
  const title = 'doesRequireProof.title';
  if (status === 'Pending') return { title } as const;
  // The task is ticked off a little later than everybody is covered.
  const isEverybodyCovered = tenantCovered && uncoveredTenantNames.length === 0;
  return isDone || isEverybodyCovered
    ? ({ title, status: 'doesRequireProof.complete.status', ...done } as const)
    : 'depends on policies';
}

/** What keeps a task that has been begun from being done. */
export function missingInsurance(
  { tenantCovered, uncoveredTenantNames }: OccupancyCoverage,
  policy: CoveragePolicy | null,
) {
  const fromOthers = { status: 'coverageNeededFromOthers', ...toDo } as const;
  if (tenantCovered && uncoveredTenantNames.length > 0) return fromOthers;
  if (!policy) return { status: 'noPolicyOnFile', ...toDo } as const;
  if (isInsufficient(policy)) return { status: 'policyIssueFound', ...toDo } as const;
  if (isInReview(policy.status)) return { status: 'policyUnderReview', ...waiting } as const;
  return fromOthers;
}
