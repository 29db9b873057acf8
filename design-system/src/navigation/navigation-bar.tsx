import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { StyleSheet, useUnistyles } from 'react-native-unistyles';

import { Text } from '../text';
import { SIDEBAR_WIDTH_COLLAPSED, SIDEBAR_WIDTH_LANDSCAPE } from '../theme/breakpoints';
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

export type NavigationBarProps = TabBarProps & {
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
  const { theme } = useUnistyles();
  const isSidebar = layout !== NavigationBarLayouts.portrait;
  return (
    <View
      style={[
        styles.bar,
        isSidebar
          ? [styles.sidebar(layout), { paddingTop: insets.top, paddingLeft: insets.left }]
          : [styles.bottomBar, { paddingBottom: insets.bottom }],
      ]}
    >
      {isSidebar && logo}
      <View role="tablist" style={isSidebar ? styles.column : styles.row}>
        {state.routes.map((route, index) => {
          const options = descriptors[route.key]?.options ?? {};
          if (StyleSheet.flatten(options.tabBarItemStyle)?.display === 'none') return null;
          const isCurrent = index === state.index;
          const Button = options.tabBarButton ?? Pressable;
          const color = isCurrent ? theme.colors.primaryText : theme.colors.onSurfaceVariant;
          return (
            <Button
              key={route.key}
              role="tab"
              aria-label={options.tabBarAccessibilityLabel ?? options.title}
              aria-selected={isCurrent}
              onPress={() => pressTab(navigation, route, isCurrent)}
              style={[styles.tab, layout === 'landscape' && styles.wideTab]}
            >
              <View>
                {options.tabBarIcon?.({ focused: isCurrent, color, size: 24 })}
                {options.tabBarBadge?.()}
              </View>
              {layout !== NavigationBarLayouts.collapsed && (
                <Text type="label-medium" maxFontSizeMultiplier={1.5} style={{ color }}>
                  {options.title}
                </Text>
              )}
            </Button>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  bar: { backgroundColor: theme.colors.containerLowest },
  bottomBar: { borderTopWidth: 1, borderTopColor: theme.colors.outlineVariant },
  sidebar: (layout: NavigationBarLayout) => ({
    width:
      layout === NavigationBarLayouts.collapsed ? SIDEBAR_WIDTH_COLLAPSED : SIDEBAR_WIDTH_LANDSCAPE,
  }),
  row: { flexDirection: 'row' },
  column: { padding: theme.spacing.xs, gap: theme.spacing.xs },
  tab: {
    flex: 1,
    minHeight: 64,
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.spacing.xxs,
    paddingVertical: theme.spacing.xs,
  },
  wideTab: {
    flexDirection: 'row',
    justifyContent: 'flex-start',
    gap: theme.spacing.sm,
    paddingHorizontal: theme.spacing.md,
  },
}));
