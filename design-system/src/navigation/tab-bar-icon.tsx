import { Icon, type IconName } from '../icon';

export type TabBarIconProps = {
  focused: boolean;
  color: string;
  size: number;
  icon: IconName;
  unfocusedIcon: IconName;
  /** Animates the change of focus. */
  shouldAnimate?: boolean;
};

export function TabBarIcon({ focused, color, size, icon, unfocusedIcon }: TabBarIconProps) {
  return <Icon name={focused ? icon : unfocusedIcon} size={size} color={color} />;
}
