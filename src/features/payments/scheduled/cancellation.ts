import type { CombinedError } from '@urql/core';
import { askServer } from '@/shared/api/ask-server';
import { ProblemError } from '@/shared/api/read-answer';
import { Datadog } from '@/shared/monitoring/datadog';
import { readOutcome, type Api } from '@/shared/outbox/sending';
import { pendingPaymentsQuery } from '../pay/pending-payments';
import { removalSending, type Removal } from '../removal/removal';
import {
  CancelScheduledPaymentMutation,
  DeleteAutoPaymentMutation,
  UpcomingPaymentsQuery,
} from './documents';

/** One payment can have the id of an autopay. */
async function isUpcoming(
  type: 'AutoPayment' | 'Payment',
  { id, residencyId }: Removal,
  { client }: Api,
) {
  const { upcomingPayments } = await askServer(client, UpcomingPaymentsQuery, { residencyId });
  if (upcomingPayments?.__typename !== 'UpcomingPayments') {
    throw upcomingPayments ? new ProblemError(upcomingPayments) : new Error('No list of payments');
  }
  return upcomingPayments.payments.some(
    ({ __typename: is, ...payment }) => is === type && payment.id === id,
  );
}

/** Whether the money is on its way: then the payment is no longer upcoming, and yet wasn't called off. */
async function isBeingMade({ id, residencyId }: Removal, { client }: Api) {
  const { immediatePendingPayments: answer } = await askServer(client, pendingPaymentsQuery, {
    residencyId,
  });
  if (answer?.__typename !== 'ImmediatePendingPayments') throw new Error('No pending payments');
  return answer.payments.some((payment) => payment.id === id);
}

function reportErrors(error: CombinedError | undefined) {
  if (!error || error.graphQLErrors.length === 0) return;
  const message = 'CancelScheduledPayment: GraphQL Error(s) occurred';
  Datadog.addError(new Error(message, { cause: error.graphQLErrors }));
}

const eventOf = () => ({
  eventName: 'payments_home_frontend_events',
  eventData: { event_description: 'Scheduled Payment Cancelled', error_message: null },
});

export const cancelScheduledPayment = removalSending({
  name: 'cancel-scheduled-payment',
  async remove({ id, residencyId }, { client, inTime }) {
    const variables = { input: { id, residencyId } };
    const result = await client
      .mutation(CancelScheduledPaymentMutation, variables, inTime)
      .toPromise();
    reportErrors(result.error);
    return readOutcome(result, result.data?.cancelScheduledPayment, 'Payment');
  },
  isRemoved: async (payment, api) =>
    !(await isUpcoming('Payment', payment, api)) && !(await isBeingMade(payment, api)),
  eventOf,
});

export const deleteAutoPayment = removalSending({
  name: 'delete-autopayment',
  async remove({ id, residencyId }, { client, inTime }) {
    const variables = { input: { id, residencyId } };
    const result = await client.mutation(DeleteAutoPaymentMutation, variables, inTime).toPromise();
    reportErrors(result.error);
    return readOutcome(result, result.data?.deleteAutoPayment, 'AutoPayment');
  },
  isRemoved: async (autopay, api) => !(await isUpcoming('AutoPayment', autopay, api)),
  eventOf,
});
