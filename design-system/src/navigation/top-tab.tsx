import { createStandardRouterNavigator, TabRouter, type NavigatorContentProps } from 'expo-router';
import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

import type { TabBarProps, TabOptions } from './tab-bar-props';
import { TabPages, useTabBarProps, type TabEvents } from './tab-pages';
import { unopenedTabs } from './unopened-tabs';

type TopTabProps = {
  tabBar: (props: TabBarProps) => ReactNode;
  style?: StyleProp<ViewStyle>;
};

function TopTabs({
  tabBar,
  style,
  ...navigator
}: NavigatorContentProps<TabOptions, TabEvents, TopTabProps>) {
  return (
    <View style={[styles.frame, style]}>
      {tabBar(useTabBarProps(navigator))}
      <TabPages state={navigator.state} descriptors={navigator.descriptors} />
    </View>
  );
}

/** A router layout of tabs along the top. Used in a route's layout file, with a `Screen` a tab. */
export const TopTab = createStandardRouterNavigator(TopTabs, TabRouter, unopenedTabs);

const styles = StyleSheet.create({ frame: { flex: 1 } });
