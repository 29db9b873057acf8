import { useTranslation } from 'react-i18next';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

import { Button } from '../buttons/button';
import { IconButton } from '../buttons/icon-button';
import { Icon, type IconName } from '../icon';
import { Text } from '../text';
import type { ColorRole } from '../theme/colors';
import { tint } from '../theme/replace-alpha';
import type { MessageAction } from './snackbar';

type Intent = 'info' | 'warning' | 'error';

type AlertBannerProps = {
  text: string;
  intent?: Intent;
  icon?: IconName;
  action?: MessageAction;
  /** "long" puts the action below the text, where a long label has room. */
  linkLength?: 'long';
  showCloseIcon?: boolean;
  onDismiss?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A message among the content of a page. It stays as long as its owner shows it. */
export function AlertBanner({
  text,
  intent = 'error',
  icon,
  action,
  linkLength,
  showCloseIcon = false,
  onDismiss,
  style,
  testID,
}: AlertBannerProps) {
  const { t } = useTranslation('designSystem');
  const accent = accents[intent];
  return (
    <View
      role={intent === 'info' ? 'status' : 'alert'}
      // The role alone is silent on a phone.
      aria-live={intent === 'info' ? 'polite' : 'assertive'}
      testID={testID}
      style={[styles.banner, styles[intent], style]}
    >
      {icon && <Icon name={icon} color={accent} style={styles.icon} />}
      <View style={[styles.message, linkLength === 'long' ? styles.stacked : styles.inline]}>
        <Text style={styles.text}>{text}</Text>
        {action && (
          <Button
            type="text"
            text={action.text}
            onPress={action.onPress}
            trackingId={action.trackingId}
            __customTextColor={accent}
            style={styles.action}
            textStyle={styles.actionText}
          />
        )}
      </View>
      {showCloseIcon && (
        <IconButton
          icon="close"
          aria-label={t('alertBanner.closeButtonAriaLabel')}
          onPress={onDismiss}
          trackingId="alert-banner-close"
        />
      )}
    </View>
  );
}

const accents: Record<Intent, ColorRole> = {
  info: 'onPrimaryContainer',
  warning: 'warningText',
  error: 'errorText',
};

const styles = StyleSheet.create((theme) => ({
  banner: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: theme.spacing.xs,
    minHeight: 56,
    padding: theme.spacing.xxs,
    paddingLeft: theme.spacing.md,
    borderRadius: theme.shape.corner.md,
  },
  info: { backgroundColor: tint(theme.colors.primary) },
  warning: { backgroundColor: tint(theme.colors.warning) },
  error: { backgroundColor: tint(theme.colors.error) },
  icon: { marginVertical: theme.spacing.sm },
  message: { flex: 1, minHeight: 48 },
  inline: { flexDirection: 'row', alignItems: 'center' },
  stacked: { alignItems: 'flex-start' },
  text: { flexShrink: 1, flexGrow: 1, paddingVertical: 14, paddingRight: theme.spacing.xs },
  action: { paddingHorizontal: theme.spacing.xs, marginLeft: -theme.spacing.xs },
  actionText: { textDecorationLine: 'underline' },
}));
