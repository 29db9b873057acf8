import { isProblem, type ProblemError } from '@/shared/api/read-answer';
import { Datadog } from '@/shared/monitoring/datadog';
import { readOutcome } from '@/shared/outbox/sending';
import { removalSending } from '../removal/removal';
import { updatePaymentMethodMutation } from './payment-methods';

/** What may be used only once is no longer saved. */
export const paymentMethodRemoval = removalSending({
  name: 'remove-payment-method',
  async remove({ id, residencyId }, { client, inTime }) {
    const variables = { id, oneTimeUse: true, residencyId };
    const result = await client
      .mutation(updatePaymentMethodMutation, variables, inTime)
      .toPromise();
    const answer = result.data?.updatePaymentMethod;
    const kind = isProblem(answer) ? undefined : answer?.__typename;
    const outcome = readOutcome(result, answer, kind ?? 'CardPaymentMethodType');
    if (outcome.is === 'refused') {
      const { message } = (outcome.error as ProblemError).problem;
      Datadog.logError('updatePaymentMethod Problem', { message });
    }
    if (outcome.is === 'unknown') {
      Datadog.logError('updatePaymentMethod Error', { message: outcome.error.message });
    }
    return outcome;
  },
  eventOf: ({ id }) => ({
    eventName: 'payments_wallet_frontend_events',
    eventData: { event_description: 'Payment Method Removed', payment_method_id: id },
  }),
});
