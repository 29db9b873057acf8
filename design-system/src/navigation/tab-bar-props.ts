import type { ComponentType, ReactNode } from 'react';
import type { PressableProps, StyleProp, ViewStyle } from 'react-native';
import type { EdgeInsets } from 'react-native-safe-area-context';

export type TabRoute = { key: string; name: string };

export type TabButtonProps = PressableProps & { children?: ReactNode };

export type TabOptions = {
  title?: string;
  headerShown?: boolean;
  tabBarIcon?: (icon: { focused: boolean; color: string; size: number }) => ReactNode;
  tabBarButton?: ComponentType<TabButtonProps>;
  /** With a display of none the tab has no button. */
  tabBarItemStyle?: StyleProp<ViewStyle>;
  tabBarBadge?: () => ReactNode;
  tabBarAccessibilityLabel?: string;
};

type TabPress = { type: 'tabPress'; target: string; canPreventDefault: true };

/** What a tab navigator gives its `tabBar` function. */
export type TabBarProps = {
  state: { index: number; routes: TabRoute[] };
  descriptors: Record<string, { options: TabOptions }>;
  navigation: {
    navigate: (routeName: string) => void;
    emit: (event: TabPress) => { defaultPrevented: boolean };
  };
  insets: EdgeInsets;
};

/** Opens a tab. The current one hears the press too: its pages go back to their top. */
export function pressTab(
  navigation: TabBarProps['navigation'],
  route: TabRoute,
  isCurrent: boolean,
) {
  const press = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
  if (!isCurrent && !press.defaultPrevented) navigation.navigate(route.name);
}
