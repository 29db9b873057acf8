import { askServer } from '@/shared/api/ask-server';
import { ProblemError } from '@/shared/api/read-answer';
import { isCombinedError } from '@/shared/errors/combined-error';
import { Datadog } from '@/shared/monitoring/datadog';
import { sendMutation, type Api, type Outcome, type SendingApi } from '@/shared/outbox/sending';
import { paymentsRootQuery } from '../home/payments-root';
import { removalSending, type Removal } from '../removal/removal';
import {
  CancelScheduledPaymentMutation,
  DeleteAutoPaymentMutation,
  UpcomingPaymentsQuery,
} from './documents';

type UpcomingType = 'AutoPayment' | 'Payment';

/** One payment can have the id of an autopay. */
async function isUpcoming(type: UpcomingType, { id, residencyId }: Removal, { client }: Api) {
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
  const { immediatePendingPayments: answer } = await askServer(client, paymentsRootQuery, {
    residencyId,
    includeFlexibleRent: false,
  });
  if (answer?.__typename !== 'ImmediatePendingPayments') throw new Error('No pending payments');
  return answer.payments.some((payment) => payment.id === id);
}

type Variables = { input: { id: string; residencyId: string } };

const cancellation = (
  name: 'cancel-scheduled-payment' | 'delete-autopayment',
  type: UpcomingType,
  callOff: (api: SendingApi, variables: Variables) => Promise<Outcome<unknown>>,
) =>
  removalSending({
    name,
    async remove({ id, residencyId }, api) {
      const outcome = await callOff(api, { input: { id, residencyId } });
      const cause = outcome.is === 'unknown' && isCombinedError(outcome.error) && outcome.error;
      if (cause && cause.graphQLErrors.length > 0) {
        const message = 'CancelScheduledPayment: GraphQL Error(s) occurred';
        Datadog.addError(new Error(message, { cause: cause.graphQLErrors }));
      }
      return outcome;
    },
    isRemoved: async (removal, api) =>
      !(await isUpcoming(type, removal, api)) &&
      (type === 'AutoPayment' || !(await isBeingMade(removal, api))),
    eventOf: () => ({
      eventName: 'payments_home_frontend_events',
      eventData: { event_description: 'Scheduled Payment Cancelled', error_message: null },
    }),
  });

export const cancelScheduledPayment = cancellation(
  'cancel-scheduled-payment',
  'Payment',
  (api, variables) => sendMutation(api, CancelScheduledPaymentMutation, variables, 'Payment'),
);

export const deleteAutoPayment = cancellation(
  'delete-autopayment',
  'AutoPayment',
  (api, variables) => sendMutation(api, DeleteAutoPaymentMutation, variables, 'AutoPayment'),
);
