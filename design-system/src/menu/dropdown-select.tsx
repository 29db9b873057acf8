import type { Ref } from 'react';
import type { HostInstance } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { PressableSurface } from '../press/pressable-surface';
import { FieldFrame, fieldTextStyles } from '../text-field/field-frame';
import type { OutlinedFieldProps } from '../text-field/field-props';
import { FieldValue } from '../text-field/field-value';
import { useTrackEvent } from '../tracking/use-tracking';
import { AnchoredMenu } from './anchored-menu';

type DropdownSelectProps<Value extends string, LabelKey extends string> = Pick<
  OutlinedFieldProps,
  | 'label'
  | 'placeholder'
  | 'supportingText'
  | 'isInvalid'
  | 'isRequired'
  | 'isDisabled'
  | 'labelBackgroundColor'
  | 'maxFontSizeMultiplier'
  | 'style'
  | 'testID'
  | 'aria-label'
> & {
  ref?: Ref<HostInstance>;
  value?: Value | null;
  onValueChange?: (value: Value) => void;
  items: readonly ({ value: Value } & Record<LabelKey, string>)[];
  /** The key of an option's text. */
  displayLabelKey: LabelKey;
  trackingId?: string;
  /** The menu has closed, with a choice or without. */
  onBlur?: () => void;
};

export const DropdownSelect = <Value extends string, LabelKey extends string>({
  ref,
  value,
  onValueChange,
  items,
  displayLabelKey,
  trackingId,
  onBlur,
  placeholder,
  isDisabled,
  style,
  testID,
  'aria-label': name,
  ...field
}: DropdownSelectProps<Value, LabelKey>) => {
  const trackEvent = useTrackEvent();
  const chosen = items.find((item) => item.value === value)?.[displayLabelKey];
  const text = chosen ?? placeholder ?? '';

  return (
    <AnchoredMenu
      ref={ref}
      onClose={onBlur}
      role="radiogroup"
      align="start"
      matchesTriggerWidth
      aria-label={name ?? field.label}
      TriggerComponent={(trigger) => (
        <PressableSurface
          {...trigger}
          // Otherwise it is named by what stands in it.
          aria-label={name && [name, chosen].filter(Boolean).join(', ')}
          isDisabled={isDisabled}
          testID={testID}
          style={[styles.trigger, style]}
        >
          <FieldFrame
            {...field}
            variant="outlined"
            isDisabled={isDisabled}
            isFocused={trigger['aria-expanded']}
            isFilled={text !== ''}
            trailingIcon={{ icon: 'chevron-down' }}
          >
            <FieldValue
              text={text}
              variant="outlined"
              maxFontSizeMultiplier={field.maxFontSizeMultiplier}
              style={[!chosen && styles.placeholder, isDisabled && fieldTextStyles.disabled]}
            />
          </FieldFrame>
        </PressableSurface>
      )}
      options={items.map((item) => ({
        label: item[displayLabelKey],
        isSelected: item.value === value,
        onPress: () => {
          trackEvent({ action: 'press', trackingId, componentName: 'DropdownSelect' });
          onValueChange?.(item.value);
        },
      }))}
    />
  );
};

const styles = StyleSheet.create((theme) => ({
  trigger: { borderRadius: theme.shape.corner.sm },
  placeholder: { color: theme.colors.secondaryText },
}));
