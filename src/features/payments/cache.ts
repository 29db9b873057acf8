import type { Cache, UpdateResolver } from '@urql/exchange-graphcache';
import type { ResultOf, VariablesOf } from 'gql.tada';
import type { CacheEntries } from '@/shared/api/cache-entries';
import { isProblem } from '@/shared/api/read-answer';
import type {
  CancelScheduledPaymentMutation,
  DeleteAutoPaymentMutation,
} from './scheduled/documents';
import type { updatePaymentMethodMutation } from './wallet/payment-methods';

/** Only the list forgets it. The record stays: an autopay shows the card that has left the wallet. */
function takeOut(
  cache: Cache,
  list: string | null,
  field: string,
  entity: { __typename: string; id: string },
) {
  const listed = list && cache.resolve(list, field);
  if (!Array.isArray(listed)) return;
  const key = cache.keyOfEntity(entity);
  cache.link(list, field, listed.filter((other) => other !== key) as string[]);
}

const listOf = (cache: Cache, field: string, args?: { residencyId: string }) => {
  const list = cache.resolve('Query', field, args);
  return typeof list === 'string' ? list : null;
};

type Cancellation =
  | ResultOf<typeof CancelScheduledPaymentMutation>['cancelScheduledPayment']
  | ResultOf<typeof DeleteAutoPaymentMutation>['deleteAutoPayment'];

/** Payments of both kinds stand in one list. */
const cancellationUpdate: UpdateResolver<
  Record<string, Cancellation>,
  VariablesOf<typeof CancelScheduledPaymentMutation>
> = (answer, { input: { residencyId } }, cache, { fieldName }) => {
  const payment = answer[fieldName];
  if (!payment || isProblem(payment)) return;
  takeOut(cache, listOf(cache, 'upcomingPayments', { residencyId }), 'payments', payment);
};

type UpdateDocument = typeof updatePaymentMethodMutation;
const updatePaymentMethodUpdate: UpdateResolver<ResultOf<UpdateDocument>> = (
  { updatePaymentMethod: method },
  _args,
  cache,
) => {
  if (!method || !('oneTimeUse' in method) || !method.oneTimeUse) return;
  takeOut(cache, listOf(cache, 'paymentMethods'), 'paymentMethods', method);
};

export const paymentsCache: CacheEntries = {
  updates: {
    cancelScheduledPayment: cancellationUpdate as UpdateResolver,
    deleteAutoPayment: cancellationUpdate as UpdateResolver,
    updatePaymentMethod: updatePaymentMethodUpdate as UpdateResolver,
  },
};
