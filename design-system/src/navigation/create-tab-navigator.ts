import {
  createStandardRouterNavigator,
  TabRouter,
  type NavigatorContentProps,
  type TabNavigationState,
  type TabRouterOptions,
} from 'expo-router';
import {
  appendMissingPlaceholderTabDescriptors,
  appendMissingPlaceholderTabRoutes,
} from 'expo-router/build/standard-navigation/appendMissingPlaceholderTabRoutes';
import type { ComponentType } from 'react';

import type { TabOptions } from './tab-bar-props';

export type TabEvents = { tabPress: { data: undefined; canPreventDefault: true } };

/** What the router gives a navigator of tabs, with the navigator's own `Props`. */
export type TabNavigatorProps<Props extends object> = NavigatorContentProps<
  TabOptions,
  TabEvents,
  Props
>;

type TabState = TabNavigationState<Record<string, object | undefined>>;

/**
 * Makes a router layout of a component that draws its tabs. The first tab is the one that the layout's
 * file names as its `anchor` in `unstable_settings`, else the first in the code.
 */
export const createTabNavigator = <Props extends object>(
  Content: ComponentType<TabNavigatorProps<Props>>,
) =>
  createStandardRouterNavigator<TabOptions, TabState, TabEvents, Props, TabRouterOptions>(
    Content,
    TabRouter,
    {
      // The router opens a tab when it is first pressed: until then the bar needs a stand-in.
      processDescriptors: appendMissingPlaceholderTabDescriptors,
      processState: appendMissingPlaceholderTabRoutes,
    },
  );
