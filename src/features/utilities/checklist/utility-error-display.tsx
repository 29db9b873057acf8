import { Component, useEffect, useEffectEvent, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { ProblemError } from '@/shared/api/read-answer';
import { Datadog } from '@/shared/monitoring/datadog';
import { LoadFailure } from '@/shared/page/load-failure';

type UtilityErrorDisplayProps = { error: Error; onRetry: () => unknown };

/** Says what keeps the utilities from being shown, and offers to try again. */
export function UtilityErrorDisplay({ error, onRetry }: UtilityErrorDisplayProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities' });
  const { message } = error;
  const report = useEffectEvent(() => Datadog.addError(error));
  // Reported once for each message: every further try brings a new error with the same one.
  useEffect(() => report(), [message]);
  return (
    <LoadFailure
      text={(error instanceof ProblemError && error.problem.message) || t('errorMessage')}
      error={error}
      onRetry={onRetry}
      trackingId="utilities-retry-button"
    />
  );
}

type BoundaryProps = Pick<UtilityErrorDisplayProps, 'onRetry'> & { children: ReactNode };

/** Rows that can't be drawn leave the rest of the screen alone. */
export class UtilityListBoundary extends Component<BoundaryProps, { error?: Error }> {
  override state: { error?: Error } = {};

  static getDerivedStateFromError = (error: Error) => ({ error });

  private readonly retry = () => {
    this.setState({ error: undefined });
    this.props.onRetry();
  };

  override render() {
    const { error } = this.state;
    return error ? <UtilityErrorDisplay error={error} onRetry={this.retry} /> : this.props.children;
  }
}
