import type { Theme } from 'design-system';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native-unistyles';
import { PressableButton } from '../../coverage/controls/pressable-button';

/** The thicker border of the selected tile takes its width from the padding, so that nothing moves. */
export const getPolicyDetailsOptionStyles = ({ spacing }: Theme) => {
  const [defaultBorderWidth, selectedBorderWidth] = [1, 3];
  const inside = (room: number) => room + defaultBorderWidth - selectedBorderWidth;
  return {
    defaultBorderWidth,
    selectedBorderWidth,
    defaultPaddingHorizontal: spacing.lg,
    defaultPaddingVertical: spacing.md,
    selectedPaddingHorizontal: inside(spacing.lg),
    selectedPaddingVertical: inside(spacing.md),
  };
};

type OptionButtonProps = ComponentProps<typeof PressableButton> & { active?: boolean };

/** One of several tiles, of which one is chosen. */
export const OptionButton = ({ active = false, style, ...pressable }: OptionButtonProps) => (
  <PressableButton
    role="button"
    aria-pressed={active}
    {...pressable}
    style={[styles.option, active ? styles.active : styles.inactive, style]}
  />
);

const styles = StyleSheet.create((theme) => {
  const option = getPolicyDetailsOptionStyles(theme);
  return {
    option: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      borderRadius: theme.shape.corner.sm,
      backgroundColor: theme.colors.containerLowest,
    },
    inactive: {
      paddingHorizontal: option.defaultPaddingHorizontal,
      paddingVertical: option.defaultPaddingVertical,
      borderWidth: option.defaultBorderWidth,
      borderColor: theme.colors.outlineVariant,
    },
    active: {
      paddingHorizontal: option.selectedPaddingHorizontal,
      paddingVertical: option.selectedPaddingVertical,
      borderWidth: option.selectedBorderWidth,
      borderColor: theme.colors.primary,
    },
  };
});
