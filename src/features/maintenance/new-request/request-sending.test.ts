import type { Client } from '@urql/core';
import { mayHaveArrived, outboxStore } from '@/shared/outbox/parcels';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { testSandbox } from '../../../../sandbox/testing/test-sandbox';
import { findSent, requestSending, sendRequest } from './request-sending';
import { letGoOfSent } from './unfinished-request';

const sandbox = testSandbox();
afterEach(() => letGoOfSent(scope));
const create = 'createMaintenanceRequest';
const residencyId = 'residency-living-in';
const scope = `resident/${residencyId}/maintenance-request/`;
const request = {
  description: 'The tap drips',
  issueId: '',
  permissionToEnter: 'Yes',
  specialInstructions: null,
  schedulePreferences: [],
  tenantAvailability: 'Anytime',
  triageDetails: [],
  issuePredictions: [],
  flowId: 'flow',
};

const until = async (isSo: () => Promise<boolean>) => {
  while (!(await isSo())) await new Promise((resolve) => setTimeout(resolve, 20));
};

const isSent = (times: number) => until(async () => (await sandbox.timesAsked(create)) === times);

/** The server has the request, and the app can't find out. */
async function sendInVain(client: Client) {
  requestSending.takesAtMostMs = 600;
  await sandbox.answer({ field: create, answer: { none: 'after' }, delay: 200, times: 1 });
  const first = sendRequest(request, scope, { client, residencyId }).catch(() => {});
  await isSent(1);
  await sandbox.answer({ field: 'maintenanceRequests', answer: { problem: 'GenericProblem' } });
  await first;
  expect(findSent(scope).map(mayHaveArrived)).toEqual([true]);
}

test('a second press sends nothing when the first has arrived, also when the lists say so first', async () => {
  const { client } = await signedInClient(sandbox);
  await sendInVain(client);
  await sandbox.answer({ field: 'maintenanceRequests', delay: 200 });
  const second = sendRequest(request, scope, { client, residencyId });
  const stop = outboxStore().subscribe(
    ({ parcels }) => parcels.some(({ status }) => status === 'arrived') && letGoOfSent(scope),
  );
  await expect(second).rejects.toThrow('The lists tell');
  stop();
  expect(await sandbox.timesAsked(create)).toBe(1);
});
