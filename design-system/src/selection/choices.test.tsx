import { fireEvent, render, screen } from '@testing-library/react-native';
import { MultiSelectChip, MultiSelectChipGroup } from '../chip/multi-select-chip-group';
import { RadioChip, RadioChipGroup } from '../chip/radio-chip-group';
import { DropdownSelect } from '../menu/dropdown-select';
import { CheckboxListItem } from '../list-item/checkbox-list-item';
import { Checkbox } from './checkbox';
import { RadioGroup, RadioItem } from './radio-group';
import { SegmentedButtons } from './segmented-buttons';
import { Switch } from './switch';

/** Each control shows `first` as chosen; a press on `second` must report, not change it. */
it('reports the new value and leaves the old one to its owner', async () => {
  const onChange = jest.fn();
  await render(
    <>
      <RadioGroup value="first" onChange={onChange}>
        <RadioItem value="radio">Radio</RadioItem>
      </RadioGroup>
      <RadioChipGroup value="" onChange={onChange}>
        <RadioChip value="chip">Chip</RadioChip>
      </RadioChipGroup>
      <MultiSelectChipGroup value={['first', 'second']} onChange={onChange}>
        <MultiSelectChip value="second">Chosen</MultiSelectChip>
        <MultiSelectChip value="third">Not chosen</MultiSelectChip>
      </MultiSelectChipGroup>
      <SegmentedButtons
        value="first"
        buttons={[{ label: 'Segment', value: 'segment' }]}
        onValueChange={onChange}
      />
      <Checkbox text="Box" isChecked={false} onChange={onChange} />
      <CheckboxListItem title="Row" isChecked onChange={onChange} />
      <Switch aria-label="Switch" value={false} onToggle={onChange} />
    </>,
  );
  const reported = async (name: string) => {
    await fireEvent.press(screen.queryByText(name) ?? screen.getByLabelText(name));
    return onChange.mock.lastCall?.[0];
  };
  expect(await reported('Radio')).toBe('radio');
  expect(await reported('Chip')).toBe('chip');
  expect(await reported('Chosen')).toEqual(['first']);
  expect(await reported('Not chosen')).toEqual(['first', 'second', 'third']);
  expect(await reported('Segment')).toBe('segment');
  expect(await reported('Box')).toBe(true);
  expect(await reported('Row')).toBe(false);
  expect(await reported('Switch')).toBe(true);
  expect(screen.getAllByRole('radio', { checked: false })).toHaveLength(3);
});

it('does nothing while it is disabled', async () => {
  const onChange = jest.fn();
  await render(
    <RadioGroup value="first" onChange={onChange}>
      <RadioItem value="second" isDisabled>
        Second
      </RadioItem>
    </RadioGroup>,
  );
  await fireEvent.press(screen.getByText('Second'));
  expect(onChange).not.toHaveBeenCalled();
});

it('chooses an option from the menu of a select and closes it', async () => {
  const onValueChange = jest.fn();
  await render(
    <DropdownSelect
      label="State"
      displayLabelKey="label"
      value="TX"
      items={[
        { value: 'TX', label: 'Texas' },
        { value: 'UT', label: 'Utah' },
      ]}
      onValueChange={onValueChange}
    />,
  );
  await fireEvent.press(screen.getByText('Texas'));
  await fireEvent.press(screen.getByText('Utah'));
  expect(onValueChange.mock.calls).toEqual([['UT']]);
  expect(screen.queryByText('Utah')).toBeNull();
});
