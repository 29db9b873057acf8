import { useReducedMotion } from 'react-native-reanimated';

import { Animated } from '../animated';
import { Icon, type IconName } from '../icon';
import { useEased } from './use-eased';

type TabBarIconProps = {
  focused: boolean;
  color: string;
  size: number;
  icon: IconName;
  unfocusedIcon: IconName;
  /** Animates the change of focus. */
  shouldAnimate?: boolean;
};

/** The icon of a tab, another one while the tab is current. */
export function TabBarIcon({
  focused,
  color,
  size,
  icon,
  unfocusedIcon,
  shouldAnimate = false,
}: TabBarIconProps) {
  const prefersStillness = useReducedMotion();
  const scale = useEased(focused ? 1.1 : 1, 200);
  const glyph = <Icon name={focused ? icon : unfocusedIcon} size={size} color={color} />;
  if (!shouldAnimate || prefersStillness) return glyph;
  return <Animated.View style={{ transform: [{ scale }] }}>{glyph}</Animated.View>;
}
