import { renderHook, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { withClient } from '@/shared/session/testing/with-client';
import type { CoveragePolicy as SeededPolicy } from '../../../../sandbox/seed/renters-insurance';
import { testSandbox } from '../../../../sandbox/testing/test-sandbox';
import { getLatestPolicy, useCoveragePolicies, type CoveragePolicy } from './use-coverage-policies';
import { useCoveragePolicy } from './use-coverage-policy';
import { useOccupancyCoverage } from './use-occupancy-coverage';

const residencyId = 'residency-moving-in';
jest.mock('@/shared/session/session-hooks', () => ({
  useResidencyId: () => 'residency-moving-in',
}));

const sandbox = testSandbox();
beforeAll(() => {
  // Nothing is asked for again and again while the app is out of sight.
  AppState.currentState = 'active';
});

const uploaded: SeededPolicy = {
  id: 'policy-1',
  source: 'SmartScan',
  status: 'Processing',
  nonComplianceReasons: [],
  tenantNames: ['Maya Okafor'],
};
const putOnFile = (policy: Partial<SeededPolicy>) =>
  sandbox.patchState('Moving in', {
    insurances: { [residencyId]: { policies: { 'policy-1': policy } } },
  });

/** What a hook has given since its screen opened. */
async function follow<Value>(
  useValue: () => Value,
  signedIn?: Awaited<ReturnType<typeof signedInClient>>,
) {
  const { client, requestsFor } = signedIn ?? (await signedInClient(sandbox, 'Moving in'));
  const { Wrapper, errors } = withClient(client);
  const values: Value[] = [];
  const { unmount } = await renderHook(() => values.push(useValue()), { wrapper: Wrapper });
  return { values, errors, unmount, requestsFor };
}

test('policies count once the server has said which there are, and stay while it is asked again', async () => {
  const signedIn = await signedInClient(sandbox, 'Moving in');
  const first = await follow(() => useCoveragePolicies(), signedIn);
  await waitFor(() => expect(first.values.at(-1)).toEqual([]));
  await first.unmount();

  // Meanwhile the resident has proved a policy elsewhere.
  await putOnFile(uploaded);
  await sandbox.answer({ field: 'rentersInsuranceCoveragePolicies', delay: 60 });
  const { values, errors, requestsFor } = await follow(
    () => useCoveragePolicies({ pollInterval: 100 }),
    signedIn,
  );
  await waitFor(() => expect(values.at(-1)).toMatchObject([{ id: 'policy-1' }]));
  const heard = values.findIndex((policies) => policies !== null);
  expect(values[heard]).toMatchObject([{ id: 'policy-1' }]);

  const asked = (await requestsFor('rentersInsuranceCoveragePolicies')).length;
  for (const answer of [{ none: 'before' }, { problem: 'GenericProblem' }] as const) {
    await sandbox.answer({ field: 'rentersInsuranceCoveragePolicies', answer, times: 1 });
  }
  await waitFor(async () =>
    expect((await requestsFor('rentersInsuranceCoveragePolicies')).length).toBeGreaterThan(
      asked + 3,
    ),
  );
  expect(values.slice(heard)).not.toContain(null);
  expect(errors).toEqual([]);
});

test('without a network, the policies that the phone knows count', async () => {
  const signedIn = await signedInClient(sandbox, 'Moving in');
  await putOnFile(uploaded);
  const first = await follow(() => useCoveragePolicies(), signedIn);
  await waitFor(() => expect(first.values.at(-1)).toHaveLength(1));
  await first.unmount();

  await sandbox.answer({ field: 'rentersInsuranceCoveragePolicies', answer: { none: 'before' } });
  const { values } = await follow(() => useCoveragePolicies(), signedIn);
  await waitFor(() => expect(values.at(-1)).toHaveLength(1));
});

test.each([
  [{ problem: 'NotFoundProblem' }, 'occupancy coverage problem: NotFoundProblem'],
  [{ error: 'UNKNOWN_ERROR' }, 'occupancy coverage error:'],
])('a first answer of %j goes to the error page', async (answer, message) => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation(() => {});
  await sandbox.answer({ field: 'rentersInsuranceOccupancyCoverage', answer });
  const { errors } = await follow(() => useOccupancyCoverage());
  await waitFor(() => expect(errors).toMatchObject([{ name: 'RentersInsuranceError', message }]));
  consoleError.mockRestore();
});

test('a scan is followed until it is over, also past a failure', async () => {
  await putOnFile(uploaded);
  const { values, errors, requestsFor } = await follow(() =>
    useCoveragePolicy({ coveragePolicyId: 'policy-1' }),
  );
  await waitFor(() => expect(values.at(-1)?.policyScanStatus).toBe('Processing'));
  const field = 'rentersInsuranceCoveragePolicy';
  await sandbox.answer({ field, answer: { problem: 'GenericProblem' }, times: 1 });
  await putOnFile({ status: 'Invalid', nonComplianceReasons: ['MissingProvider'] });
  await waitFor(() => expect(values.at(-1)?.policyScanStatus).toBe('Invalid'), { timeout: 8_000 });
  expect(values.at(-1)).toMatchObject({
    nonComplianceReasons: ['MissingProvider'],
    residentFullName: 'Maya Okafor',
  });
  expect(values.slice(values.findIndex(Boolean))).not.toContain(null);
  expect(errors).toEqual([]);
  expect(await requestsFor(field)).toHaveLength(3);
}, 12_000);

const policy = (id: string, uploadedOn: string | null, tenant?: string, type = 'Tenant') =>
  ({ id, uploadedOn, submitter: tenant ? { id: tenant, type } : null }) as CoveragePolicy;
const older = policy('older', '2027-01-01T10:00:00+02:00', 'maya');
const newer = policy('newer', '2027-01-01T09:00:00Z', 'tomas');
const undated = policy('undated', null, 'maya');

test.each([
  ['none', [], undefined, undefined],
  ['the last upload', [older, newer], undefined, 'newer'],
  ["the tenant's own", [undated, newer, older], 'maya', 'older'],
  ['the first without a date', [undated, policy('also undated', null)], undefined, 'undated'],
  ["none of somebody else's", [newer], 'maya', undefined],
  ['none by staff', [policy('by staff', '2027-01-01', 'maya', 'Manager')], 'maya', undefined],
])('the latest policy: %s', (_, policies, tenantUuid, id) => {
  expect(getLatestPolicy({ policies, tenantUuid })?.id).toBe(id);
});
