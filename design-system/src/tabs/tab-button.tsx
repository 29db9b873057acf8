import type { ReactNode } from 'react';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';

import { PressableSurface, type PressableSurfaceProps } from '../press/pressable-surface';
import { Text } from '../text';
import { withTracking } from '../tracking/with-tracking';

export type TabItemButtonProps = Omit<PressableSurfaceProps, 'children'> & {
  routeName: string;
  label?: string;
  /** Beside the label. */
  badge?: ReactNode;
  trackingId?: string;
};

function UntrackedTabButton({
  routeName: _routeName,
  label,
  badge,
  style,
  ...pressProps
}: TabItemButtonProps) {
  const isSelected = Boolean(pressProps['aria-selected']);
  return (
    <PressableSurface {...pressProps} layerColor="primaryText" style={[styles.tab, style]}>
      <View style={styles.content}>
        <Text
          type="label-large"
          color={isSelected ? 'primaryText' : 'onSurfaceVariant'}
          style={styles.label}
        >
          {label}
        </Text>
        {badge}
      </View>
      <Animated.View style={[styles.indicator, appear, { opacity: isSelected ? 1 : 0 }]} />
    </PressableSurface>
  );
}

const TrackedTabButton = withTracking(UntrackedTabButton, {
  componentName: 'TabItem',
  propsToTrack: { isSelected: 'aria-selected' },
});

export function TabButton(props: TabItemButtonProps) {
  return <TrackedTabButton trackingId={`nav-tab-${props.routeName}`} {...props} />;
}

const appear = { transitionProperty: 'opacity', transitionDuration: 150 } as const;

const styles = StyleSheet.create((theme) => ({
  tab: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    // The ring of focus stays inside: tabs reach to the edges of the screen.
    outlineOffset: -2,
  },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing.xs,
    paddingVertical: theme.spacing.sm,
    paddingHorizontal: theme.spacing.md,
  },
  label: { flexShrink: 1, textAlign: 'center' },
  indicator: {
    position: 'absolute',
    left: theme.spacing.md,
    right: theme.spacing.md,
    bottom: 0,
    height: 3,
    borderTopLeftRadius: theme.shape.corner.xs,
    borderTopRightRadius: theme.shape.corner.xs,
    backgroundColor: theme.colors.primaryText,
  },
}));
