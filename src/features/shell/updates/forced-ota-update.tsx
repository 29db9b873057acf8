import { Button, Progress } from 'design-system';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { UpdatesError } from '@/shared/errors/errors';
import { useTimeout } from '@/shared/hooks/use-timeout';
import { useWhen } from '@/shared/hooks/use-when';
import { Datadog } from '@/shared/monitoring/datadog';
import { FullScreenSplashPage } from '@/shared/page/full-screen-splash-page';
import { LoadingFallbackScreen } from '@/shared/page/loading-fallback-screen';
import { ResizeableSvg } from '@/shared/page/resizeable-svg';
import { logUpdate } from './update-steps';
import type { useOTAUpdates } from './use-ota-updates';
import { WallCouch } from './wall-couch';

/** A short wait needs no explanation. */
const DETAILED_LOADING_DELAY_MS = 4000;

type ForcedOTAUpdateProps = {
  /** From 0 to 1; null while nothing is known. */
  downloadProgress: number | null;
  status: ReturnType<typeof useOTAUpdates>['status'];
  onRetry?: () => void;
};

export function ForcedOTAUpdate({ downloadProgress, status, onRetry }: ForcedOTAUpdateProps) {
  const { t } = useTranslation('common');
  const hasFailed = status === 'error';
  const hasNoWayOn = hasFailed && !onRetry;
  const [isDetailed, setIsDetailed] = useState(false);

  useEffect(() => logUpdate('Forced OTA update screen shown'), []);
  useTimeout(() => setIsDetailed(true), hasFailed ? undefined : DETAILED_LOADING_DELAY_MS);
  useWhen(isDetailed && !hasFailed, () => logUpdate('Forced OTA detailed loading screen shown'));
  useWhen(hasNoWayOn, () =>
    Datadog.addError(new UpdatesError('Forced OTA update failed and no retry function provided')),
  );

  if (hasFailed) {
    return (
      <FullScreenSplashPage>
        {onRetry && (
          <Button
            text={t('fullscreenErrorBoundary.retry')}
            trackingId="forced-ota-refresh"
            onPress={() => {
              logUpdate('Forced OTA refresh pressed');
              onRetry();
            }}
          />
        )}
      </FullScreenSplashPage>
    );
  }
  if (!isDetailed) return <LoadingFallbackScreen />;
  return (
    <FullScreenSplashPage
      title={t('forcedOTAUpdate.loadingTitle')}
      hideSubtitle
      image={
        <ResizeableSvg
          Svg={WallCouch}
          originalWidth={WallCouch.width}
          originalHeight={WallCouch.height}
        />
      }
    >
      <Progress
        type="linear"
        aria-label={t('forcedOTAUpdate.downloadingLabel')}
        {...(downloadProgress === null ? { indeterminate: true } : { progress: downloadProgress })}
      />
    </FullScreenSplashPage>
  );
}
