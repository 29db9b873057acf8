import { RadioChip, RadioChipGroup } from 'design-system';
import { widgetStyles } from './widget-styles';
import type { WidgetProps } from './widget-props';

/** One choice of a few. */
export function RadioChipGroupWidget({ options, answer, isLocked, handleChange }: WidgetProps) {
  const type = 'RadioChipGroupWidget';
  const chosen = answer?.meta?.type === type ? answer.meta.value : '';
  const choose = (value: string) => {
    const option = options.find((offered) => offered.value === value);
    if (option?.label && value !== chosen) handleChange(option.label, { type, value });
  };
  return (
    <RadioChipGroup value={chosen} onChange={choose} style={widgetStyles.chips}>
      {options.map(({ value, label, trackingId }) => (
        <RadioChip
          key={value}
          value={value}
          isDisabled={isLocked && value !== chosen}
          trackingId={`chat-radio-${trackingId}`}
        >
          {label}
        </RadioChip>
      ))}
    </RadioChipGroup>
  );
}
