import { View, type ViewProps } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

import { Icon, type IconName } from '../icon';
import { Text } from '../text';
import type { ColorRole } from '../theme/colors';

type Intent = 'positive' | 'error' | 'warning' | 'neutral';

export type AppletStatusProps = Omit<ViewProps, 'children'> & {
  icon: IconName;
  label: string;
  intent: Intent;
  maxFontSizeMultiplier?: number;
};

/** How something stands, as an icon in a circle over a word or two. */
export function AppletStatus({
  icon,
  label,
  intent,
  maxFontSizeMultiplier = 1,
  style,
  ...viewProps
}: AppletStatusProps) {
  const { fill, iconColor, labelColor } = looks[intent];
  return (
    <View {...viewProps} style={[style, styles.status]}>
      <View style={styles.circle(fill)}>
        <Icon name={icon} color={iconColor} />
      </View>
      <Text
        type="label-medium"
        color={labelColor}
        maxFontSizeMultiplier={maxFontSizeMultiplier}
        style={styles.label}
      >
        {label}
      </Text>
    </View>
  );
}

const looks: Record<Intent, { fill: ColorRole; iconColor: ColorRole; labelColor: ColorRole }> = {
  positive: { fill: 'success', iconColor: 'onSuccess', labelColor: 'successText' },
  error: { fill: 'error', iconColor: 'onError', labelColor: 'errorText' },
  warning: { fill: 'warning', iconColor: 'onWarning', labelColor: 'warningText' },
  neutral: { fill: 'secondary', iconColor: 'onSecondary', labelColor: 'secondary' },
};

const styles = StyleSheet.create((theme) => ({
  status: {
    width: 92,
    alignItems: 'center',
    gap: theme.spacing.xxs,
    paddingVertical: theme.spacing.md,
    paddingHorizontal: theme.spacing.xxs,
  },
  circle: (fill: ColorRole) => ({
    padding: theme.spacing.sm,
    borderRadius: theme.shape.corner.full,
    backgroundColor: theme.colors[fill],
  }),
  label: { textAlign: 'center' },
}));
