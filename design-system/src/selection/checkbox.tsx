import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native-unistyles';
import { Icon } from '../icon';
import { PressableSurface, type PressableSurfaceProps } from '../press/pressable-surface';
import { Text } from '../text';
import { withTracking } from '../tracking/with-tracking';

export type CheckboxProps = Omit<PressableSurfaceProps, 'children' | 'layerColor' | 'onPress'> & {
  text?: string;
  isChecked: boolean;
  onChange?: (isChecked: boolean) => void;
  isInvalid?: boolean;
  /** What stands after the text in the same line. */
  children?: ReactNode;
};

const UntrackedCheckbox = ({
  text,
  isChecked,
  onChange,
  isInvalid: _isInvalid,
  style,
  children,
  ...rest
}: CheckboxProps) => (
  <PressableSurface
    role="checkbox"
    aria-checked={isChecked}
    {...rest}
    onPress={() => onChange?.(!isChecked)}
    style={[styles.checkbox, style]}
  >
    <Icon
      name={isChecked ? 'checkbox-marked' : 'checkbox-blank-outline'}
      color={isChecked ? 'primaryText' : 'onSurfaceVariant'}
    />
    <Text type="body-large" style={styles.text}>
      {text}
    </Text>
    {children}
  </PressableSurface>
);

/** A check box with its text. */
export const Checkbox = withTracking(UntrackedCheckbox, {
  componentName: 'Checkbox',
  propsToTrack: { isChecked: 'isChecked' },
  handlersToTrack: { onChange: 'press' },
});

const styles = StyleSheet.create((theme) => ({
  checkbox: { alignItems: 'center', flexDirection: 'row', gap: theme.spacing.sm, minHeight: 48 },
  text: { flexShrink: 1 },
}));
