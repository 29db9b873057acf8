import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { Button } from 'design-system';
import { hasGraphQLError, shouldSkipErrorReporting } from '@/shared/errors/combined-error';
import { Datadog } from '@/shared/monitoring/datadog';
import { getIsEmbeddedInIframe } from '@/shared/platform/page-frame';
import { logoutAndReload } from '@/shared/session/logout';
import { FullScreenSplashPage } from './full-screen-splash-page';

type FullScreenErrorProps = { error?: unknown; retry: () => void };

/** The page of every error boundary: what was thrown is reported here. */
export function FullScreenError({ error, retry }: FullScreenErrorProps) {
  const { t } = useTranslation('common', { keyPrefix: 'fullscreenErrorBoundary' });

  useEffect(() => Datadog.logWarn('Fullscreen error boundary shown'), []);
  useEffect(() => report(error), [error]);

  if (hasGraphQLError(error, 'RESIDENCY_ACCESS_REMOVED')) return <AccessRevokedFullScreen />;
  return (
    <FullScreenSplashPage>
      <Button trackingId="error-rety" onPress={retry} text={t('retry')} />
      {!getIsEmbeddedInIframe() && (
        <Button
          type="text"
          trackingId="error-logout"
          onPress={logoutAndReload}
          text={t('logout')}
        />
      )}
    </FullScreenSplashPage>
  );
}

function AccessRevokedFullScreen() {
  const { t } = useTranslation('common', { keyPrefix: 'revokedAccessPage' });
  return (
    <FullScreenSplashPage title={t('title')} subtitle={t('subtitle')}>
      <Button trackingId="removed-access-logout" onPress={logoutAndReload} text={t('logout')} />
    </FullScreenSplashPage>
  );
}

function report(error: unknown) {
  if (!error) {
    Datadog.logWarn('Fullscreen error boundary shown with falsy error', { error });
  } else if (shouldSkipErrorReporting(error)) {
    Datadog.logWarn('Skipping error reporting in error boundary', { error });
  } else {
    Datadog.addError(error, { errorBoundaryShown: true });
  }
}
