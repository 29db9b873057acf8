import { useIsFocused } from 'expo-router';
import { useEffect, useRef } from 'react';
import { useSingleRun } from '@/shared/hooks/use-single-run';

/**
 * Screens that open above a list change what it shows. So it is read again whenever the resident is back,
 * also by the phone's own Back. If the way back asks for that too, there is only one request.
 */
export function useRefreshOnReturn(refresh: () => Promise<unknown>) {
  const { run, isRunning } = useSingleRun(refresh);
  const isFocused = useIsFocused();
  const wasCovered = useRef(false);
  useEffect(() => {
    if (isFocused && wasCovered.current) void run();
    wasCovered.current = !isFocused;
  }, [isFocused, run]);
  return { readAgain: run, isReadingAgain: isRunning };
}
