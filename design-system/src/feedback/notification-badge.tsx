import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

import { Icon, type IconProps } from '../icon';
import { Text } from '../text';

type NotificationBadgeProps = {
  /** A count. An empty text makes the badge a dot. */
  label: number | string;
  testID?: string;
};

/** How many things are new, beside what they are in. */
export function NotificationBadge({ label, testID }: NotificationBadgeProps) {
  if (label === '') return <View testID={testID} style={styles.dot} />;
  return (
    <View testID={testID} style={styles.badge}>
      <Text type="label-small" color="white" maxFontSizeMultiplier={1.5}>
        {label}
      </Text>
    </View>
  );
}

type IconWithNotificationBadgeProps = IconProps & {
  /** Whether the dot is shown. */
  visible?: boolean;
  /** Moves the dot from the icon's upper corner. */
  badgeOffset?: { top?: number; horizontal?: number };
  /** Names the dot, not the icon. */
  testID?: string;
};

export function IconWithNotificationBadge({
  visible = false,
  badgeOffset,
  style,
  testID,
  ...iconProps
}: IconWithNotificationBadgeProps) {
  return (
    <View>
      <Icon {...iconProps} style={style} />
      {visible && (
        <View
          testID={testID}
          style={[styles.dot, styles.corner(badgeOffset?.top, badgeOffset?.horizontal)]}
        />
      )}
    </View>
  );
}

/** Names something with a badge for screen readers. Without a number the badge is a dot. */
export function useGetAriaLabelWithBadge() {
  const { t } = useTranslation('designSystem');
  return (label: string, badge?: unknown): string => {
    if (badge === undefined || badge === null) {
      return t('itemWithNotificationBadge.ariaLabel', { label });
    }
    return typeof badge === 'number'
      ? t('itemWithNotificationBadge.ariaLabel', {
          context: 'numericalBadge',
          count: badge,
          label,
        })
      : t('itemWithNotificationBadge.ariaLabel', { context: 'nonCountingBadge', label });
  };
}

const styles = StyleSheet.create((theme) => ({
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 20,
    minHeight: 20,
    paddingHorizontal: theme.spacing.xxs,
    borderRadius: theme.shape.corner.full,
    backgroundColor: theme.colors.errorText,
  },
  dot: {
    width: theme.spacing.xs,
    height: theme.spacing.xs,
    borderRadius: theme.shape.corner.full,
    backgroundColor: theme.colors.error,
  },
  corner: (top = 0, horizontal = 0) => ({ position: 'absolute', top, right: -horizontal }),
}));
