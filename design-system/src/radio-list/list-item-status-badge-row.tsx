import { View, type ViewProps } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

import { StatusBadge, type StatusBadgeProps } from '../feedback/status-badge';

type ListItemStatusBadgeRowProps = ViewProps & { badges?: StatusBadgeProps[] };

export function ListItemStatusBadgeRow({
  badges,
  style,
  children,
  ...viewProps
}: ListItemStatusBadgeRowProps) {
  if (!badges && !children) return null;
  return (
    <View {...viewProps} style={[styles.row, style]}>
      {badges?.map((badge, position) => (
        <StatusBadge key={position} {...badge} />
      ))}
      {children}
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingTop: theme.spacing.xs,
    gap: theme.spacing.xxs,
  },
}));
