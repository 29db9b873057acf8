import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

import { Icon, type IconName } from './icon';
import { Text } from './text';
import type { SpacingToken } from './theme/themes';

type CardProps = ViewProps & {
  title?: string;
  leadingIcon?: IconName;
  padding?: SpacingToken;
  contentBodyStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A bordered box of content, with a title above it if it has one. */
export function Card({
  title,
  leadingIcon,
  padding = 'md',
  contentBodyStyle,
  style,
  children,
  ...viewProps
}: CardProps) {
  return (
    <View {...viewProps} style={[styles.card, style]}>
      {(title || leadingIcon) && (
        <View style={styles.titleRow}>
          {leadingIcon && <Icon name={leadingIcon} size={16} />}
          {title && (
            <Text type="title-medium" numberOfLines={1} style={styles.title}>
              {title}
            </Text>
          )}
        </View>
      )}
      <View style={[styles.content(padding), contentBodyStyle]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  card: { alignSelf: 'stretch', gap: theme.spacing.xxs },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.xs },
  title: { flexShrink: 1 },
  content: (padding: SpacingToken) => ({
    padding: theme.spacing[padding],
    borderWidth: 1,
    borderColor: theme.colors.outlineLight,
    borderRadius: theme.shape.corner.md,
    backgroundColor: theme.colors.containerLowest,
    overflow: 'hidden',
  }),
}));
