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
import { createElement, type ComponentProps, type ComponentType } from 'react';

import type { TabOptions } from './tab-bar-props';

type TabEvents = { tabPress: { data: undefined; canPreventDefault: true } };

/** What the router gives a navigator of tabs, with the navigator's own `Props`. */
export type TabNavigatorProps<Props extends object> = NavigatorContentProps<
  TabOptions,
  TabEvents,
  Props
>;

type TabState = TabNavigationState<Record<string, object | undefined>>;

type FirstTab = { firstTab?: string };
type RouterOptions = TabRouterOptions & FirstTab;

/** The library takes the first tab from the layout's file alone, under the name that it has there. */
const tabRouter = ({ firstTab, ...options }: RouterOptions) =>
  TabRouter({ ...options, initialRouteName: firstTab ?? options.initialRouteName });

/** The router lists tabs in the order in which they were first opened; in the bar each keeps its place. */
function inPlace(state: TabState): TabState {
  const routes = state.routeNames.flatMap((name) =>
    state.routes.filter((route) => route.name === name),
  );
  return { ...state, routes, index: routes.indexOf(state.routes[state.index]!) };
}

/**
 * Makes a router layout of a component that draws its tabs. The first tab is its `initialRouteName`, else
 * the one that the layout's file names as its `anchor` in `unstable_settings`, else the first in the code.
 */
export const createTabNavigator = <Props extends object>(
  Content: ComponentType<TabNavigatorProps<Props>>,
) => {
  const Navigator = createStandardRouterNavigator<
    TabOptions,
    TabState,
    TabEvents,
    Props,
    RouterOptions
  >(Content, tabRouter, {
    // The router opens a tab when it is first pressed: until then the bar needs a stand-in.
    processDescriptors: appendMissingPlaceholderTabDescriptors,
    processState: (state, descriptors) =>
      inPlace(appendMissingPlaceholderTabRoutes(state, descriptors)),
  });
  type NavigatorProps = ComponentProps<typeof Navigator>;
  const Layout = ({
    initialRouteName: firstTab,
    ...props
  }: NavigatorProps & { initialRouteName?: string }) =>
    createElement(Navigator as unknown as ComponentType<FirstTab>, { ...props, firstTab });
  return Object.assign(Layout, { Screen: Navigator.Screen, Protected: Navigator.Protected });
};
