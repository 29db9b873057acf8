import type { TFunction } from 'i18next';
import { useState } from 'react';
import { useTimeout } from '@/shared/hooks/use-timeout';
import { readDate } from '@/shared/localization/read-date';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { useUploadWaitingMessages } from './use-upload-waiting-messages';

type Scan = { isScanning: boolean; uploadedOn?: string | null };

/**
 * What to read while a document is scanned, one message after the other. Each visit begins with the
 * first, unless the scan has lasted longer than all of them together.
 */
export function useWaitingMessage({ isScanning, uploadedOn }: Scan) {
  const messages = useUploadWaitingMessages({ pause: !isScanning });
  const totalMs = messages?.reduce((sum, { durationMs }) => sum + durationMs, 0);
  const [place, setPlace] = useState<number>();

  useFocusEffect(() => {
    if (!isScanning || totalMs === undefined) return;
    const endsAt = (readDate(uploadedOn)?.getTime() ?? 0) + totalMs;
    setPlace(endsAt < Date.now() ? Infinity : 0);
  }, [isScanning, totalMs, uploadedOn]);

  const current = place === undefined ? undefined : messages?.[place];
  useTimeout(() => setPlace((last = 0) => last + 1), current?.durationMs, current);

  return {
    message: current?.message,
    totalMs,
    isTakingTooLong: place !== undefined && !current,
  };
}

/** "45 seconds", "a minute", "3 minutes" */
export function generateTotalDurationString(
  totalMs: number,
  t: TFunction<'rentersInsurance'>,
): string {
  const texts = 'tpi.scanProcessing.duration';
  const numberOfSeconds = Math.round(totalMs / 1_000);
  if (numberOfSeconds < 60) return t(`${texts}.seconds`, { numberOfSeconds });
  const numberOfMinutes = Math.round(numberOfSeconds / 60);
  return numberOfMinutes === 1 ? t(`${texts}.aMinute`) : t(`${texts}.minutes`, { numberOfMinutes });
}
