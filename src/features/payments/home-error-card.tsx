import { Icon, Text } from 'design-system';
import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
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
  return (
    <View role="alert" testID="error-card" style={[styles.card, style]}>
      <Icon name="alert" size={24} color="onErrorContainer" />
      <Text type="body-medium" weight="medium" color="onErrorContainer" style={styles.text}>
        {errorText}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing.sm,
    padding: theme.spacing.md,
    borderRadius: theme.shape.corner.md,
    backgroundColor: theme.colors.errorContainer,
  },
  text: { flex: 1 },
}));
