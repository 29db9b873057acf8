/*
 * Lays out proposed answers as chips, one under the other at the right edge, and reports the one
 * that is tapped. Touches between the chips pass through to what lies behind.
 */
import { ChipV2 } from 'design-system';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

/**
 * The value serves as React key, so it has to differ among the options.
 */
type Option = { label: string; value: string };

type MessageResponseChipsProps = {
  options: readonly Option[];
  onSelect: (value: string, label: string) => void;
  isDisabled: boolean;
};

/** Answers that the concierge proposes, on the resident's side. */
export const MessageResponseChips = ({
  options,
  onSelect,
  isDisabled,
}: MessageResponseChipsProps) => (
  <View pointerEvents="box-none" style={styles.chips}>
    {options.map(({ label, value }) => (
      <ChipV2
        key={value}
        trackingId={`message-response-chip-${value}`}
        isDisabled={isDisabled}
        onPress={() => onSelect(value, label)}
        style={styles.chip}
      >
        {label}
      </ChipV2>
    ))}
  </View>
);

const styles = StyleSheet.create((theme) => ({
  chips: { gap: theme.spacing.xs },
  chip: { alignSelf: 'flex-end' },
}));
