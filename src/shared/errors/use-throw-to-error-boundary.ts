import { useCallback, useRef, useState } from 'react';
import { Datadog } from '@/shared/monitoring/datadog';
import { ErrorsToHandleInBoundary, hasGraphQLError } from './combined-error';

/**
 * Hands a failure from outside rendering (a promise, an event handler) to the nearest error boundary:
 * the error is thrown by the component's next render.
 */
export function useThrowToErrorBoundary() {
  const [stored, setStored] = useState<{ error: unknown }>();
  const hasLogged = useRef(false);
  const throwToErrorBoundary = useCallback((error: unknown) => setStored({ error }), []);

  if (stored?.error) {
    const hasOwnPage = ErrorsToHandleInBoundary.some((code) => hasGraphQLError(stored.error, code));
    // React may render a failing component again before it gives up: one log entry is enough.
    // oxlint-disable-next-line react/refs
    if (!hasOwnPage && !hasLogged.current) {
      // oxlint-disable-next-line react/refs
      hasLogged.current = true;
      Datadog.logError('Error thrown with useThrowToErrorBoundary', { error: stored.error });
    }
    throw stored.error;
  }
  return { throwToErrorBoundary };
}
