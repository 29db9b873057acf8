import { AlertBanner } from 'design-system';
import { useTranslation } from 'react-i18next';
import { OnboardingError } from '@/shared/errors/errors';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { ScheduledConciergeCallQuery } from '../documents';

type ScheduledConciergeCallAlertBannerProps = {
  /** The partner, or this phone, knows of a call. */
  kickflipScheduled?: boolean;
};

/** Says that the utilities can wait for the concierge's call, once one is booked. */
export function ScheduledConciergeCallAlertBanner({
  kickflipScheduled = false,
}: ScheduledConciergeCallAlertBannerProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities.conciergeSchedule' });
  const { data } = useHomeAnswer(ScheduledConciergeCallQuery, { inParts: true });
  const call = data?.scheduledConciergeCall;
  if (!kickflipScheduled && !call) return null;
  if (!kickflipScheduled && call?.__typename !== 'ScheduledConciergeCallType') {
    throw new OnboardingError('ScheduledConciergeCallQuery error');
  }
  return <AlertBanner intent="info" text={t('alertBanner')} />;
}
