import { StyleSheet } from 'react-native-unistyles';
import { Icon, type IconName } from '../icon';
import { PressableSurface, type PressableSurfaceProps } from '../press/pressable-surface';
import { withTracking } from '../tracking/with-tracking';

type SelectableIconButtonProps = Omit<PressableSurfaceProps, 'children' | 'layerColor'> & {
  selected: boolean;
  selectedIcon: IconName;
  unselectedIcon: IconName;
  'aria-label': string;
  type?: 'standard-variant';
  size?: 'small' | 'medium';
};

const UntrackedSelectableIconButton = ({
  selected,
  selectedIcon,
  unselectedIcon,
  type: _type,
  size = 'medium',
  isDisabled,
  style,
  ...rest
}: SelectableIconButtonProps) => {
  const color = selected ? 'primaryText' : 'onSurfaceVariant';
  return (
    <PressableSurface
      {...rest}
      aria-pressed={selected}
      isDisabled={isDisabled}
      layerColor={color}
      style={[styles.button, isDisabled && styles.disabled, style]}
    >
      <Icon
        name={selected ? selectedIcon : unselectedIcon}
        size={size === 'small' ? 20 : 24}
        color={color}
      />
    </PressableSurface>
  );
};

/** An icon that is on or off, such as a thumb for a good answer. */
export const SelectableIconButton = withTracking(UntrackedSelectableIconButton, {
  componentName: 'SelectableIconButton',
  propsToTrack: { isSelected: 'selected' },
});

const styles = StyleSheet.create((theme) => ({
  button: {
    alignItems: 'center',
    borderRadius: theme.shape.corner.full,
    height: 48,
    justifyContent: 'center',
    width: 48,
  },
  disabled: { opacity: theme.state.disabled.defaultOpacity },
}));
