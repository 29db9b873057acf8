import { ProblemError } from '@/shared/api/read-answer';
import type { useAnswer } from '@/shared/api/use-answer';
import { useParcels } from '@/shared/outbox/use-send-once';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { ScheduledConciergeCallQuery } from '../documents';
import { callBooking } from './call-booking';
import { useKickflipMove } from './use-kickflip-move';

type Options = Parameters<typeof useKickflipMove>[0] &
  Pick<Parameters<typeof useAnswer>[0], 'asksOnFocus' | 'orThrow' | 'requestPolicy'>;

/** Whether a concierge will call, as the server, the partner or only this phone knows. */
export function useConciergeCall({ isOffered = true, ...question }: Options = {}) {
  const { data, failure, isLoading, isAsking } = useHomeAnswer(ScheduledConciergeCallQuery, {
    pause: !isOffered,
    ...question,
  });
  const call = data?.scheduledConciergeCall ?? undefined;
  const isUntold = useParcels(callBooking, '').parcels.length > 0;
  const partner = useKickflipMove({ isOffered });
  return {
    /** As the server has it. */
    call,
    partner,
    isBooked: call !== undefined || isUntold || partner.hasKickflipScheduled,
    isAsking,
    isLoading,
    /** The server has said what it knows, or that it can't. */
    isKnown: data !== undefined || failure instanceof ProblemError,
  };
}
