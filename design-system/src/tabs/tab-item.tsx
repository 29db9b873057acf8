import type { ComponentType } from 'react';

import { pressTab, type TabBarProps, type TabRoute } from '../navigation/tab-bar-props';
import type { TabItemButtonProps } from './tab-button';

type TabItemProps = Pick<TabBarProps, 'descriptors' | 'navigation'> & {
  route: TabRoute;
  /** The place of the route among the tabs. */
  index: number;
  /** The place of the current route. */
  stateIndex: number;
  tabBarButton: ComponentType<TabItemButtonProps>;
};

/** One tab: gives its button what the route's options say. */
export function TabItem({
  route,
  index,
  stateIndex,
  descriptors,
  navigation,
  tabBarButton: Button,
}: TabItemProps) {
  const { title, tabBarAccessibilityLabel, tabBarBadge } = descriptors[route.key]?.options ?? {};
  const isCurrent = index === stateIndex;
  return (
    <Button
      routeName={route.name}
      role="tab"
      aria-selected={isCurrent}
      aria-label={tabBarAccessibilityLabel ?? title}
      label={title}
      badge={tabBarBadge?.()}
      onPress={() => pressTab(navigation, route, isCurrent)}
    />
  );
}
