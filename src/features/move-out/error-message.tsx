import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { FormFailure } from '@/shared/forms/form-failure';
import { Datadog } from '@/shared/monitoring/datadog';

type ErrorMessageProps = { message?: string; error?: unknown; context?: unknown };

/** Says that something went wrong here, and reports what. */
export function ErrorMessage({ message, error, context }: ErrorMessageProps) {
  const { t } = useTranslation('contact', { keyPrefix: 'moveOut' });
  useEffect(() => {
    if (message) Datadog.logError(message, { error, context });
    else {
      Datadog.addError(error ?? new Error('move-out/ErrorMessage: Unexpected Error'), { context });
    }
  }, [message, error, context]);
  return <FormFailure text={t('genericErrorMessage')} />;
}
