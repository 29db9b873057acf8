/*
 * Runs the purchase record against the sandbox and checks both ends: which requests went out and
 * in what order, and what the phone still keeps under `purchases`. Scripted answers delay, refuse
 * or lose a request, `open` gives the record, and `sent` and `saved` read what the sandbox got.
 * Clearing the storage also empties the map of records, so the next `open` starts from storage
 * alone.
 */
import { Money } from '@/shared/money/money';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { ResidentStorer } from '@/shared/storage/resident-storer';
import { testSandbox } from '../../../../../sandbox/testing/test-sandbox';
import { purchaseRecord } from './purchase-record';
import type { Answers } from './saved-answers';

const residencyId = 'residency-moving-in';
const save = 'rentersInsuranceUpsertBuyFlow';
const remove = 'deleteRentersInsuranceBuyFlow';

const sandbox = testSandbox();
// As after "Logout", nothing goes on being sent.
afterEach(() => ResidentStorer.clear());

const answers = (stepName: string): Answers => ({
  policy: {
    effectiveDate: '2027-03-01',
    coverageList: [{ name: 'liability', amount: new Money(100_000), type: null }],
    paymentPlan: 'Monthly',
  },
  policyholder: { firstName: 'Maya' },
  property: {},
  schemaName: 'standard',
  stepName,
});

async function open() {
  const { client } = await signedInClient(sandbox, 'Moving in');
  return purchaseRecord('maya', { client, residencyId });
}
const sent = async () =>
  (await sandbox.requests()).flatMap((request) => {
    const [field = ''] = ('rootFields' in request && request.rootFields) || [];
    if (field !== save && field !== remove) return [];
    const { input } = (request as unknown as { variables: { input: { buyFlow?: Answers } } })
      .variables;
    // A deletion's input has no `buyFlow`, so it shows up under this word instead of a step name.
    return input.buyFlow?.stepName ?? 'deletion';
  });
const saved = async () => (await sandbox.patchState('Moving in', {})).buyFlows[residencyId];

/** The next start knows only what the phone has kept. */
function endApp() {
  const kept = ResidentStorer.getItem('purchases')!;
  ResidentStorer.clear();
  ResidentStorer.setItem('purchases', kept);
}

it('sends one after another, of answers that wait the latest, and deletes last', async () => {
  const record = await open();
  await sandbox.answer({ field: save, delay: 150, times: 1 });
  void record.save(answers('policyholder-details'));
  // Lets the first save set off. Without the wait its step would start after the later calls and
  // read `coverage-date` as the latest, and only that would be sent.
  await new Promise((resolve) => setTimeout(resolve, 50));
  void record.save(answers('coverage-details'));
  void record.save(answers('coverage-date'));
  expect(await record.remove()).toMatchObject({ is: 'arrived' });
  // Three saves make two requests: `coverage-details` is replaced while it waits, and the third
  // turn finds nothing left to send.
  expect(await sent()).toEqual(['policyholder-details', 'coverage-date', 'deletion']);
  expect(await saved()).toBeUndefined();
});

it('keeps what couldn’t be saved past the end of the app, but not past "Logout"', async () => {
  await sandbox.answer({ field: save, answer: { none: 'before' }, times: 1 });
  await (await open()).save(answers('coverage-date'));
  expect(await saved()).toBeUndefined();

  endApp();
  expect(await (await open()).load()).toMatchObject({
    stepName: 'coverage-date',
    returningProspect: true,
  });
  expect((await saved())?.policy.coverageList[0]?.amount).toBe('100000.00');
  expect(ResidentStorer.getItem('purchases')).toBeUndefined();

  const left = await open();
  await sandbox.answer({ field: save, answer: { none: 'before' }, delay: 50, times: 1 });
  const saving = left.save(answers('payment-information'));
  // Comes in the same turn as `save`, whose answers are already kept but whose step hasn't
  // started. That step finds its record gone from the map and sends nothing.
  ResidentStorer.clear();
  await saving;
  expect(ResidentStorer.getItem('purchases')).toBeUndefined();
});

it('begins with answers that the server still refuses', async () => {
  // Without `times` the sending at the start of `load` is refused too, so the answers stay due and
  // are laid over what the server returns.
  await sandbox.answer({ field: save, answer: { problem: 'GenericProblem' } });
  const record = await open();
  await record.save(answers('coverage-date'));
  expect(await record.load()).toMatchObject({
    stepName: 'coverage-date',
    policyholder: { firstName: 'Maya' },
  });
});

it('deletes a finished purchase at the next opportunity', async () => {
  const record = await open();
  await record.save(answers('confirmation'));
  await sandbox.answer({ field: remove, answer: { none: 'before' }, times: 1 });
  // The failed deletion takes the place of any answers due, and `load` sends it before it asks the
  // server.
  expect(await record.remove({ isFinished: true })).toMatchObject({ is: 'unknown' });
  expect(await record.load()).toMatchObject({ returningProspect: false });
  expect(await saved()).toBeUndefined();
});
