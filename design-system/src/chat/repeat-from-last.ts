import { withDelay, withRepeat, withSequence } from 'react-native-reanimated';

/**
 * Runs a cycle without end, each one from where the last one stopped. `withRepeat` alone returns to
 * the value before the first cycle every time.
 */
export function repeatFromLast(makeCycle: () => number, delay: number): number {
  return withDelay(delay, withSequence(makeCycle(), withRepeat(makeCycle(), -1)));
}
