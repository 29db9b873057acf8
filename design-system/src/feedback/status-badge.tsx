import { View, type ViewProps } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

import { Icon, type IconName } from '../icon';
import { Text } from '../text';
import type { ColorRole } from '../theme/colors';

type BadgeType = 'success' | 'error' | 'warning' | 'neutral' | 'tertiary';

export type StatusBadgeProps = Omit<ViewProps, 'children'> & {
  label: string;
  /** Absent: a plain badge. */
  type?: BadgeType;
  icon?: IconName;
};

/** A small label that says how something stands. */
export function StatusBadge({ label, type, icon, style, ...viewProps }: StatusBadgeProps) {
  const { fill, content } = type ? looks[type] : plainLook;
  return (
    <View {...viewProps} style={[styles.badge(fill), style]}>
      {icon && <Icon name={icon} size={12} color={content} />}
      <Text type="label-medium" color={content} style={styles.label}>
        {label}
      </Text>
    </View>
  );
}

type Look = { fill: ColorRole; content: ColorRole };

const plainLook: Look = { fill: 'containerLow', content: 'onSurfaceVariant' };

const looks: Record<BadgeType, Look> = {
  success: { fill: 'successContainer', content: 'onSuccessContainer' },
  error: { fill: 'errorContainer', content: 'onErrorContainer' },
  warning: { fill: 'warningContainer', content: 'onWarningContainer' },
  neutral: { fill: 'secondaryContainer', content: 'onSecondaryContainer' },
  tertiary: { fill: 'tertiaryContainer', content: 'onTertiaryContainer' },
};

const styles = StyleSheet.create((theme) => ({
  badge: (fill: ColorRole) => ({
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: theme.spacing.xxs,
    minHeight: theme.spacing.lg,
    paddingVertical: theme.spacing.xxs,
    paddingHorizontal: theme.spacing.xs,
    borderRadius: theme.shape.corner.sm,
    backgroundColor: theme.colors[fill],
  }),
  label: { flexShrink: 1 },
}));
