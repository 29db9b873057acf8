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
const confirmed = { status: 'doesRequireProof.complete.status', trailingElement: 'check' };
const begun = 'depends on policies';

test.each([
  [{ title: 'leaseEnabled.title' }, included, 'InProgress'],
  [{ title: 'leaseEnabled.title', trailingElement: 'check' }, included, 'Complete'],
  [{ title: 'doesNotRequireProof.title' }, optional, 'Complete'],
  [{ title: 'doesRequireProof.title' }, lease({}), 'Pending'],
  [confirmed, lease({}), 'Complete'],
  [confirmed, lease({ tenantCovered: true, uncoveredTenantNames: [] }), 'InProgress'],
] as const)('the lease decides that the card shows %j', (content, coverage, status) => {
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

test.each([
  ['coverageNeededFromOthers', covered, policy('Invalid')],
  ['noPolicyOnFile', lease({}), null],
  ['policyIssueFound', lease({}), policy('Unreadable')],
  ['policyIssueFound', lease({}), policy('Future', 'GapInCoverage')],
  ['coverageNeededFromOthers', lease({}), policy('Future', 'MissingProvider')],
  ['coverageNeededFromOthers', lease({}), { status: 'Future', nonComplianceReasons: null }],
  ['policyUnderReview', lease({}), policy('Processing')],
  ['coverageNeededFromOthers', lease({}), policy('Active')],
])('a task that was begun says "%s"', (status, coverage, latestPolicy) => {
  expect(missingInsurance(coverage, latestPolicy as CoveragePolicy)).toMatchObject({ status });
});
