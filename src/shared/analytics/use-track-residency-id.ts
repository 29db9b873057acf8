import { useEffect } from 'react';
import { useSnowplowTracker } from '@/shared/monitoring/tracker-store';
import { useResidencyId } from '@/shared/session/session-hooks';
import { generateResidencyContext, RESIDENCY_CONTEXT_TAG } from './contexts';

/** Events carry the selected home's residency for as long as the calling layout shows. */
export function useTrackResidencyId() {
  const tracker = useSnowplowTracker();
  const residencyId = useResidencyId();
  useEffect(() => {
    if (residencyId) tracker?.addGlobalContexts(generateResidencyContext(residencyId));
    return () => tracker?.removeGlobalContexts([RESIDENCY_CONTEXT_TAG]);
  }, [tracker, residencyId]);
}
