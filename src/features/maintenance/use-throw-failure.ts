import { ProblemError } from '@/shared/api/read-answer';
import { MaintenanceError } from '@/shared/errors/errors';
import { useThrowToErrorBoundary } from '@/shared/errors/use-throw-to-error-boundary';
import { useWhen } from '@/shared/hooks/use-when';

/** Brings the error page. Alarms search monitoring for the message, so it stays as it is. */
export function useThrowFailure(failure: Error | undefined, message: string) {
  const { throwToErrorBoundary } = useThrowToErrorBoundary();
  useWhen(failure, (cause) =>
    throwToErrorBoundary(
      cause instanceof ProblemError ? new MaintenanceError(message, { cause }) : cause,
    ),
  );
}
