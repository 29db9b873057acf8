export const PolicySource = {
  CANOPY_CONNECT: 'CanopyConnect',
  WARDELLA: 'Wardella',
  /** The insurance that a lease includes. */
  LEASE_ENABLED: 'LeaseEnabled',
  MEASURE_ONE: 'MeasureOne',
  /** An uploaded document that the server has read. */
  SMART_SCAN: 'SmartScan',
} as const;
export type PolicySource = (typeof PolicySource)[keyof typeof PolicySource];

export const PolicyScanStatus = {
  Active: 'Active',
  Cancelled: 'Cancelled',
  Expired: 'Expired',
  Future: 'Future',
  /** Comes with the reasons for which the policy doesn't meet the lease. */
  Invalid: 'Invalid',
  Processing: 'Processing',
  Timeout: 'Timeout',
  UnderReview: 'UnderReview',
  Unreadable: 'Unreadable',
} as const;
export type PolicyScanStatus = (typeof PolicyScanStatus)[keyof typeof PolicyScanStatus];

const standings: Record<PolicyScanStatus, 'good' | 'in review' | 'with issue'> = {
  Active: 'good',
  Cancelled: 'with issue',
  Expired: 'with issue',
  Future: 'good',
  Invalid: 'with issue',
  Processing: 'in review',
  Timeout: 'with issue',
  UnderReview: 'in review',
  Unreadable: 'with issue',
};

export const isGood = (status: PolicyScanStatus) => standings[status] === 'good';

/** Nobody knows yet whether the policy is good enough. */
export const isInReview = (status?: PolicyScanStatus) =>
  status !== undefined && standings[status] === 'in review';

/** The policy doesn't count, or not any more. */
export const hasIssue = (status?: PolicyScanStatus) =>
  status !== undefined && standings[status] === 'with issue';

/** Why a policy doesn't meet what the lease asks for. */
export const NonComplianceReason = {
  EXPIRED_POLICY_BY_MOVE_IN: 'ExpiredPolicyByMoveIn',
  GAP_IN_COVERAGE: 'GapInCoverage',
  INSUFFICIENT_LIABILITY_COVERAGE: 'InsufficientLiabilityCoverage',
  MISSING_COVERAGE_DATES: 'MissingCoverageDates',
  MISSING_LIABILITY_COVERAGE: 'MissingLiabilityCoverage',
  MISSING_POLICY_NUMBER: 'MissingPolicyNumber',
  MISSING_PROVIDER: 'MissingProvider',
  MISSING_RESIDENT_NAME: 'MissingResidentName',
  UNKNOWN_ERROR: 'UnknownError',
} as const;
export type NonComplianceReason = (typeof NonComplianceReason)[keyof typeof NonComplianceReason];
