import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native-unistyles';
import { Icon, type IconName } from '../icon';
import { PressableSurface, type PressableSurfaceProps } from '../press/pressable-surface';
import { Text } from '../text';
import type { ColorRole } from '../theme/colors';

export type ChipSurfaceProps = Omit<PressableSurfaceProps, 'children' | 'layerColor'> & {
  isSelected?: boolean;
  leadingIcon?: IconName;
  leadingIconColor?: ColorRole;
  maxFontSizeMultiplier?: number;
  /** The label. */
  children?: ReactNode;
};

/** The look that all chips share. */
export const ChipSurface = ({
  isSelected = false,
  isDisabled,
  leadingIcon,
  leadingIconColor,
  maxFontSizeMultiplier,
  style,
  children,
  ...rest
}: ChipSurfaceProps) => {
  const color = isSelected ? 'onPrimaryContainer' : 'onSurfaceVariant';
  return (
    <PressableSurface
      {...rest}
      isDisabled={isDisabled}
      hitSlop={4} // With the gap between chips this is 48.
      layerColor={color}
      style={[styles.chip(isSelected), isDisabled && styles.disabled, style]}
    >
      {leadingIcon && <Icon name={leadingIcon} size={18} color={leadingIconColor ?? color} />}
      <Text
        type="label-large"
        color={color}
        maxFontSizeMultiplier={maxFontSizeMultiplier}
        style={styles.label}
      >
        {children}
      </Text>
    </PressableSurface>
  );
};

const styles = StyleSheet.create((theme) => ({
  chip: (isSelected: boolean) => ({
    alignItems: 'center',
    alignSelf: 'flex-start',
    backgroundColor: isSelected ? theme.colors.primaryContainer : theme.colors.containerLowest,
    borderColor: isSelected ? theme.colors.primaryContainer : theme.colors.outline,
    borderRadius: theme.shape.corner.full,
    borderWidth: 1,
    flexDirection: 'row',
    gap: theme.spacing.xs,
    maxWidth: '100%',
    minHeight: 40,
    paddingHorizontal: theme.spacing.md,
    paddingVertical: theme.spacing.xxs,
  }),
  label: { flexShrink: 1 },
  disabled: { opacity: theme.state.disabled.defaultOpacity },
}));
