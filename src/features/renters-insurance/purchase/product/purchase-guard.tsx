import { useCallback, type ReactNode } from 'react';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { LoadingSpinner } from '@/shared/page/loading-spinner';

export type GuardProps = {
  children: ReactNode;
  /** Called while the screen is in front. Keep it the same between renders. */
  onInvalid: () => void;
};

/**
 * Shows a screen only while the choice made before can be bought. `isInvalid` is undefined until that is
 * known.
 */
export function PurchaseGuard({
  isInvalid,
  onInvalid,
  children,
}: GuardProps & { isInvalid: boolean | undefined }) {
  useFocusEffect(
    useCallback(() => {
      if (isInvalid) onInvalid();
    }, [isInvalid, onInvalid]),
  );
  if (isInvalid === undefined) return <LoadingSpinner />;
  return isInvalid ? null : children;
}
