import { memo } from 'react';
import { View, type ViewProps } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Text } from '../text';

type ChatEventMarkerProps = ViewProps & {
  /** The label. */
  children: string;
  type?: 'neutral' | 'error';
  /** Lines on both sides of the label. */
  dividers?: boolean;
  numberOfLines?: number;
  maxFontSizeMultiplier?: number;
};

/** A label between messages, such as the day on which the next ones were written. */
export const ChatEventMarker = memo(function ChatEventMarker({
  children,
  type = 'neutral',
  dividers = false,
  numberOfLines = 3,
  maxFontSizeMultiplier,
  style,
  ...viewProps
}: ChatEventMarkerProps) {
  return (
    <View {...viewProps} style={[styles.container, style]}>
      {dividers && <View style={styles.divider(type)} />}
      <Text
        type="body-small"
        color={type === 'error' ? 'errorText' : 'onSurfaceVariant'}
        maxFontSizeMultiplier={maxFontSizeMultiplier}
        numberOfLines={numberOfLines}
        style={styles.label}
      >
        {children}
      </Text>
      {dividers && <View style={styles.divider(type)} />}
    </View>
  );
});
ChatEventMarker.displayName = 'ChatEventMarker';

const styles = StyleSheet.create((theme) => ({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.spacing.sm,
    padding: theme.spacing.md,
  },
  divider: (type: 'neutral' | 'error') => ({
    flex: 1,
    height: StyleSheet.hairlineWidth,
    backgroundColor: type === 'error' ? theme.colors.errorText : theme.colors.outline,
  }),
  label: { maxWidth: '75%', textAlign: 'center' },
}));
