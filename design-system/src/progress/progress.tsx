import type { ColorValue, ViewProps } from 'react-native';

import { DeterminateCircularProgress, IndeterminateCircularProgress } from './circular-progress';
import { DeterminateLinearProgress, IndeterminateLinearProgress } from './linear-progress';

type ProgressProps = ViewProps & {
  /** A bar, or a ring. */
  type?: 'linear' | 'circular';
  /** Runs without end; `progress` is not used. */
  indeterminate?: boolean;
  /** Fraction done, from 0 to 1. */
  progress?: number;
  /** Only for a ring. */
  radius?: number;
  /** Only for a ring. */
  strokeWidth?: number;
  /** Only for a ring. */
  indicatorColor?: ColorValue;
};

/** The one progress indicator of the app. */
export function Progress({
  type = 'linear',
  indeterminate = false,
  progress = 0,
  ...indicatorProps
}: ProgressProps) {
  if (type === 'linear') {
    return indeterminate ? (
      <IndeterminateLinearProgress {...indicatorProps} />
    ) : (
      <DeterminateLinearProgress progress={progress} {...indicatorProps} />
    );
  }
  return indeterminate ? (
    <IndeterminateCircularProgress {...indicatorProps} />
  ) : (
    <DeterminateCircularProgress progress={progress} {...indicatorProps} />
  );
}
