import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Dialog, type DialogProps } from './dialog';

jest.mock('@gorhom/portal', () => ({ PortalHost: () => null }));

const onDismiss = jest.fn();
const show = (props: DialogProps) =>
  render(<Dialog visible onDismiss={onDismiss} testID="dialog" {...props} />);

afterEach(() => onDismiss.mockClear());

it.each([
  [true, 1],
  [false, 0],
])(
  'with dismissable %s, a press outside and the back key ask to close %d times',
  async (dismissable, times) => {
    await show({ dismissable, children: <Text>Rent</Text> });
    const besideIt = screen.getByTestId('dialog-backdrop', { includeHiddenElements: true });
    await userEvent.press(besideIt);
    expect(onDismiss).toHaveBeenCalledTimes(times);
    await fireEvent(screen.root!, 'requestClose');
    expect(onDismiss).toHaveBeenCalledTimes(2 * times);
    expect(screen.getByText('Rent')).toBeOnTheScreen();
  },
);

it('asks to close after an action, unless the action leaves that to its owner', async () => {
  const order: string[] = [];
  onDismiss.mockImplementation(() => order.push('dismiss'));
  await show({
    actions: [
      { label: 'Skip', onPress: () => order.push('skip') },
      { label: 'Copy', onPress: () => order.push('copy'), disableDismiss: true },
    ],
  });
  await userEvent.press(screen.getByText('Copy'));
  await userEvent.press(screen.getByText('Skip'));
  expect(order).toEqual(['copy', 'skip', 'dismiss']);
});

it('keeps its last content while it fades out, deaf to a second tap, then is gone', async () => {
  jest.useFakeTimers();
  const onPress = jest.fn();
  const { rerender } = await show({
    dismissable: true,
    children: <Text>Rent</Text>,
    actions: [{ label: 'Pay', onPress }],
  });
  await rerender(<Dialog visible={false} dismissable onDismiss={onDismiss} />);
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(screen.getByText('Rent')).toBeOnTheScreen();
  await userEvent.setup({ advanceTimers: jest.advanceTimersByTime }).press(screen.getByText('Pay'));
  await fireEvent(screen.root!, 'requestClose');
  expect(onPress).not.toHaveBeenCalled();
  expect(onDismiss).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(screen.queryByText('Rent')).toBeNull();
  jest.useRealTimers();
});
