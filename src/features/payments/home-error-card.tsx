import { AlertBanner } from 'design-system';
import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { usePaymentsHomeEventStream } from './use-payments-home-event-stream';

type HomeErrorCardProps = { errorText: string; style?: StyleProp<ViewStyle> };

/** What went wrong, where one looks for what isn't there. */
export function HomeErrorCard({ errorText, style }: HomeErrorCardProps) {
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
  return <AlertBanner icon="alert" text={errorText} style={style} testID="error-card" />;
}
