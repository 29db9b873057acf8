import { useTrackEvent } from '../tracking/use-tracking';
import { UntrackedOutlinedTextField } from '../text-field/outlined-text-field';
import type { OutlinedFieldProps } from '../text-field/field-props';
import { PressableSurface } from '../press/pressable-surface';
import { DropdownMenu, type MenuTriggerProps } from './dropdown-menu';

export type DropdownSelectProps<Value extends string, LabelKey extends string> = Pick<
  OutlinedFieldProps,
  | 'label'
  | 'placeholder'
  | 'supportingText'
  | 'isInvalid'
  | 'isRequired'
  | 'isDisabled'
  | 'labelBackgroundColor'
  | 'style'
  | 'testID'
  | 'aria-label'
> & {
  value?: Value | null;
  onValueChange?: (value: Value) => void;
  items: readonly ({ value: Value } & Record<LabelKey, string>)[];
  /** The key of an option's text. */
  displayLabelKey: LabelKey;
  trackingId?: string;
};

/** A field whose value is chosen from a menu. */
export const DropdownSelect = <Value extends string, LabelKey extends string>({
  value,
  onValueChange,
  items,
  displayLabelKey,
  trackingId,
  ...field
}: DropdownSelectProps<Value, LabelKey>) => {
  const trackEvent = useTrackEvent();
  const chosen = items.find((item) => item.value === value);
  const Trigger = (trigger: MenuTriggerProps) => (
    <PressableSurface {...trigger}>
      <UntrackedOutlinedTextField {...field} isReadOnly value={chosen?.[displayLabelKey] ?? ''} />
    </PressableSurface>
  );
  return (
    <DropdownMenu
      TriggerComponent={Trigger}
      items={items.map((item) => ({
        label: item[displayLabelKey],
        onPress: () => {
          trackEvent({ action: 'press', trackingId, componentName: 'DropdownSelect' });
          onValueChange?.(item.value);
        },
      }))}
    />
  );
};
