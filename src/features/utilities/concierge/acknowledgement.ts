import { askServer } from '@/shared/api/ask-server';
import { AT_ONCE_MS, readOutcome, type Sending } from '@/shared/outbox/sending';
import {
  AcknowledgeScheduledConciergeCallMutation,
  ScheduledConciergeCallQuery,
  type ScheduledConciergeCall,
} from '../documents';

/** The resident has seen that a call is booked. */
export const acknowledgement: Sending<{ id: string }, ScheduledConciergeCall> = {
  name: 'concierge-call-acknowledgement',
  takesAtMostMs: AT_ONCE_MS,
  isRepeatable: true,
  async send({ id }, { client, residencyId, inTime }) {
    const result = await client
      .mutation(AcknowledgeScheduledConciergeCallMutation, { residencyId, id }, inTime)
      .toPromise();
    const answer = result.data?.acknowledgeScheduledConciergeCall;
    return readOutcome(result, answer, 'ScheduledConciergeCallType');
  },
  async find({ id }, { client, residencyId }) {
    const answer = await askServer(client, ScheduledConciergeCallQuery, { residencyId });
    const call = answer.scheduledConciergeCall;
    if (call?.__typename !== 'ScheduledConciergeCallType') throw new Error('No call');
    return call.id === id && call.acknowledgedAt ? call : undefined;
  },
};
