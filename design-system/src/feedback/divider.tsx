import { View, type ViewProps } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

export type DividerProps = ViewProps & {
  /** "inset" is indented at the start, as between list rows, "middle-inset" at both ends. */
  type?: 'full' | 'inset' | 'middle-inset';
  vertical?: boolean;
};

export function Divider({ type = 'full', vertical = false, style, ...viewProps }: DividerProps) {
  styles.useVariants({ direction: vertical ? 'vertical' : 'horizontal', inset: type });
  return <View role="presentation" {...viewProps} style={[styles.line, style]} />;
}

const styles = StyleSheet.create((theme) => ({
  line: {
    alignSelf: 'stretch',
    backgroundColor: theme.colors.outlineVariant,
    variants: {
      direction: { horizontal: { height: 1 }, vertical: { width: 1 } },
      inset: { full: {}, inset: {}, 'middle-inset': {} },
    },
    compoundVariants: [
      { direction: 'horizontal', inset: 'inset', styles: { marginLeft: theme.spacing.md } },
      {
        direction: 'horizontal',
        inset: 'middle-inset',
        styles: { marginHorizontal: theme.spacing.md },
      },
      { direction: 'vertical', inset: 'inset', styles: { marginTop: theme.spacing.xs } },
      {
        direction: 'vertical',
        inset: 'middle-inset',
        styles: { marginVertical: theme.spacing.xs },
      },
    ],
  },
}));
