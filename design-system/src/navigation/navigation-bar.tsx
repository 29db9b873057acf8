import type { ReactNode } from 'react';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

import { SIDEBAR_WIDTH_COLLAPSED, SIDEBAR_WIDTH_LANDSCAPE } from '../theme/breakpoints';
import { NavigationBarTab } from './navigation-bar-tab';
import { pressTab, type TabBarProps } from './tab-bar-props';

export const NavigationBarLayouts = {
  /** A bar along the bottom of the screen. */
  portrait: 'portrait',
  /** A sidebar with labels. */
  landscape: 'landscape',
  /** A sidebar of icons. */
  collapsed: 'collapsed',
} as const;

export type NavigationBarLayout = (typeof NavigationBarLayouts)[keyof typeof NavigationBarLayouts];

type NavigationBarProps = TabBarProps & {
  layout: NavigationBarLayout;
  /** At the top of a sidebar. */
  logo?: ReactNode;
};

/** The tabs of the app: along the bottom of a phone, beside the pages on a wide screen. */
export function NavigationBar({
  state,
  descriptors,
  navigation,
  insets,
  layout,
  logo,
}: NavigationBarProps) {
  const isSidebar = layout !== NavigationBarLayouts.portrait;
  return (
    <View
      style={[
        styles.bar,
        isSidebar
          ? [styles[layout], { paddingTop: insets.top, paddingLeft: insets.left }]
          : [styles.portrait, { paddingBottom: insets.bottom }],
      ]}
    >
      {isSidebar && logo}
      <View role="tablist" style={isSidebar ? styles.column : styles.row}>
        {state.routes.map((route, index) => (
          <NavigationBarTab
            key={route.key}
            options={descriptors[route.key]?.options ?? {}}
            isCurrent={index === state.index}
            layout={layout}
            onPress={() => pressTab(navigation, route, index === state.index)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  bar: { backgroundColor: theme.colors.containerLowest },
  portrait: { borderTopWidth: 1, borderTopColor: theme.colors.outlineLight },
  landscape: { width: SIDEBAR_WIDTH_LANDSCAPE },
  collapsed: { width: SIDEBAR_WIDTH_COLLAPSED },
  row: { flexDirection: 'row' },
  column: { padding: theme.spacing.xs, gap: theme.spacing.xs },
}));
