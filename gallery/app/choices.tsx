/*
 * Shows the components for choosing: menus, selects, check boxes, radio items, segments, switches
 * and chips. The page holds the values, and several controls share one on purpose or by the way
 * they are wired, so a press in one place can show in another. Controls with a fixed value or the
 * empty handler stay as they are when pressed. That makes them examples of a state, such as an
 * invalid select or a locked switch.
 */
import { useState } from 'react';
import { View } from 'react-native';
import {
  Checkbox,
  Chip,
  ChipV2,
  DropdownMenu,
  DropdownSelect,
  IconButton,
  MultiSelectChip,
  MultiSelectChipGroup,
  OutlinedTextField,
  PressableSurface,
  RadioChip,
  RadioChipGroup,
  RadioGroup,
  RadioItem,
  SegmentedButtons,
  Switch,
  Text,
  type MenuTriggerProps,
} from 'design-system';
import { Example, Examples, Row } from '../examples';

/**
 * For controls that need a handler but have nothing to change, such as the "Flood" box, which
 * stays checked because its value is fixed.
 */
const nothing = () => {};
const states = ['Alabama', 'Alaska', 'Arizona', 'California', 'Colorado', 'Florida', 'Georgia'];
/**
 * The first four letters are the value: 'Alabama' gives 'Alab' and 'Alaska' gives 'Alas'. Three
 * would give 'Ala' for both, and values must differ within a list. The invalid select below relies
 * on this too, with 'Texa' for Texas.
 */
const stateOptions = [...states, 'Hawaii', 'Idaho', 'Illinois', 'Iowa', 'Texas'].map((label) => ({
  label,
  value: label.slice(0, 4),
}));

/**
 * The menu hands its trigger the props that open it, so they have to be passed on to the button.
 * Icon and label come after them and win over props of the same name.
 */
const MoreButton = (props: MenuTriggerProps) => (
  <IconButton {...props} icon="dots-vertical" aria-label="More" />
);

export default function Choices() {
  // Empty means no choice yet. Two controls set it: the first "State" select and the menu under
  // "Relationship". That field has a fixed text, so a choice in its menu shows in the select and
  // not in the field.
  const [state, setState] = useState('');
  // Shared by the radio group and the segmented buttons, so both must use the values 'monthly' and
  // 'annual'. Only the radio group has 'never', and it is disabled there, so the segments don't
  // meet a value they lack.
  const [plan, setPlan] = useState('monthly');
  // Matches no chip, so the group starts with nothing selected.
  const [room, setRoom] = useState('');
  // A list, since several days can be selected at once; each entry must equal the `value` of a
  // chip.
  const [days, setDays] = useState(['Monday']);
  // Drives two switches and the "Only mine" chip. At first "Payment reminders" and the chip are on
  // and "Other reminders" is off, as it shows the opposite; a press on one of them turns all three
  // over.
  const [isOn, setIsOn] = useState(true);
  const [isChecked, setIsChecked] = useState(false);
  return (
    <Examples title="Choices">
      <Example title="Menus">
        <Row>
          <DropdownMenu
            aria-label="Request"
            TriggerComponent={MoreButton}
            divider
            items={[
              { label: 'Edit', leadingIcon: { androidIconName: 'pencil' }, onPress: nothing },
              { label: 'Cancel request', leadingIcon: { androidIconName: 'close' } },
              { label: 'No icon here', leadingIcon: { web: { name: 'star' } } },
            ]}
          />
        </Row>
        <DropdownSelect
          label="State"
          displayLabelKey="label"
          items={stateOptions}
          value={state}
          onValueChange={setState}
          isRequired
        />
        <DropdownSelect
          label="State"
          displayLabelKey="label"
          items={stateOptions}
          value="Texa"
          isInvalid
          supportingText="We don't insure homes there yet"
        />
        <DropdownMenu
          items={stateOptions.map(({ label, value }) => ({
            label,
            // The menu shows the label but stores the short value: "Hawaii" sets 'Hawa', which the
            // select above finds among its items.
            onPress: () => setState(value),
          }))}
          TriggerComponent={(trigger) => (
            <PressableSurface {...trigger}>
              <OutlinedTextField
                label="Relationship"
                value="Sister"
                isReadOnly
                trailingIcon={{ icon: 'chevron-down', 'aria-label': 'Open' }}
              />
            </PressableSurface>
          )}
        />
      </Example>

      <Example title="Check boxes and radio items">
        <View>
          <Checkbox text="I have read the terms" isChecked={isChecked} onChange={setIsChecked} />
          <Checkbox text="Flood " isChecked onChange={nothing}>
            <Text type="body-small" color="onSurfaceVariant">
              + $2.10 a month
            </Text>
          </Checkbox>
          <Checkbox text="Disabled" isChecked isDisabled />
        </View>
        <RadioGroup aria-label="Payment plan" value={plan} onChange={setPlan}>
          <RadioItem value="monthly">Monthly</RadioItem>
          <RadioItem value="annual">Once a year</RadioItem>
          <RadioItem value="never" isDisabled>
            Never
          </RadioItem>
        </RadioGroup>
      </Example>

      <Example title="Segments and switches">
        <SegmentedButtons
          aria-label="Payment plan"
          value={plan}
          onValueChange={setPlan}
          buttons={[
            { label: 'Monthly', value: 'monthly', showSelectedCheck: true },
            { label: 'Once a year', value: 'annual', showSelectedCheck: true },
          ]}
        />
        <Row>
          <Switch aria-label="Payment reminders" value={isOn} onToggle={() => setIsOn(!isOn)} />
          <Switch aria-label="Other reminders" value={!isOn} onToggle={() => setIsOn(!isOn)} />
          <Switch aria-label="Locked" value isDisabled />
        </Row>
      </Example>

      <Example title="Chips">
        <RadioChipGroup aria-label="Room" value={room} onChange={setRoom}>
          <RadioChip value="kitchen">Kitchen</RadioChip>
          <RadioChip value="bathroom">Bathroom</RadioChip>
          <RadioChip value="several">
            Several rooms, the hallway or the stairs between them
          </RadioChip>
          <RadioChip value="other" leadingIcon="magnify" leadingIconColor="onSurface">
            Other
          </RadioChip>
        </RadioChipGroup>
        <MultiSelectChipGroup value={days} onChange={setDays}>
          <Row>
            {['Monday', 'Tuesday', 'Wednesday'].map((day) => (
              <MultiSelectChip key={day} value={day}>
                {day}
              </MultiSelectChip>
            ))}
          </Row>
        </MultiSelectChipGroup>
        <Row>
          <Chip isSelected={isOn} onPress={() => setIsOn(!isOn)}>
            Only mine
          </Chip>
          <ChipV2 onPress={nothing}>Yes, please</ChipV2>
          <ChipV2 isDisabled onPress={nothing}>
            No
          </ChipV2>
        </Row>
      </Example>
    </Examples>
  );
}
