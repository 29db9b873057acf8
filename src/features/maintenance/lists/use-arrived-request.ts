import { useIsFocused } from 'expo-router';
import { useStore } from 'zustand';
import { useWhen } from '@/shared/hooks/use-when';
import { outboxStore } from '@/shared/outbox/parcels';
import { useSender } from '@/shared/outbox/use-send-once';
import { findSent, requestSending, type CreatedRequest } from '../new-request/request-sending';
import { letGoOfSent } from '../new-request/unfinished-request';

/** Hears once that the last request has arrived, also when its intake was closed before that. */
export function useArrivedRequest(hear: ((id: string) => void) | undefined) {
  const { scope } = useSender(requestSending, '');
  const isFocused = useIsFocused();
  const arrived = useStore(outboxStore(), () =>
    findSent(scope).find(({ status }) => status === 'arrived'),
  );
  useWhen(isFocused && hear && arrived, ({ answer }) => {
    letGoOfSent(scope);
    hear?.((answer as CreatedRequest).id);
  });
}
