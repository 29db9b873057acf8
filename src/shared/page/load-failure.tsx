import { AlertBanner } from 'design-system';
import { useTranslation } from 'react-i18next';
import type { StyleProp, ViewStyle } from 'react-native';
import { isOutOfReach } from '@/shared/errors/combined-error';
import { useIsOffline } from '@/shared/hooks/use-is-offline';
import { useSingleRun } from '@/shared/hooks/use-single-run';
import { LoadingPart } from './loading-spinner';

type LoadFailureProps = {
  /** What is missing, where that isn't plain; a missing network is named by itself. */
  text?: string;
  error?: unknown;
  onRetry?: () => unknown;
  /** Where the button doesn't say "Try again". */
  retryText?: string;
  trackingId?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** In place of a part of a page that couldn't be loaded. */
export function LoadFailure({
  text,
  error,
  onRetry,
  retryText,
  trackingId,
  ...banner
}: LoadFailureProps) {
  const { t } = useTranslation('common');
  const isOffline = useIsOffline();
  const { run, isRunning } = useSingleRun(async () => onRetry?.());
  if (isRunning) return <LoadingPart />;
  return (
    <AlertBanner
      {...banner}
      linkLength="long"
      icon="alert"
      text={
        isOffline && isOutOfReach(error)
          ? t('loadFailure.noNetwork')
          : (text ?? t('fullscreenErrorBoundary.header'))
      }
      action={
        onRetry && {
          text: retryText ?? t('loadFailure.retry'),
          trackingId,
          onPress: () => void run(),
        }
      }
    />
  );
}
