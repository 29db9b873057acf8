import { useEffect, useState } from 'react';

/** Whether something has been so for a while: nothing blinks for what is over in no time. */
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
