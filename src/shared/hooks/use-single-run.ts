import { useCallback, useEffect, useRef, useState } from 'react';

/**
 * Guards an action that sends something: while one run is under way, further presses do nothing,
 * so a double tap never pays twice. The guard closes at once, before React renders again.
 *
 * `run` gives what the action gives, or undefined when another run is still under way. A failure
 * reaches the caller and frees the guard. `isRunning` is for the look of the button.
 */
export function useSingleRun<Arguments extends unknown[], Result>(
  action: (...args: Arguments) => Promise<Result> | Result,
): { run: (...args: Arguments) => Promise<Result | undefined>; isRunning: boolean } {
  const [isRunning, setIsRunning] = useState(false);
  const isBusy = useRef(false);
  const latestAction = useRef(action);

  useEffect(() => {
    latestAction.current = action;
  });

  const run = useCallback(async (...args: Arguments) => {
    if (isBusy.current) return undefined;
    isBusy.current = true;
    setIsRunning(true);
    try {
      return await latestAction.current(...args);
    } finally {
      isBusy.current = false;
      setIsRunning(false);
    }
  }, []);

  return { run, isRunning };
}
