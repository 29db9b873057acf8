import { useCallback, useState } from 'react';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';

type Answer = { refresh: () => Promise<unknown>; isCurrent: boolean };

/**
 * Asks the server at once when the screen comes to the front, and says whether it has answered since.
 * Until then a resident may have got what the phone still believes to be missing.
 */
export function useAnsweredInFront({ refresh, isCurrent }: Answer): boolean {
  const [progress, setProgress] = useState<'asking' | 'asked' | 'answered'>('asking');
  useFocusEffect(
    useCallback(() => {
      let isInFront = true;
      void refresh().then(() => {
        if (isInFront) setProgress('asked');
      });
      return () => {
        isInFront = false;
        setProgress('asking');
      };
    }, [refresh]),
  );
  // What failed is asked for again, and may be answered later.
  if (progress === 'asked' && isCurrent) setProgress('answered');
  return progress === 'answered';
}
