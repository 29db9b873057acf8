import { View } from 'react-native';
import { Icon, type IconProps } from '../icon';
import type { SlotProps } from './slot';

type ListItemIconProps = SlotProps & Pick<IconProps, 'name' | 'color' | 'size' | 'testID'>;

export const ListItemIcon = ({
  style,
  states: _states,
  color = 'onSurfaceVariant',
  ...icon
}: ListItemIconProps) => (
  <View style={style}>
    <Icon color={color} {...icon} />
  </View>
);
