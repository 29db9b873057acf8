import { readOutcome, type Sending } from '@/shared/outbox/sending';
import {
  AcknowledgeScheduledConciergeCallMutation,
  type ScheduledConciergeCall,
} from '../documents';

/** The resident has seen that a call is booked. */
export const acknowledgement: Sending<{ id: string }, ScheduledConciergeCall> = {
  name: 'concierge-call-acknowledgement',
  async send({ id }, { client, residencyId }) {
    const result = await client
      .mutation(AcknowledgeScheduledConciergeCallMutation, { residencyId, id })
      .toPromise();
    const answer = result.data?.acknowledgeScheduledConciergeCall;
    return readOutcome(result, answer, 'ScheduledConciergeCallType');
  },
};
