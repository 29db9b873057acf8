import type { ReactNode } from 'react';
import { useWindowDimensions, View, type ViewProps } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

import { breakpoints } from './theme/breakpoints';

type LayoutContainerProps = ViewProps & {
  /** From this width on the columns stand side by side. */
  breakpoint: keyof typeof breakpoints;
  children?: ReactNode;
};

/** Columns side by side where there is room, else one above the other. */
export function LayoutContainer({ breakpoint, style, ...viewProps }: LayoutContainerProps) {
  const { width } = useWindowDimensions();
  const hasRoom = width >= breakpoints[breakpoint];
  return <View {...viewProps} style={[hasRoom ? styles.row : styles.stack, style]} />;
}

type ColumnProps = ViewProps & { rowGap?: number; children?: ReactNode };

export function Column({ rowGap, style, ...viewProps }: ColumnProps) {
  return <View {...viewProps} style={[styles.column, rowGap !== undefined && { rowGap }, style]} />;
}

const styles = StyleSheet.create((theme) => ({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: theme.spacing.lg },
  stack: { gap: theme.spacing.md },
  column: { flexGrow: 1, flexShrink: 1, minWidth: 0, rowGap: theme.spacing.md },
}));
