/*
 * Checks two decisions about the insurance task: which face its card gets from a lease's coverage,
 * and which status explains a task that was begun. The cases start from one base lease and change
 * what they are about. Object results are compared with toMatchObject, which lets further keys
 * pass.
 */
import type { CoveragePolicy } from '@/features/renters-insurance/coverage/use-coverage-policies';
import type { OccupancyCoverage } from '@/features/renters-insurance/coverage/use-occupancy-coverage';
import { faceOfTask, whatIsMissing } from './insurance-face';

/**
 * The base lease demands proof and has nobody covered. `known` is spread last, so what a case
 * names wins over the base.
 */
const lease = (known: Partial<OccupancyCoverage>) =>
  ({
    requireProof: true,
    leaseEnabledInsuranceAllowed: false,
    tenantCovered: false,
    uncoveredTenantNames: ['Maya', 'Tomás'],
    ...known,
  }) as OccupancyCoverage;

const included = lease({ leaseEnabledInsuranceAllowed: true });
const optional = lease({ requireProof: false });
const confirmed = { status: 'doesRequireProof.complete.status', trailingElement: 'check' };
const begun = 'depends on policies';

test.each([
  [included, 'InProgress', { title: 'leaseEnabled.title' }],
  [included, 'Complete', { title: 'leaseEnabled.title', trailingElement: 'check' }],
  [optional, 'Complete', { title: 'doesNotRequireProof.title' }],
  [lease({}), 'Pending', { title: 'doesRequireProof.title' }],
  [lease({}), 'Complete', confirmed],
  [lease({ tenantCovered: true, uncoveredTenantNames: [] }), 'InProgress', confirmed],
] as const)('the card for a lease, case %#', (coverage, status, face) => {
  // actionRequired is true in every row, so a check mark here comes from the status or the
  // coverage.
  expect(faceOfTask(coverage, { status, actionRequired: true })).toMatchObject(face);
});

test('without proof to give, the mark follows what is left to do', () => {
  // Still 'Pending', yet ticked: where no proof is required, actionRequired being false is enough.
  const face = faceOfTask(optional, { status: 'Pending', actionRequired: false });
  expect(face).toMatchObject({ trailingElement: 'check' });
  expect(faceOfTask(lease({}), { status: 'InProgress', actionRequired: false })).toBe(begun);
});

/**
 * Without reasons the list is empty, not null; the null case is written out in the table.
 */
const policy = (status: CoveragePolicy['status'], ...reasons: string[]) =>
  ({ status, nonComplianceReasons: { reasons } }) as CoveragePolicy;
const covered = lease({ tenantCovered: true, uncoveredTenantNames: ['Tomás'] });

// In the first row the others' missing coverage outranks an 'Invalid' policy. Among the 'Future'
// rows the reason alone decides: 'GapInCoverage' is an issue, 'MissingProvider' isn't.
test.each([
  [covered, policy('Invalid'), 'coverageNeededFromOthers'],
  [lease({}), null, 'noPolicyOnFile'],
  [lease({}), policy('Unreadable'), 'policyIssueFound'],
  [lease({}), policy('Future', 'GapInCoverage'), 'policyIssueFound'],
  [lease({}), policy('Future', 'MissingProvider'), 'coverageNeededFromOthers'],
  [
    lease({}),
    { status: 'Future', nonComplianceReasons: null } as CoveragePolicy,
    'coverageNeededFromOthers',
  ],
  [lease({}), policy('Processing'), 'policyUnderReview'],
  [lease({}), policy('Active'), 'coverageNeededFromOthers'],
])('a task that was begun, case %#', (coverage, latestPolicy, status) => {
  expect(whatIsMissing(coverage, latestPolicy)).toMatchObject({ status });
});
