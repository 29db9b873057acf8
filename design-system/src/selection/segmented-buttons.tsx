import type { Ref } from 'react';
import { View, type HostInstance, type ViewProps } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Icon } from '../icon';
import { PressableSurface, type PressableSurfaceProps } from '../press/pressable-surface';
import { Text } from '../text';
import { withTracking } from '../tracking/with-tracking';
import { groupKeys } from './group-keys';

export type Segment<Value extends string = string> = {
  label: string;
  value: Value;
  trackingId?: string;
  /** Marks the segment with a check while it is chosen. */
  showSelectedCheck?: boolean;
};

type SegmentButtonProps = Omit<PressableSurfaceProps, 'children'> & {
  label: string;
  isSelected: boolean;
  showSelectedCheck?: boolean;
  isFirst: boolean;
};

const SegmentButton = withTracking(
  ({ label, isSelected, showSelectedCheck, isFirst, ...rest }: SegmentButtonProps) => {
    const color = isSelected ? 'onPrimaryContainer' : 'onSurface';
    return (
      <PressableSurface
        {...rest}
        role="radio"
        aria-checked={isSelected}
        layerColor={color}
        style={[styles.segment, !isFirst && styles.separated, isSelected && styles.selected]}
      >
        {isSelected && showSelectedCheck && <Icon name="check" size={18} color={color} />}
        <Text type="label-large" color={color} style={styles.label}>
          {label}
        </Text>
      </PressableSurface>
    );
  },
  { componentName: 'SegmentedButton' },
);

type SegmentedButtonsProps<Value extends string = string> = ViewProps & {
  ref?: Ref<HostInstance>;
  value: Value;
  buttons: readonly Segment<Value>[];
  onValueChange?: (value: Value) => void;
};

export const SegmentedButtons = <Value extends string = string>({
  value: chosen,
  buttons,
  onValueChange,
  style,
  ...rest
}: SegmentedButtonsProps<Value>) => (
  <View role="radiogroup" {...groupKeys} {...rest} style={[styles.row, style]}>
    {buttons.map(({ value, ...segment }, index) => (
      <SegmentButton
        key={value}
        {...segment}
        isFirst={index === 0}
        isSelected={value === chosen}
        onPress={() => onValueChange?.(value)}
      />
    ))}
  </View>
);

const styles = StyleSheet.create((theme) => ({
  row: {
    borderColor: theme.colors.outline,
    borderRadius: theme.shape.corner.xl,
    borderWidth: 1,
    flexDirection: 'row',
    overflow: 'hidden',
  },
  segment: {
    alignItems: 'center',
    flex: 1,
    flexDirection: 'row',
    gap: theme.spacing.xs,
    justifyContent: 'center',
    minHeight: 48,
    outlineOffset: -4, // The row cuts off what stands out.
    paddingHorizontal: theme.spacing.sm,
    paddingVertical: theme.spacing.xs,
  },
  separated: { borderLeftColor: theme.colors.outline, borderLeftWidth: 1 },
  selected: { backgroundColor: theme.colors.primaryContainer },
  label: { flexShrink: 1, textAlign: 'center' },
}));
