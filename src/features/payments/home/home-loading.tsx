import type { CombinedError } from '@urql/core';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import type { ProblemError } from '@/shared/api/read-answer';
import { Datadog } from '@/shared/monitoring/datadog';
import { LoadFailure } from '@/shared/page/load-failure';
import { pageStyles } from '@/shared/page/page-styles';

/** The header leads back; here one can try again. */
export function HomeLoaderErrorView({ error, retry }: { error: unknown; retry: () => unknown }) {
  const { t } = useTranslation('payments', { keyPrefix: 'paymentsLoader.errorAlert' });
  return (
    <LoadFailure
      text={t('message')}
      error={error}
      onRetry={retry}
      trackingId="payments-home-error-retry-button"
      style={pageStyles.belowTitle}
    />
  );
}

export function useReportLoadFailure(
  loader: string,
  failure: CombinedError | ProblemError | undefined,
) {
  const isOfNetwork = failure !== undefined && 'networkError' in failure && failure.networkError;
  const message = failure?.message;
  useEffect(() => {
    if (!message) return;
    if (isOfNetwork) Datadog.logError(`${loader}: Network error`, { message });
    else Datadog.addError(new Error(`${loader}: GraphQL error`), { message });
  }, [loader, message, isOfNetwork]);
}
