import { useIsFocused } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';

/**
 * Lets a late answer open or close something only for its own screen: at once while that is in front,
 * else when the resident is back, and never once the screen was left. Each move is made once.
 */
export function useWhenInFront() {
  const isFocused = useIsFocused();
  const isInFront = useRef(false);
  const due = useRef<(() => void)[]>([]);

  useEffect(() => {
    isInFront.current = isFocused;
    if (isFocused) for (const move of due.current.splice(0)) move();
    return () => void (isInFront.current = false);
  }, [isFocused]);

  return useCallback((move: () => void) => {
    if (isInFront.current) move();
    else due.current.push(move);
  }, []);
}
