import type { CombinedError } from '@urql/core';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { ProblemError } from '@/shared/api/read-answer';
import { RemovalSheet, type RemovalSheetProps } from '../removal/removal-sheet';

type CancellationSheetProps = Omit<
  RemovalSheetProps,
  'getErrorText' | 'closeButton' | 'removeButton'
> & { cancelText: string; cancelTrackingId: string; closeTrackingId: string };

/** Asks before a scheduled payment is called off, whichever of the two kinds it is. */
export function CancellationSheet({
  cancelText,
  cancelTrackingId,
  closeTrackingId,
  ...sheet
}: CancellationSheetProps) {
  const { t } = useTranslation('payments', { keyPrefix: 'scheduledPayments.detailsSheet' });
  return (
    <RemovalSheet
      {...sheet}
      getErrorText={(error) => getReason(error) || t('unexpectedError')}
      closeButton={{
        text: t('closeButton'),
        type: 'outlined',
        trackingId: closeTrackingId,
        style: styles.close,
      }}
      removeButton={{
        text: cancelText,
        type: 'filled-destructive',
        trackingId: cancelTrackingId,
        style: styles.cancel,
      }}
    />
  );
}

/** Why a payment is still scheduled, as far as the server or the network says. */
function getReason(error: Error) {
  if (error instanceof ProblemError) return error.problem.message;
  return (error as Partial<CombinedError>).networkError && error.message;
}

const styles = StyleSheet.create({ close: { flex: 1 }, cancel: { flex: 2 } });
