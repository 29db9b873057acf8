/*
 * Runs the saving and loading of the purchase record against the sandbox server, through the real
 * outbox. The tests post answers as a screen would, slow down or refuse chosen calls, and then
 * compare the requests made with what the server holds. Together they cover the order of sending,
 * answers that failed, a restart and a late deletion.
 */
import { Money } from '@/shared/money/money';
import { post } from '@/shared/outbox/outbox';
import { endOf, hasUnsent, outboxStore } from '@/shared/outbox/parcels';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { ResidentStorer } from '@/shared/storage/resident-storer';
import { testSandbox } from '../../../../../sandbox/testing/test-sandbox';
import { buyFlowSaving, loadBuyFlow } from './buy-flow-record';
import type { Answers } from './saved-answers';

const residencyId = 'residency-moving-in';
/**
 * `loadBuyFlow` picks unsent answers by exactly this scope, so posting and loading have to share
 * it.
 */
const scope = `maya/${residencyId}/${buyFlowSaving.name}/`;
const save = 'rentersInsuranceUpsertBuyFlow';
const remove = 'deleteRentersInsuranceBuyFlow';

const sandbox = testSandbox();
// As after "Logout", nothing goes on being sent.
afterEach(() => ResidentStorer.clear());

/**
 * The amount of 0 is deliberate: it has to survive storage and sending as an amount and not turn
 * into a missing one.
 */
const answers = (stepName: string): Answers => ({
  policy: {
    effectiveDate: '2027-03-01',
    coverageList: [
      { name: 'liability', amount: new Money(100_000), type: null },
      { name: 'pet_damage', amount: new Money(0), type: null },
    ],
    paymentPlan: 'Monthly',
  },
  policyholder: { firstName: 'Maya' },
  property: {},
  schemaName: 'standard',
  stepName,
});

/**
 * Counts on across the tests, so that `endOf` can't meet the id of an earlier parcel.
 */
let lastId = 0;
async function open() {
  const { client } = await signedInClient(sandbox, 'Moving in');
  const api = { client, residencyId };
  return {
    load: () => loadBuyFlow(scope, api),
    // Resolves when the parcel has come to its end, arrived or failed. Tests that don't await it
    // go on while it is under way.
    send: (content: Answers | null) => {
      const id = `${(lastId += 1)}`;
      post(buyFlowSaving, { id, scope, content, sender: 'screen' }, api);
      return endOf(id);
    },
  };
}
/**
 * Lists the saves by step name and the deletions as "deletion", in the order of the requests.
 * Other calls, such as the query for the record, are left out.
 */
const sent = async () =>
  (await sandbox.requests()).flatMap((request) => {
    const [field = ''] = ('rootFields' in request && request.rootFields) || [];
    if (field !== save && field !== remove) return [];
    const { input } = (request as unknown as { variables: { input: { buyFlow?: Answers } } })
      .variables;
    return input.buyFlow?.stepName ?? 'deletion';
  });
/**
 * The empty patch is a way to read the state without asking for a change.
 */
const saved = async () => (await sandbox.patchState('Moving in', {})).buyFlows[residencyId];

it('sends one after another, of answers that wait the latest, and deletes last', async () => {
  const { send } = await open();
  await sandbox.answer({ field: save, delay: 150, times: 1 });
  void send(answers('policyholder-details'));
  // Gives the first save time to set out. It is held up by 150, so the next two are posted while
  // it is still open.
  await new Promise((resolve) => setTimeout(resolve, 50));
  void send(answers('coverage-details'));
  await send(answers('coverage-date'));
  expect(await send(null)).toMatchObject({ status: 'arrived' });
  // "coverage-details" is missing because "coverage-date" replaced it while both were waiting for
  // the first save.
  expect(await sent()).toEqual(['policyholder-details', 'coverage-date', 'deletion']);
  expect(await saved()).toBeUndefined();
});

it('never sends again what has failed after newer answers have arrived', async () => {
  const { send, load } = await open();
  await sandbox.answer({
    field: save,
    answer: { problem: 'GenericProblem' },
    delay: 150,
    times: 1,
  });
  // Its failure comes after the newer answers were posted, so a retry would overwrite the newer
  // step with the older one.
  void send(answers('policyholder-details'));
  await new Promise((resolve) => setTimeout(resolve, 50));
  await send(answers('coverage-details'));
  expect(await load()).toMatchObject({ stepName: 'coverage-details' });
  expect((await saved())?.stepName).toBe('coverage-details');
});

it('begins with answers that the server still refuses, and sends them once it takes them', async () => {
  // Two refusals: the first meets the send, the second the attempt that the first `load` makes.
  // The second `load` then gets through.
  await sandbox.answer({ field: save, answer: { problem: 'GenericProblem' }, times: 2 });
  const { send, load } = await open();
  expect(await send(answers('coverage-date'))).toMatchObject({ status: 'failed' });
  // The server has no record yet, so these values come from the unsent parcel laid over its
  // answer.
  expect(await load()).toMatchObject({
    stepName: 'coverage-date',
    policyholder: { firstName: 'Maya' },
  });
  expect(await saved()).toBeUndefined();

  // The next start knows only what the phone has kept.
  outboxStore().setState({ parcels: ResidentStorer.getList('outbox') });
  expect(await load()).toMatchObject({ stepName: 'coverage-date', returningProspect: true });
  const amounts = (await saved())?.policy.coverageList.map(({ amount }) => amount);
  // The phone stored plain numbers, and these strings show that they were turned into `Money`
  // again before sending.
  expect(amounts).toEqual(['100000.00', '0.00']);
  expect(hasUnsent()).toBe(false);
});

it('deletes a finished purchase at the next opportunity', async () => {
  const { send, load } = await open();
  await send(answers('confirmation'));
  // Refused once, so the deletion fails here and succeeds when `load` looks after the parcel,
  // before it asks for the record.
  await sandbox.answer({ field: remove, answer: { problem: 'GenericProblem' }, times: 1 });
  expect(await send(null)).toMatchObject({ status: 'failed' });
  expect(await load()).toMatchObject({ returningProspect: false });
  expect(await saved()).toBeUndefined();
});
