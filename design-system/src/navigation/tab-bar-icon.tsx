import Animated, { useReducedMotion } from 'react-native-reanimated';

import { Icon, type IconName } from '../icon';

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
  const glyph = <Icon name={focused ? icon : unfocusedIcon} size={size} color={color} />;
  if (!shouldAnimate || prefersStillness) return glyph;
  return (
    <Animated.View style={[grow, { transform: [{ scale: focused ? 1.1 : 1 }] }]}>
      {glyph}
    </Animated.View>
  );
}

const grow = {
  transitionProperty: 'transform',
  transitionDuration: 200,
  transitionTimingFunction: 'ease-out',
} as const;
