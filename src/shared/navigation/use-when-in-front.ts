import { useIsFocused } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';

/** Whether the caller's screen is in front, for answers that come late. Once left, it never is again. */
export function useIsInFront(): () => boolean {
  const isFocused = useIsFocused();
  const isInFront = useRef(false);
  useEffect(() => {
    isInFront.current = isFocused;
    return () => void (isInFront.current = false);
  }, [isFocused]);
  return useCallback(() => isInFront.current, []);
}

/**
 * Lets a late answer open or close something only for its own screen: at once while that is in front,
 * else when the resident is back, and never once the screen was left. Each move is made once.
 */
export function useWhenInFront() {
  const isFocused = useIsFocused();
  const isInFront = useIsInFront();
  const due = useRef<(() => void)[]>([]);

  useEffect(() => {
    if (isFocused) for (const move of due.current.splice(0)) move();
  }, [isFocused]);

  return useCallback(
    (move: () => void) => {
      if (isInFront()) move();
      else due.current.push(move);
    },
    [isInFront],
  );
}
