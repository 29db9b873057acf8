import {
  hasIssue,
  isInReview,
  NonComplianceReason,
  PolicySource,
  type PolicyScanStatus,
} from './policy';
import type { CoveragePolicy } from './use-coverage-policies';

/** The policy doesn't give the cover that the lease asks for, or begins too late for it. */
export const isInsufficient = ({ status, nonComplianceReasons }: CoveragePolicy) =>
  hasIssue(status) ||
  (status === 'Future' &&
    nonComplianceReasons?.reasons.includes(NonComplianceReason.GAP_IN_COVERAGE) === true);

/** Somebody still looks at the policy, or it was just bought and isn't counted yet: no other one is missing. */
export const isOnItsWay = (policy: CoveragePolicy | null) =>
  policy !== null &&
  (isInReview(policy.status) ||
    (policy.source === PolicySource.WARDELLA && !isInsufficient(policy)));

/** The reason that is shown for a status when the server gives none. What couldn't be read has none. */
function reasonBehind(status: PolicyScanStatus) {
  if (status === 'Expired') return NonComplianceReason.EXPIRED_POLICY_BY_MOVE_IN;
  const isUnread = status === 'Timeout' || status === 'Unreadable';
  return hasIssue(status) && !isUnread ? NonComplianceReason.UNKNOWN_ERROR : undefined;
}

/** Why a policy doesn't meet the lease. A reason that this version doesn't know counts as unknown. */
export function readReasons(
  status: PolicyScanStatus,
  given: readonly NonComplianceReason[] = [],
): NonComplianceReason[] {
  const known = Object.values(NonComplianceReason);
  const reasons = given.map(
    (reason) => known.find((each) => each === reason) ?? NonComplianceReason.UNKNOWN_ERROR,
  );
  const ownReason = reasonBehind(status);
  return reasons.length === 0 && ownReason ? [ownReason] : [...new Set(reasons)];
}

/** The name of a reason's texts. */
export const keyOf = (reason: NonComplianceReason) =>
  (reason.charAt(0).toLowerCase() + reason.slice(1)) as Uncapitalize<NonComplianceReason>;
