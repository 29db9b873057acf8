import { useState } from 'react';
import { Pressable, StyleSheet as NativeStyleSheet, View } from 'react-native';
import { StyleSheet, useUnistyles } from 'react-native-unistyles';

import { Animated } from '../animated';
import { spaceBar } from '../press/space-bar';
import { StateLayer } from '../press/state-layer';
import { useInteractionStates } from '../press/use-interaction-states';
import { Text } from '../text';
import { tint } from '../theme/replace-alpha';
import type { NavigationBarLayout } from './navigation-bar';
import type { TabOptions } from './tab-bar-props';
import { useEased } from './use-eased';

type NavigationBarTabProps = {
  options: TabOptions;
  isCurrent: boolean;
  layout: NavigationBarLayout;
  onPress: () => void;
};

/** A tab of the navigation bar: its icon on a pill that marks the current one, and its label. */
export function NavigationBarTab({ options, isCurrent, layout, onPress }: NavigationBarTabProps) {
  const { theme } = useUnistyles();
  const { states, interactionProps } = useInteractionStates();
  const markOpacity = useEased(isCurrent ? 1 : 0, 150);
  const [wasCurrent, setWasCurrent] = useState(isCurrent);
  if (isCurrent && !wasCurrent) setWasCurrent(true);
  if (NativeStyleSheet.flatten(options.tabBarItemStyle)?.display === 'none') return null;

  const Button = options.tabBarButton ?? Pressable;
  const colorRole = isCurrent ? 'primaryText' : 'onSurfaceVariant';
  const isRow = layout === 'landscape';
  const pill = (
    <View style={[styles.pill, isRow && styles.wholeRow]}>
      {wasCurrent && (
        <Animated.View
          style={{
            position: 'absolute',
            inset: 0,
            backgroundColor: tint(theme.colors.primary),
            opacity: markOpacity,
          }}
        />
      )}
      <StateLayer states={states} color={colorRole} />
    </View>
  );
  return (
    <Button
      {...spaceBar}
      {...interactionProps}
      role="tab"
      aria-label={options.tabBarAccessibilityLabel ?? options.title}
      aria-selected={isCurrent}
      onPress={onPress}
      style={[styles.tab, isRow && styles.row, states.focusVisible && styles.focusRing]}
    >
      {isRow && pill}
      <View style={[styles.icon, !isRow && styles.widePill]}>
        {!isRow && pill}
        {options.tabBarIcon?.({
          focused: isCurrent,
          color: theme.colors[colorRole],
          size: 24,
        })}
        {options.tabBarBadge && <View style={styles.badge}>{options.tabBarBadge()}</View>}
      </View>
      {layout !== 'collapsed' && (
        <Text
          type={isRow ? 'label-large' : 'label-medium'}
          color={colorRole}
          maxFontSizeMultiplier={1.5}
          numberOfLines={1}
        >
          {options.title}
        </Text>
      )}
    </Button>
  );
}

const styles = StyleSheet.create((theme) => ({
  tab: {
    flex: 1,
    minHeight: 64,
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.spacing.xxs,
    paddingVertical: theme.spacing.xs,
  },
  row: {
    flexDirection: 'row',
    justifyContent: 'flex-start',
    minHeight: 56,
    gap: theme.spacing.sm,
    paddingHorizontal: theme.spacing.md,
  },
  icon: { alignItems: 'center', justifyContent: 'center', height: 32 },
  widePill: { width: 56 },
  badge: { position: 'absolute', top: -theme.spacing.xxs, right: theme.spacing.xxs },
  pill: {
    position: 'absolute',
    inset: 0,
    borderRadius: theme.shape.corner.lg,
    overflow: 'hidden',
  },
  wholeRow: { borderRadius: theme.shape.corner.full },
  focusRing: {
    outlineColor: theme.colors.onSurface,
    outlineOffset: -2,
    outlineStyle: 'solid',
    outlineWidth: 2,
  },
}));
