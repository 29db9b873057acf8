import { useEffect, useEffectEvent } from 'react';

/** Does something once there is a reason to, and again with each new one. */
export function useWhen<Reason>(
  reason: Reason | false | undefined,
  act: (reason: Reason) => unknown,
) {
  const onReason = useEffectEvent(act);
  useEffect(() => {
    if (reason) void onReason(reason);
  }, [reason]);
}
