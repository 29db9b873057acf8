import { sendMutation, type Sending } from '@/shared/outbox/sending';
import {
  AcknowledgeScheduledConciergeCallMutation,
  type ScheduledConciergeCall,
} from '../documents';

/** The resident has seen that a call is booked. */
export const acknowledgement: Sending<{ id: string }, ScheduledConciergeCall> = {
  name: 'concierge-call-acknowledgement',
  isIdempotent: true,
  send: ({ id }, api) =>
    sendMutation(
      api,
      AcknowledgeScheduledConciergeCallMutation,
      { residencyId: api.residencyId, id },
      'ScheduledConciergeCallType',
    ),
};
