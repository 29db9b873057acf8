import { AlertBanner } from 'design-system';
import { useTranslation } from 'react-i18next';
import type { StyleProp, ViewStyle } from 'react-native';
import { isOutOfReach } from '@/shared/errors/combined-error';
import { useSingleRun } from '@/shared/hooks/use-single-run';
import { LoadingPart } from './loading-spinner';

type LoadFailureProps = {
  /** What is missing; an error of the network says that itself. */
  text: string;
  error?: unknown;
  onRetry?: () => unknown;
  trackingId?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** In place of a part of a page that couldn't be loaded. */
export function LoadFailure({ text, error, onRetry, trackingId, ...banner }: LoadFailureProps) {
  const { t } = useTranslation('common', { keyPrefix: 'loadFailure' });
  const { run, isRunning } = useSingleRun(async () => onRetry?.());
  if (isRunning) return <LoadingPart />;
  return (
    <AlertBanner
      {...banner}
      linkLength="long"
      icon="alert"
      text={isOutOfReach(error) ? t('noNetwork') : text}
      action={onRetry && { text: t('retry'), trackingId, onPress: () => void run() }}
    />
  );
}
