import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import { useClient } from 'urql';
import { useThrowToErrorBoundary } from '@/shared/errors/use-throw-to-error-boundary';
import { useResidencyId } from '@/shared/session/session-hooks';
import type { Partner } from './partner';

/**
 * A new connection each time the screen comes to the front, until a page is in use: from then on that
 * page keeps the one that it was made with.
 */
export function useConnection(partner: Partner, isInUse: boolean) {
  const client = useClient();
  const residencyId = useResidencyId();
  const isFocused = useIsFocused();
  const { throwToErrorBoundary } = useThrowToErrorBoundary();
  const [connection, setConnection] = useState<Awaited<ReturnType<Partner['connect']>>>();

  const isWanted = isFocused && !isInUse;
  useEffect(() => {
    if (!isWanted) return undefined;
    let isLate = false;
    partner.connect({ client, residencyId }).then(
      (made) => isLate || setConnection(made),
      (error: unknown) => isLate || throwToErrorBoundary(error),
    );
    return () => void (isLate = true);
  }, [partner, client, residencyId, isWanted, throwToErrorBoundary]);
  return connection;
}
