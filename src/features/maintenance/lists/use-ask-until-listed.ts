import { useFocusedInterval } from '@/shared/hooks/use-focused-interval';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import type { useMaintenanceRequests } from '../use-maintenance-requests';

/**
 * The server has this request, so the list is read until it is there too: whoever doesn't see it would send
 * it again.
 */
export function useAskUntilListed(
  newId: string | undefined,
  { requests, refresh }: Pick<ReturnType<typeof useMaintenanceRequests>, 'requests' | 'refresh'>,
) {
  const isMissing = newId !== undefined && !requests?.some(({ id }) => id === newId);
  useFocusEffect(() => {
    if (isMissing) void refresh();
  }, [isMissing, refresh]);
  useFocusedInterval({ callback: refresh, disabled: !isMissing });
}
