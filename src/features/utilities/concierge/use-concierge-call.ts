import { useParcels } from '@/shared/outbox/use-send-once';
import { callBooking } from './call-booking';
import { useKickflipMove } from './use-kickflip-move';

type Answer = { __typename?: string } | null | undefined;

/** Whether a concierge will call, as the server (by `answer`), the partner or only this phone knows. */
export function useConciergeCall(answer: Answer) {
  const isUntold = useParcels(callBooking, '').parcels.length > 0;
  const partner = useKickflipMove();
  const isKnownToServer = answer?.__typename === 'ScheduledConciergeCallType';
  return { partner, isBooked: isKnownToServer || isUntold || partner.hasKickflipScheduled };
}
