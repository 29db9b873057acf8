import { useCallback, type ReactNode } from 'react';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { LoadingSpinner } from '@/shared/page/loading-spinner';

export type GuardProps = {
  children: ReactNode;
  /** Called while the screen is in front. Keep it the same between renders. */
  onInvalid: () => void;
};

/** Shows a screen only while what is chosen can be bought; undefined as long as nobody knows. */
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
