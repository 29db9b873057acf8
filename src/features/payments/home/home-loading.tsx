import type { CombinedError } from '@urql/core';
import { AlertBanner } from 'design-system';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import type { ProblemError } from '@/shared/api/read-answer';
import { Datadog } from '@/shared/monitoring/datadog';
import { LoadingPart } from '@/shared/page/loading-spinner';
import { pageStyles } from '@/shared/page/page-styles';
import { useDismiss } from '@/shared/page/use-dismiss';

export function HomeLoading() {
  const { t } = useTranslation('payments', { keyPrefix: 'paymentsLoader' });
  return <LoadingPart aria-label={t('loadingIndicatorAriaLabel')} testID="progress-indicator" />;
}

export function HomeLoaderErrorView() {
  const { t } = useTranslation('payments', { keyPrefix: 'paymentsLoader.errorAlert' });
  const goBack = useDismiss();
  return (
    <AlertBanner
      icon="alert"
      text={t('message')}
      action={{
        text: t('goBackButton'),
        trackingId: 'payments-home-error-retry-button',
        onPress: goBack,
      }}
      style={pageStyles.belowTitle}
    />
  );
}

export function useReportLoadFailure(
  loader: 'HomeFeatureLoader' | 'HomeLoader',
  failure: CombinedError | ProblemError | undefined,
) {
  const isOfNetwork =
    failure !== undefined && 'networkError' in failure && failure.graphQLErrors.length === 0;
  const message = failure?.message;
  useEffect(() => {
    if (!message) return;
    const text = `${loader}: ${isOfNetwork ? 'Network' : 'GraphQL'} error`;
    if (loader === 'HomeLoader') Datadog.addError(new Error(text), { error: message });
    else if (isOfNetwork) Datadog.logError(text, { paymentsSettingsError: message });
    else Datadog.addError(new Error(text), { paymentsSettingsError: message });
  }, [loader, message, isOfNetwork]);
}
