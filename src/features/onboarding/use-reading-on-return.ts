import { useIsFocused } from 'expo-router';
import { useEffect, useRef } from 'react';
import { useSingleRun } from '@/shared/hooks/use-single-run';

/**
 * What is done on the screens above a list changes it, so it is read again whenever the resident is back,
 * by the phone's own Back too. Where the way back asks for the same, one request does.
 */
export function useReadingOnReturn(refresh: () => Promise<unknown>) {
  const { run, isRunning } = useSingleRun(refresh);
  const isFocused = useIsFocused();
  const wasCovered = useRef(false);
  useEffect(() => {
    if (isFocused && wasCovered.current) void run();
    wasCovered.current = !isFocused;
  }, [isFocused, run]);
  return { readAgain: run, isReadingAgain: isRunning };
}
