import { useState } from 'react';
import { ListItemStatusBadgeRow, RadioListItem, RadioListItemGroup } from 'design-system';
import { Example, Examples } from '../examples';

export default function RadioRows() {
  const [plan, setPlan] = useState('year');
  return (
    <Examples title="Radio rows">
      <Example title="A choice among rows">
        <RadioListItemGroup label="Pay" aria-label="Pay" value={plan} onChange={setPlan} isRequired>
          <RadioListItem
            value="year"
            title="Once a year"
            body="$120.00"
            layoutVariant="stacked-multi-line"
          >
            <ListItemStatusBadgeRow
              badges={[{ label: 'Save $24', type: 'success', icon: 'check' }]}
            />
          </RadioListItem>
          <RadioListItem
            value="month"
            title="Every month"
            body="$12.00 a month"
            layoutVariant="stacked-single-line"
          />
          <RadioListItem value="never" title="Never" isDisabled />
        </RadioListItemGroup>
      </Example>
      <Example title="Not yet chosen">
        <RadioListItemGroup aria-label="Home" isInvalid>
          <RadioListItem value="a" title="12 Lake Street" isInvalid />
          <RadioListItem
            value="b"
            title="4 Hill Road, Apartment 17"
            isInvalid
            supportingText="Choose a home."
          />
        </RadioListItemGroup>
      </Example>
    </Examples>
  );
}
