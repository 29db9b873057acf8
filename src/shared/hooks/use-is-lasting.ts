import { useEffect, useState } from 'react';

/** Whether something has been on for this long, so that a spinner doesn't blink for a short wait. */
export function useIsLasting(isOn: boolean, afterMs: number) {
  const [isLasting, setIsLasting] = useState(false);
  useEffect(() => {
    if (!isOn) return undefined;
    const timer = setTimeout(() => setIsLasting(true), afterMs);
    return () => {
      clearTimeout(timer);
      setIsLasting(false);
    };
  }, [isOn, afterMs]);
  return isOn && isLasting;
}
