import { askServer } from '@/shared/api/ask-server';
import { Money } from '@/shared/money/money';
import { readOutcome, sendMutation, type Api, type Outcome } from '@/shared/outbox/sending';
import { createPauses } from '@/shared/platform/pauses';
import { ResidentStorer } from '@/shared/storage/resident-storer';
import {
  buyFlowQuery,
  deleteBuyFlowMutation,
  saveBuyFlowMutation,
  type Answers,
  type SavedBuyFlow,
} from './saved-answers';

const KEY = 'purchases';

/** What is still to be sent: the latest answers, or the deletion of a finished purchase. */
type Due = Answers | 'deletion';

/**
 * All requests about the purchase that the server keeps for a home go through this, one after another. When
 * several answers wait, only the latest are sent. The phone keeps them until the server has them, also when
 * the app ends.
 */
type PurchaseRecord = ReturnType<typeof createPurchaseRecord>;

let records: Map<string, PurchaseRecord> | undefined;

export function purchaseRecord(owner: string, api: Api): PurchaseRecord {
  if (!records) ResidentStorer.onClear(() => records?.clear());
  records ??= new Map();
  const record = records.get(owner) ?? createPurchaseRecord(owner);
  records.set(owner, record);
  record.setApi(api);
  return record;
}

function createPurchaseRecord(owner: string) {
  let api: Api;
  let due: Due | undefined = readKept()[owner];
  let last: Promise<unknown> = Promise.resolve();
  let isSending = false;
  let pause = createPauses();
  let isWaiting = false;

  const inOrder = <Result>(step: () => Promise<Result>): Promise<Result> => {
    const result = last.then(step);
    last = result.catch(() => {});
    return result;
  };

  const change = (next: Due | undefined) => {
    due = next;
    // After "Logout" nothing is kept any more.
    if (records?.get(owner) === record) keep(owner, next);
  };

  const sendDue = async () => {
    const sent = due;
    if (!sent || records?.get(owner) !== record) return;
    isSending = true;
    const outcome = await (sent === 'deletion' ? sendDeletion(api) : sendAnswers(sent, api));
    isSending = false;
    if (outcome.is === 'arrived' && due === sent) change(undefined);
    if (outcome.is !== 'unknown') pause = createPauses();
    else if (records?.get(owner) === record) void sendAgainSoon();
  };

  const sendAgainSoon = async () => {
    if (isWaiting) return;
    isWaiting = true;
    await pause();
    isWaiting = false;
    if (!isSending) void inOrder(sendDue);
  };

  const record = {
    setApi: (next: Api) => void (api = next),

    /** Resolves when the server has answered, whatever it said. */
    save: (answers: Answers) => {
      change(answers);
      return inOrder(sendDue);
    },

    /** A finished purchase whose deletion failed is deleted at the next opportunity. */
    remove: ({ isFinished = false } = {}) =>
      inOrder(async () => {
        const outcome = await sendDeletion(api);
        if (outcome.is === 'arrived') {
          change(undefined);
        } else if (isFinished) {
          change('deletion');
          void sendAgainSoon();
        }
        return outcome;
      }),

    /** The saved purchase, with answers that are still to be sent. Throws when the server can't be asked. */
    load: () =>
      inOrder(async () => {
        await sendDue();
        const { residencyId } = api;
        const { rentersInsuranceBuyFlow: saved } = await askServer(api.client, buyFlowQuery, {
          residencyId,
        });
        if (saved.__typename !== 'RentersInsuranceBuyFlow') return saved;
        const newer = due === 'deletion' ? undefined : due;
        return { ...saved, ...newer } as SavedBuyFlow;
      }),
  };
  return record;
}

function sendAnswers(buyFlow: Answers, { client, residencyId }: Api) {
  const input = { residencyId, buyFlow };
  return sendMutation({ client }, saveBuyFlowMutation, { input }, 'RentersInsuranceBuyFlow');
}

async function sendDeletion({ client, residencyId }: Api): Promise<Outcome<unknown>> {
  const result = await client
    .mutation(deleteBuyFlowMutation, { input: { residencyId } })
    .toPromise();
  const answer = result.data?.deleteRentersInsuranceBuyFlow;
  return answer?.__typename === 'NonexistentBuyFlowProblem'
    ? { is: 'arrived', answer }
    : readOutcome(result, answer, 'RentersInsuranceBuyFlow');
}

type Kept = Record<string, Due>;

function readKept(): Kept {
  try {
    return JSON.parse(ResidentStorer.getItem(KEY) ?? '{}', (name, value) =>
      name === 'amount' && typeof value === 'number' ? new Money(value) : value,
    );
  } catch {
    return {};
  }
}

function keep(key: string, value: Kept[string] | undefined) {
  const kept = { ...readKept(), [key]: value };
  if (Object.values(kept).some(Boolean)) ResidentStorer.setItem(KEY, JSON.stringify(kept));
  else ResidentStorer.removeItem(KEY);
}
