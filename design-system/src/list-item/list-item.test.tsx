import { render, screen, userEvent } from '@testing-library/react-native';
import { Callout } from './callout';
import { ListItemIconButton } from './list-item-icon-button';
import { ListItemV2 } from './list-item';

it('leaves presses to the button of a row that only shows something', async () => {
  const onPress = jest.fn();
  const onDelete = jest.fn();
  await render(
    <ListItemV2
      title="Card ending in 4242"
      isBodyInteractive={false}
      onPress={onPress}
      trailingElement={(slot) => (
        <ListItemIconButton
          {...slot}
          icon="trash-can-outline"
          aria-label="Delete"
          onPress={onDelete}
        />
      )}
    />,
  );
  const finger = userEvent.setup();
  await finger.press(screen.getByText('Card ending in 4242'));
  await finger.press(screen.getByLabelText('Delete'));
  expect(onPress).not.toHaveBeenCalled();
  expect(onDelete).toHaveBeenCalledTimes(1);
});

it('is a button only when it has something to do', async () => {
  await render(
    <>
      <Callout title="Your policy begins on January 15" />
      <ListItemV2 title="Rent" body="Due on January 1" trackingId="rent" />
      <ListItemV2 title="Sign out" onPress={() => {}} />
    </>,
  );
  expect(screen.getAllByRole('button')).toHaveLength(1);
});
