import type { ReactNode, Ref } from 'react';
import { View, type HostInstance, type ViewProps } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

import { Text } from '../text';
import type { ColorRole } from '../theme/colors';

export type ListItemFormControlGroupProps = ViewProps & {
  ref?: Ref<HostInstance>;
  label?: ReactNode;
  labelColor?: ColorRole;
  /** At the end of the label's row. */
  labelTrailingElement?: ReactNode;
};

/** A labelled column of form controls that look like list rows. */
export function ListItemFormControlGroup({
  label,
  labelColor = 'onSurfaceVariant',
  labelTrailingElement,
  children,
  ...viewProps
}: ListItemFormControlGroupProps) {
  return (
    <View {...viewProps}>
      {(label || labelTrailingElement) && (
        <View style={ListItemFormControlGroupStylesheet.labelRow}>
          {label && (
            <Text
              type="title-medium"
              color={labelColor}
              style={ListItemFormControlGroupStylesheet.labelText}
            >
              {label}
            </Text>
          )}
          {labelTrailingElement}
        </View>
      )}
      <View style={ListItemFormControlGroupStylesheet.container}>{children}</View>
    </View>
  );
}

export const ListItemFormControlGroupStylesheet = StyleSheet.create((theme) => ({
  labelRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: theme.spacing.md,
  },
  labelText: { flex: 1 },
  container: { gap: theme.spacing.xs },
}));
