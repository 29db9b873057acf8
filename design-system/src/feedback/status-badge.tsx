import { View, type ViewProps } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

import { Icon, type IconName } from '../icon';
import { Text } from '../text';
import type { ColorRole } from '../theme/colors';
import { tint } from '../theme/replace-alpha';

type BadgeType = 'success' | 'error' | 'warning' | 'neutral' | 'tertiary';

export type StatusBadgeProps = Omit<ViewProps, 'children'> & {
  label: string;
  /** Absent: a plain badge. */
  type?: BadgeType;
  icon?: IconName;
};

export function StatusBadge({ label, type, icon, style, ...viewProps }: StatusBadgeProps) {
  const { fill, content } = type ? looks[type] : plainLook;
  return (
    <View {...viewProps} style={[styles.badge, styles[fill], style]}>
      {icon && <Icon name={icon} size={12} color={content} />}
      <Text type="label-medium" color={content} style={styles.label}>
        {label}
      </Text>
    </View>
  );
}

type Look = { fill: BadgeType | 'plain'; content: ColorRole };

const plainLook: Look = { fill: 'plain', content: 'onSurfaceVariant' };

const looks: Record<BadgeType, Look> = {
  success: { fill: 'success', content: 'successText' },
  error: { fill: 'error', content: 'errorText' },
  warning: { fill: 'warning', content: 'warningText' },
  neutral: { fill: 'neutral', content: 'onSecondaryContainer' },
  tertiary: { fill: 'tertiary', content: 'tertiaryText' },
};

const styles = StyleSheet.create(({ colors, spacing, shape }) => ({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: spacing.xxs,
    maxWidth: '100%',
    minHeight: spacing.lg,
    paddingVertical: spacing.xxs,
    paddingHorizontal: spacing.xs,
    borderRadius: shape.corner.sm,
  },
  label: { flexShrink: 1 },
  plain: { backgroundColor: colors.containerLow },
  neutral: { backgroundColor: colors.secondaryContainer },
  success: { backgroundColor: tint(colors.success) },
  error: { backgroundColor: tint(colors.error) },
  warning: { backgroundColor: tint(colors.warning) },
  tertiary: { backgroundColor: tint(colors.tertiary) },
}));
