import { sendMutation, type Api, type Sending } from '@/shared/outbox/sending';
import { useSendUntilKnown } from '@/shared/outbox/use-send-until-known';
import { ScheduleConciergeCallMutation, type ScheduledConciergeCall } from '../documents';

/** A call that the resident has booked on the scheduling service's page, by its record there. */
type BookedCall = { uri: string };

/**
 * Tells the server of a booked call. The phone keeps it until the server has it, or the resident would be led
 * to book a second one.
 */
export const callBooking: Sending<BookedCall, ScheduledConciergeCall> = {
  name: 'concierge-call',
  isRepeatable: true,
  send: async (call, api) => ({ is: 'arrived', answer: await record(call, api) }),
  // When the answer is lost, the call is simply sent again: the server recognises it.
  find: record,
};

async function record({ uri }: BookedCall, { client, residencyId }: Api) {
  const outcome = await sendMutation(
    { client },
    ScheduleConciergeCallMutation,
    { residencyId, uri },
    'ScheduledConciergeCallType',
  );
  if (outcome.is !== 'arrived') throw outcome.error;
  return outcome.answer;
}

/** Books calls, and tells the server of one that it doesn't know yet. */
export const useCallBooking = (
  options?: Parameters<typeof useSendUntilKnown<BookedCall, ScheduledConciergeCall>>[1],
) => useSendUntilKnown(callBooking, options);
