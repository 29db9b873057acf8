import { Icon } from '../icon';
import { PressableSurface, type PressableSurfaceProps } from '../press/pressable-surface';
import { withTracking } from '../tracking/with-tracking';

export type SwitchProps = Omit<PressableSurfaceProps, 'children' | 'layerColor' | 'onPress'> & {
  value: boolean;
  onToggle?: (value: boolean) => void;
};

const UntrackedSwitch = ({ value, onToggle, ...rest }: SwitchProps) => (
  <PressableSurface role="switch" aria-checked={value} {...rest} onPress={() => onToggle?.(!value)}>
    <Icon name={value ? 'toggle-switch' : 'toggle-switch-off-outline'} size={48} />
  </PressableSurface>
);

/** Something that is on or off at once, without saving. */
export const Switch = withTracking(UntrackedSwitch, {
  componentName: 'Switch',
  handlersToTrack: { onToggle: 'press' },
});
