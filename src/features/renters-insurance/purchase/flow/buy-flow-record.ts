import { askServer } from '@/shared/api/ask-server';
import { Money } from '@/shared/money/money';
import { lookAfter } from '@/shared/outbox/outbox';
import { allParcels } from '@/shared/outbox/parcels';
import { readOutcome, sendMutation, type Api, type Sending } from '@/shared/outbox/sending';
import {
  buyFlowQuery,
  deleteBuyFlowMutation,
  saveBuyFlowMutation,
  type Answers,
  type SavedBuyFlow,
} from './saved-answers';

/** The record of an unfinished purchase that the server keeps for a home. Null deletes it. */
export const buyFlowSaving: Sending<Answers | null, unknown> = {
  name: 'renters-insurance-buy-flow',
  isIdempotent: true,
  canWait: true,
  isSentUntilKnown: true,
  async send(answers, api) {
    const { client, residencyId, inTime } = api;
    if (answers) {
      const input = { residencyId, buyFlow: withAmounts(answers) };
      return sendMutation(api, saveBuyFlowMutation, { input }, 'RentersInsuranceBuyFlow');
    }
    const result = await client.mutation(deleteBuyFlowMutation, { input: { residencyId } }, inTime);
    const answer = result.data?.deleteRentersInsuranceBuyFlow;
    return answer?.__typename === 'NonexistentBuyFlowProblem'
      ? { is: 'arrived', answer }
      : readOutcome(result, answer, 'RentersInsuranceBuyFlow');
  },
};

/** The saved purchase, with answers that are still to be sent. Throws when the server can't be asked. */
export async function loadBuyFlow(scope: string, api: Api) {
  await lookAfter(buyFlowSaving, scope, api);
  const { residencyId } = api;
  const { rentersInsuranceBuyFlow: saved } = await askServer(api.client, buyFlowQuery, {
    residencyId,
  });
  if (saved.__typename !== 'RentersInsuranceBuyFlow') return saved;
  const unsent = allParcels().filter((one) => one.scope === scope && one.status !== 'arrived');
  const newer = unsent.at(-1)?.content as Answers | null | undefined;
  return { ...saved, ...(newer && withAmounts(newer)) } as SavedBuyFlow;
}

/** The phone keeps amounts as numbers. */
const withAmounts = (answers: Answers): Answers => ({
  ...answers,
  policy: {
    ...answers.policy,
    coverageList: answers.policy.coverageList.map((coverage) => ({
      ...coverage,
      // None differs from one of 0.
      amount: coverage.amount == null ? coverage.amount : new Money(Number(coverage.amount)),
    })),
  },
});
