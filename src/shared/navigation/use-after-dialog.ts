import { useEffect, useEffectEvent } from 'react';

/** After this time, a dialog or sheet that closes is out of sight, and the next page may open. */
export const DIALOG_CLOSING_MS = 500;

/** Goes on once the dialog has closed, unless `isClosing` has changed meanwhile. */
export function useAfterDialog(isClosing: boolean, goOn: () => void) {
  const onClosed = useEffectEvent(goOn);
  useEffect(() => {
    if (!isClosing) return undefined;
    const timer = setTimeout(() => onClosed(), DIALOG_CLOSING_MS);
    return () => clearTimeout(timer);
  }, [isClosing]);
}
