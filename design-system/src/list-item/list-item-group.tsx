import { Children, Fragment, type ReactNode } from 'react';
import { View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

export type ListItemGroupProps = ViewProps & {
  dividerType?: 'full' | 'inset' | 'middle-inset';
  contentContainerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Rows one above the other with a line between them. */
export const ListItemGroup = ({
  dividerType = 'full',
  contentContainerStyle,
  children,
  ...rest
}: ListItemGroupProps) => (
  <View {...rest}>
    <View style={contentContainerStyle}>
      {Children.toArray(children).map((child, index) => (
        <Fragment key={index}>
          {index > 0 && <View style={[styles.divider, styles[dividerType]]} />}
          {child}
        </Fragment>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create((theme) => ({
  divider: { backgroundColor: theme.colors.outlineVariant, height: StyleSheet.hairlineWidth },
  full: {},
  inset: { marginLeft: theme.spacing.md },
  'middle-inset': { marginHorizontal: theme.spacing.md },
}));
