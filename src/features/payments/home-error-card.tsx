import { useIsFocused } from 'expo-router';
import { useEffect, useState, type ComponentProps } from 'react';
import { LoadFailure } from '@/shared/page/load-failure';
import { usePaymentsHomeEventStream } from './use-payments-home-event-stream';

type HomeErrorCardProps = { errorText: string } & Omit<
  ComponentProps<typeof LoadFailure>,
  'text' | 'testID'
>;

/** What went wrong, where one looks for what isn't there. */
export function HomeErrorCard({ errorText, ...failure }: HomeErrorCardProps) {
  const sendEvent = usePaymentsHomeEventStream();
  // Counts as seen only once its page is in front.
  const isFocused = useIsFocused();
  const [isSeen, setIsSeen] = useState(false);
  if (isFocused && !isSeen) setIsSeen(true);
  useEffect(() => {
    if (!isSeen) return;
    sendEvent({
      eventName: 'payments_home_frontend_events',
      eventData: { event_description: 'Error Message Shown', error_message: errorText },
    });
  }, [sendEvent, errorText, isSeen]);
  return <LoadFailure {...failure} text={errorText} testID="error-card" />;
}
