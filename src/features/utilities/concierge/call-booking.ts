import { sendMutation, type Sending } from '@/shared/outbox/sending';
import { ScheduleConciergeCallMutation, type ScheduledConciergeCall } from '../documents';

/** A call that the resident has booked on the scheduling service's page, by its record there. */
type BookedCall = { uri: string };

/**
 * Tells the server of a booked call. The phone keeps it until the server has it, or the resident would be led
 * to book a second one.
 */
export const callBooking: Sending<BookedCall, ScheduledConciergeCall> = {
  name: 'concierge-call',
  isIdempotent: true,
  isSentUntilKnown: true,
  send: ({ uri }, api) =>
    sendMutation(
      api,
      ScheduleConciergeCallMutation,
      { residencyId: api.residencyId, uri },
      'ScheduledConciergeCallType',
    ),
};
