import { useState } from 'react';
import {
  Callout,
  Card,
  CheckboxListItem,
  ListItemGroup,
  ListItemIconButton,
  ListItemStatusBadgeRow,
  ListItemV2,
  Text,
} from 'design-system';
import { Example, Examples } from '../examples';

const nothing = () => {};

export default function Rows() {
  const [isChecked, setIsChecked] = useState(true);
  return (
    <Examples title="Rows">
      <Example title="That lead somewhere">
        <Card padding="none">
          <ListItemGroup>
            <ListItemV2
              title="Messages"
              role="link"
              leadingElement="message-outline"
              trailingElement="chevron-right"
              notificationBadge={3}
              onPress={nothing}
            />
            <ListItemV2
              title="Documents"
              role="link"
              leadingElement="file-document-outline"
              trailingElement="chevron-right"
              notificationBadge=""
              onPress={nothing}
            />
            <ListItemV2
              title="Help"
              role="link"
              leadingElement="help-circle-outline"
              trailingElement="open-in-new"
              onPress={nothing}
            />
            <ListItemV2
              title="Sign out"
              leadingElement="logout"
              leadingIconColor="errorText"
              titleColor="errorText"
              onPress={nothing}
            />
            <ListItemV2 title="Can't be pressed now" isDisabled onPress={nothing} />
          </ListItemGroup>
        </Card>
      </Example>

      <Example title="With more to say">
        <Card padding="none">
          <ListItemGroup>
            <ListItemV2
              title="Rent for January"
              body="Due on January 1"
              trailingSupportText="$1,250.00"
              trailingElement="chevron-right"
              onPress={nothing}
            />
            <ListItemV2
              title="Kitchen tap is leaking"
              layoutVariant="stacked-multi-line"
              body="The technician comes on Tuesday between nine and eleven. Please make sure that the sink can be reached."
              bodyNumberOfLines={2}
              trailingElement="chevron-right"
              onPress={nothing}
            >
              <ListItemStatusBadgeRow badges={[{ label: 'Scheduled', type: 'success' }]} />
            </ListItemV2>
            <ListItemV2
              title="Card ending in 4242"
              body="Expires 04/2031"
              leadingElement="credit-card-outline"
              trailingElement={(slot) => (
                <ListItemIconButton
                  {...slot}
                  icon="trash-can-outline"
                  aria-label="Delete card"
                  onPress={nothing}
                />
              )}
            />
          </ListItemGroup>
        </Card>
        <ListItemV2
          title="A row of a form"
          borderWidth={1}
          borderColor="error"
          trailingElement="pencil-outline"
          onPress={nothing}
        />
      </Example>

      <Example title="Check box rows">
        <Card padding="none">
          <ListItemGroup>
            <CheckboxListItem title="Water damage" isChecked={isChecked} onChange={setIsChecked} />
            <CheckboxListItem title="Personal property" isChecked isDisabled />
          </ListItemGroup>
        </Card>
      </Example>

      <Example title="Callout">
        <Callout
          title={
            <Text color="onPrimaryContainer">
              Your policy begins on <Text weight="bold">January 15</Text>, the day you move in.
            </Text>
          }
          isBodyInteractive={false}
        />
      </Example>
    </Examples>
  );
}
