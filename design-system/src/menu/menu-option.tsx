import type { Ref } from 'react';
import type { HostInstance } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Icon, type IconName } from '../icon';
import { PressableSurface } from '../press/pressable-surface';
import { Text } from '../text';

/** The height of an option whose label fits into one line. */
export const OPTION_HEIGHT = 48;

export type MenuOptionProps = {
  ref?: Ref<HostInstance>;
  label: string;
  leadingIcon?: IconName;
  trailingIcon?: IconName;
  /** In a menu that shows a choice: whether this is it. */
  isSelected?: boolean;
  onPress: () => void;
};

export const MenuOption = ({
  ref,
  label,
  leadingIcon,
  trailingIcon,
  isSelected,
  onPress,
}: MenuOptionProps) => (
  <PressableSurface
    ref={ref}
    role={isSelected === undefined ? 'menuitem' : 'radio'}
    aria-checked={isSelected}
    layerColor="onSurface"
    onPress={onPress}
    style={[styles.option, isSelected && styles.selected]}
  >
    {leadingIcon && <Icon name={leadingIcon} color="onSurfaceVariant" />}
    <Text type="body-large" style={styles.label}>
      {label}
    </Text>
    {isSelected && <Icon name="check" color="primaryText" />}
    {trailingIcon && <Icon name={trailingIcon} color="onSurfaceVariant" />}
  </PressableSurface>
);

const styles = StyleSheet.create((theme) => ({
  option: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: theme.spacing.sm,
    minHeight: OPTION_HEIGHT,
    outlineOffset: -2, // The menu cuts off what stands out.
    paddingHorizontal: theme.spacing.md,
    paddingVertical: theme.spacing.xs,
  },
  selected: { backgroundColor: theme.colors.containerLow },
  label: { flex: 1 },
}));
