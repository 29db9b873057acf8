import type { Client } from '@urql/core';
import { mayHaveArrived } from '@/shared/outbox/parcels';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { testSandbox } from '../../../../sandbox/testing/test-sandbox';
import { writeDraft } from './intake-draft';
import { findSent, requestSending, sendRequest } from './request-sending';
import { forgetRequest, giveUpUnsent } from './unfinished-request';

jest.mock('expo-crypto', () => ({ randomUUID: jest.requireActual('node:crypto').randomUUID }));

const sandbox = testSandbox();
afterEach(() => forgetRequest(owner));
const create = 'createMaintenanceRequest';
const owner = { userId: 'resident', residencyId: 'residency-living-in' };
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
  const first = sendRequest(request, { ...owner, client }).catch(() => {});
  await isSent(1);
  await sandbox.answer({ field: 'maintenanceRequests', answer: { problem: 'GenericProblem' } });
  await first;
  expect(findSent(owner).map(mayHaveArrived)).toEqual([true]);
}

/** As when the resident gives another answer. */
const changeAnswer = () =>
  writeDraft(owner, { answers: [], text: 'No', outdated: findSent(owner).map(({ id }) => id) });

test('of a request and its correction the first is withdrawn, also when it is only found afterwards', async () => {
  const { client } = await signedInClient(sandbox);
  await sendInVain(client);
  changeAnswer();
  await sandbox.answer({ field: create, delay: 200, times: 1 });
  const second = sendRequest({ ...request, permissionToEnter: 'No' }, { ...owner, client });
  await isSent(2);
  await sandbox.answer({ field: 'maintenanceRequests' });
  const { id } = await second;
  await until(async () => (await sandbox.timesAsked('cancelMaintenanceRequest')) > 0);
  const { maintenanceRequests } = await sandbox.patchState('Living in', {});
  const sent = Object.values(maintenanceRequests).filter(
    ({ description }) => description === request.description,
  );
  expect(sent.map((one) => [one.id === id, one.displayStatus])).toEqual([
    [false, 'Cancelation Pending'],
    [true, 'Received'],
  ]);
}, 15_000);

test('once its correction is given up, a request stays, whatever is told next', async () => {
  const { client } = await signedInClient(sandbox);
  await sendInVain(client);
  changeAnswer();
  giveUpUnsent(owner);
  changeAnswer();
  await sandbox.answer({ field: 'maintenanceRequests' });
  await sendRequest({ ...request, description: 'The door jams' }, { ...owner, client });
  expect(await sandbox.timesAsked(create)).toBe(2);
  expect(await sandbox.timesAsked('cancelMaintenanceRequest')).toBe(0);
});
