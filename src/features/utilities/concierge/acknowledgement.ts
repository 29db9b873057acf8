import { askServer } from '@/shared/api/ask-server';
import { sendMutation, type Sending } from '@/shared/outbox/sending';
import {
  AcknowledgeScheduledConciergeCallMutation,
  ScheduledConciergeCallQuery,
  type ScheduledConciergeCall,
} from '../documents';

/** The resident has seen that a call is booked. */
export const acknowledgement: Sending<{ id: string }, ScheduledConciergeCall> = {
  name: 'concierge-call-acknowledgement',
  isRepeatable: true,
  send: ({ id }, api) =>
    sendMutation(
      api,
      AcknowledgeScheduledConciergeCallMutation,
      { residencyId: api.residencyId, id },
      'ScheduledConciergeCallType',
    ),
  async find({ id }, { client, residencyId }) {
    const answer = await askServer(client, ScheduledConciergeCallQuery, { residencyId });
    const call = answer.scheduledConciergeCall;
    if (call?.__typename !== 'ScheduledConciergeCallType') throw new Error('No call');
    return call.id === id && call.acknowledgedAt ? call : undefined;
  },
};
