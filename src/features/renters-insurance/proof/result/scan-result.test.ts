import { i18n, initializeLocalization } from '@/shared/localization/i18n';
import { Money } from '@/shared/money/money';
import { texts } from '@/start-up/texts';
import type { CoveragePolicyRecord } from '../../coverage/use-coverage-policy';
import type { OccupancyCoverage } from '../../coverage/use-occupancy-coverage';
import { readScanResult } from './scan-result';
import { generateTotalDurationString } from './use-waiting-message';

initializeLocalization(texts);
const t = i18n.getFixedT('en', 'rentersInsurance');

const goodPolicy = {
  id: 'policy-1',
  policyScanStatus: 'Active',
  nonComplianceReasons: [] as string[],
  provider: 'Cascade Mutual',
  number: 'HO4-7731',
  startDate: '2024-09-01',
  endDate: '2025-09-01',
  liabilityCoverageAmount: new Money(50_000),
  tenantNames: ['Maya Okafor', 'Tomás Rivera'],
  file: null,
  residentFullName: 'Maya Okafor',
};
const coveredHousehold = {
  insuranceRequired: true,
  requiredCoverageAmount: new Money(100_000),
  tidewatchAutomationEnabled: true,
  uncoveredTenantNames: [] as string[],
};

const read = (
  policy: Partial<typeof goodPolicy> = {},
  coverage: Partial<typeof coveredHousehold> = {},
  more: { isCompared?: boolean; isTakingTooLong?: boolean } = {},
) =>
  readScanResult(
    {
      policy: { ...goodPolicy, ...policy } as CoveragePolicyRecord,
      coverage: { ...coveredHousehold, ...coverage } as OccupancyCoverage,
      isCompared: true,
      isTakingTooLong: false,
      ...more,
    },
    t,
  );

const someoneUncovered = { uncoveredTenantNames: ['Tomás Rivera'] };

test.each([
  ['Active', [], {}, "You're all set!", 'Done', 'valid'],
  ['Future', [], {}, "You're all set!", 'Done', 'valid'],
  ['Active', [], someoneUncovered, 'Thank you for uploading your policy', 'Done', 'invalid'],
  ['Active', ['MissingProvider'], {}, "We couldn't find the insurance provider", 'Done', 'invalid'],
  ['Future', ['GapInCoverage'], {}, "There's a gap in coverage", 'Finish later', 'invalid'],
  ['Invalid', ['ExpiredPolicyByMoveIn'], {}, 'This policy is expired', 'Finish later', 'invalid'],
  // Nobody is told that all is well with a policy that isn't in force.
  ['Cancelled', [], {}, 'Policy issue found', 'Finish later', 'invalid'],
  ['Cancelled', ['MissingResidentName'], {}, 'Policy issue found', 'Finish later', 'invalid'],
  ['Expired', [], someoneUncovered, 'This policy is expired', 'Finish later', 'invalid'],
  [
    'Invalid',
    ['Haunted', 'Sold'],
    {},
    'We encountered an unknown issue',
    'Finish later',
    'invalid',
  ],
])('%s with %j', (policyScanStatus, nonComplianceReasons, coverage, title, footer, visit) => {
  const result = read({ policyScanStatus, nonComplianceReasons }, coverage);
  const isGood = ['Active', 'Future'].includes(policyScanStatus) && !nonComplianceReasons[0];
  expect(result).toMatchObject({
    view: 'compared',
    title,
    footer: { text: footer, leadsTo: footer === 'Done' ? 'tasks' : 'start' },
    visitScreen: `upload_${visit}_results`,
    feedbackRef: isGood ? 'valid-result' : undefined,
    offersOtherFile: !isGood,
    isHouseholdAtRisk: coverage === someoneUncovered && isGood,
  });
});

test('the text says since when, and how much', () => {
  expect(read({ nonComplianceReasons: ['GapInCoverage'] })?.subtitle).toBe(
    'This policy does not start until 09/01/2024 and you have no active current renters insurance policy. You will be enrolled in Liability to Landlord insurance until your renters insurance policy is active.',
  );
  expect(read({ nonComplianceReasons: ['InsufficientLiabilityCoverage'] })?.subtitle).toContain(
    'the $100,000 liability requirement',
  );
});

test('several reasons are listed, one for each thing, and the rows show where', () => {
  const nonComplianceReasons = [
    'GapInCoverage',
    'InsufficientLiabilityCoverage',
    'MissingPolicyNumber',
    'ExpiredPolicyByMoveIn',
    'MissingResidentName',
    'Haunted',
  ];
  const result = read({ policyScanStatus: 'Invalid', nonComplianceReasons });
  expect(result).toMatchObject({
    title: 'We found a few issues with this policy',
    issues: [
      'Missing Maya Okafor (account holder)',
      'Policy number is missing',
      'Policy is expired',
      "Liability coverage doesn't meet the requirement of $100,000",
      'Unknown error occurred',
    ],
  });
  expect(
    result?.rows?.map(({ title, body, titleColor, bodyColor, leadingElement }) =>
      [leadingElement && '!', title, titleColor, body, bodyColor].filter(Boolean).join(' '),
    ),
  ).toEqual([
    '! Cascade Mutual Missing policy number errorText',
    '! Coverage period 09/01/2024 - 09/01/2025 errorText',
    '! Liability coverage $50,000 errorText',
    '! On this policy Missing Maya Okafor errorText',
  ]);
  const unread = read({ policyScanStatus: 'Invalid', provider: undefined, number: undefined });
  expect(unread?.rows?.[0]).toMatchObject({ title: 'Coverage period' });
});

test.each([
  [{ policyScanStatus: 'Processing' }, {}, {}, 'scanning', 'Close', undefined],
  [
    { policyScanStatus: 'UnderReview' },
    {},
    { isTakingTooLong: true },
    'taking too long',
    'Close',
    'waiting-too-long',
  ],
  [{ policyScanStatus: 'Timeout' }, {}, {}, 'not read', 'Try again', undefined],
  [{ policyScanStatus: 'Unreadable' }, {}, {}, 'not read', 'Finish later', undefined],
  [
    { policyScanStatus: 'Processing' },
    { insuranceRequired: false },
    {},
    'thanks',
    'Done',
    undefined,
  ],
  [{ policyScanStatus: 'Invalid' }, {}, { isCompared: false }, 'thanks', 'Done', undefined],
])('%j in %j with %j', (policy, coverage, more, view, text, feedbackRef) => {
  const result = read(policy, coverage, more);
  expect(result).toMatchObject({ view, footer: { text } });
  expect(result?.feedbackRef).toBe(feedbackRef);
});

test('a status of later days says nothing yet', () => {
  expect(read({ policyScanStatus: 'Notarized' })).toBeNull();
});

test.each([
  [500, '1 seconds'],
  [59_499, '59 seconds'],
  [59_500, 'a minute'],
  [89_499, 'a minute'],
  [89_500, '2 minutes'],
])('%i ms are "%s"', (totalMs, duration) =>
  expect(generateTotalDurationString(totalMs, t)).toBe(duration),
);
