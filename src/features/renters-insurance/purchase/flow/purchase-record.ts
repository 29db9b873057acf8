import { askServer } from '@/shared/api/ask-server';
import { writeDate } from '@/shared/localization/write-date';
import { Money } from '@/shared/money/money';
import { readOutcome, sendMutation, type Api, type Outcome } from '@/shared/outbox/sending';
import { createPauses } from '@/shared/platform/pauses';
import { ResidentStorer } from '@/shared/storage/resident-storer';
import { BuyFlowStepName } from '../purchase-names';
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

/** What was chosen on one screen, and for which day and home. */
type Draft = Answers & { basis: string };

/** Gives what the form holds; nothing when that can't be saved. */
type ReadForm = (stepName: BuyFlowStepName) => Answers | undefined;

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
  /** What is chosen on one screen isn't saved on the server, but the phone may end the app half-way. */
  const draft = `${owner}/draft`;
  let basis = '';
  let api: Api;
  let due: Due | undefined = readKept()[owner];
  let last: Promise<unknown> = Promise.resolve();
  let isSending = false;
  let pause = createPauses();
  let isWaiting = false;
  /** What was sent last: when nothing has changed since, leaving the purchase sends nothing. */
  let latest = '';
  let readForm: ReadForm | undefined;
  /** The step that is open; none until the first one has opened. */
  let openStep: BuyFlowStepName | undefined;
  const readAnswers = () => openStep && readForm?.(openStep);

  const inOrder = <Result>(step: () => Promise<Result>): Promise<Result> => {
    const result = last.then(step);
    last = result.catch(() => {});
    return result;
  };

  /** After "Logout" nothing is kept any more. */
  const keepHere = (key: string, next: Kept[string] | undefined) => {
    if (records?.get(owner) === record) keep(key, next);
  };

  const change = (next: Due | undefined) => {
    due = next;
    keepHere(owner, next);
  };

  const wish = (answers: Answers) => {
    latest = JSON.stringify(answers);
    change(answers);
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

  const sendAgain = () => {
    if (!due || isSending) return;
    const answers = due === 'deletion' ? undefined : readAnswers();
    if (answers) wish(answers);
    void inOrder(sendDue);
  };

  const sendAgainSoon = async () => {
    if (isWaiting) return;
    isWaiting = true;
    await pause();
    isWaiting = false;
    sendAgain();
  };

  const record = {
    setApi: (next: Api) => void (api = next),

    enter: (stepName: BuyFlowStepName) => {
      openStep = stepName;
      keepHere(draft, undefined);
    },

    /** Resolves when the server has answered, whatever it said. */
    save: (answers: Answers) => {
      wish(answers);
      return inOrder(sendDue);
    },

    /** Called when the purchase may be about to close. */
    saveChanges: () => {
      const chosen = openStep ? undefined : readForm?.(BuyFlowStepName.PropertyInformation);
      keepHere(draft, chosen && { ...chosen, basis });
      const answers = readAnswers();
      if (answers && JSON.stringify(answers) !== latest) void record.save(answers);
    },

    /** From now on, what is sent again comes from the open form. */
    follow: (read: ReadForm) => {
      readForm = read;
      return () => {
        record.saveChanges();
        keepHere(draft, undefined);
        readForm = openStep = undefined;
      };
    },

    /** A finished purchase whose deletion failed is deleted at the next opportunity. */
    remove: ({ isFinished = false } = {}) =>
      inOrder(async () => {
        const outcome = await sendDeletion(api);
        if (outcome.is === 'arrived') {
          change(undefined);
          // The form still holds the deleted purchase, which mustn't be saved again.
          if (readForm) readForm = () => undefined;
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
        const { stepName, property } = saved;
        // Another day has other first days and prices, and the home's address may have been corrected since.
        basis = JSON.stringify([writeDate(new Date()), property]);
        const kept = readKept()[draft] as Draft | undefined;
        const chosen = kept?.basis === basis ? kept : undefined;
        return { ...saved, ...chosen, stepName, ...newer } as SavedBuyFlow;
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

type Kept = Record<string, Due | Draft>;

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
