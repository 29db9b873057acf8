import { Children, Fragment, isValidElement, type ReactNode } from 'react';
import { View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { Divider, type DividerProps } from '../feedback/divider';

type ListItemGroupProps = ViewProps & {
  dividerType?: DividerProps['type'];
  contentContainerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Rows one above the other with a line between them. */
export const ListItemGroup = ({
  dividerType = 'inset',
  contentContainerStyle,
  children,
  ...rest
}: ListItemGroupProps) => (
  <View {...rest}>
    <View style={contentContainerStyle}>
      {Children.toArray(children).map((row, index) => (
        <Fragment key={isValidElement(row) ? row.key : index}>
          {index > 0 && <Divider type={dividerType} />}
          {row}
        </Fragment>
      ))}
    </View>
  </View>
);
