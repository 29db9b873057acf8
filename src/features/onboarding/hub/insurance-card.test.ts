import type { CoveragePolicy } from '@/features/renters-insurance/coverage/use-coverage-policies';
import type { OccupancyCoverage } from '@/features/renters-insurance/coverage/use-occupancy-coverage';
import { insuranceCard, missingInsurance } from './insurance-card';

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
const begun = 'depends on policies';

test.each([
  ['comes with insurance', included, 'InProgress', { title: 'leaseEnabled.title' }],
  [
    'comes with insurance',
    included,
    'Complete',
    { title: 'leaseEnabled.title', trailingElement: 'check' },
  ],
  ['asks for no proof', optional, 'Complete', { title: 'doesNotRequireProof.title' }],
  ['asks for proof', lease({}), 'Pending', { title: 'doesRequireProof.title' }],
  [
    'asks for proof',
    lease({}),
    'Complete',
    { status: 'doesRequireProof.complete.status', trailingElement: 'check' },
  ],
] as const)('the card for a lease that %s', (_lease, coverage, status, content) => {
  expect(insuranceCard(coverage, { status, actionRequired: true })).toMatchObject(content);
});

test('without proof to give, the mark follows what is left to do', () => {
  const content = insuranceCard(optional, { status: 'Pending', actionRequired: false });
  expect(content).toMatchObject({ trailingElement: 'check' });
  expect(insuranceCard(lease({}), { status: 'InProgress', actionRequired: false })).toBe(begun);
});

const policy = (status: CoveragePolicy['status'], ...reasons: string[]) =>
  ({ status, nonComplianceReasons: { reasons } }) as CoveragePolicy;
const covered = lease({ tenantCovered: true, uncoveredTenantNames: ['Tomás'] });

const withoutReasons = { status: 'Future', nonComplianceReasons: null } as CoveragePolicy;

test.each([
  ['a roommate without one', covered, policy('Invalid'), 'coverageNeededFromOthers'],
  ['none', lease({}), null, 'noPolicyOnFile'],
  ['an unreadable one', lease({}), policy('Unreadable'), 'policyIssueFound'],
  ['one that begins too late', lease({}), policy('Future', 'GapInCoverage'), 'policyIssueFound'],
  [
    'a future one with another fault',
    lease({}),
    policy('Future', 'MissingProvider'),
    'coverageNeededFromOthers',
  ],
  ['a future one without faults', lease({}), withoutReasons, 'coverageNeededFromOthers'],
  ['one under review', lease({}), policy('Processing'), 'policyUnderReview'],
  ['a good one', lease({}), policy('Active'), 'coverageNeededFromOthers'],
])('what is missing with %s', (_policy, coverage, latestPolicy, status) => {
  expect(missingInsurance(coverage, latestPolicy)).toMatchObject({ status });
});
