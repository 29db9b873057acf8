import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import i18next from 'i18next';
import { initReactI18next } from 'react-i18next';
import { Text } from 'react-native';
import { resources } from '../texts/resources';
import { ActionSheet } from './action-sheet';
import { provideSheets, type SheetProps } from './registered-sheets';
import { sheetId } from './sheet-id';
import { SheetManager } from './sheet-manager';
import { SheetProvider } from './sheet-provider';

jest.mock('@gorhom/portal', () => ({ PortalHost: () => null }));

const PaymentSheetName = sheetId<{ amount: string }, 'deleted'>('payment');

const PaymentSheet = ({ payload, hide }: SheetProps<typeof PaymentSheetName>) => (
  <ActionSheet aria-label="Payment">
    <Text>{payload.amount}</Text>
    <Text onPress={() => hide('deleted')}>Delete</Text>
  </ActionSheet>
);

beforeAll(async () => {
  await i18next.use(initReactI18next).init({ resources, lng: 'en' });
  provideSheets(() => ({ [PaymentSheetName]: () => PaymentSheet }));
});

const show = async (amount: string) => {
  const onClose = jest.fn();
  await act(
    async () => void SheetManager.show(PaymentSheetName, { payload: { amount } }).then(onClose),
  );
  return onClose;
};

it('has nothing to wait for when a sheet that isn’t open is hidden', async () => {
  await expect(SheetManager.hide(PaymentSheetName)).resolves.toBeUndefined();
});

it('gives everybody who showed a sheet what came of it', async () => {
  await render(<SheetProvider>{null}</SheetProvider>);
  const first = await show('$10');
  const second = await show('$20');
  expect(screen.queryByText('$10')).toBeNull();
  screen.getByText('$20');

  await userEvent.press(screen.getByText('Delete'));
  await act(() => SheetManager.hide(PaymentSheetName));
  await waitFor(() => expect(screen.queryByText('$20')).toBeNull());
  expect(first).toHaveBeenCalledWith('deleted');
  expect(second).toHaveBeenCalledWith('deleted');
});

it('closes a sheet that was opened again while it was closing', async () => {
  await render(<SheetProvider>{null}</SheetProvider>);
  await show('$10');
  await act(async () => void SheetManager.hide(PaymentSheetName));
  await show('$20');
  await act(() => SheetManager.hide(PaymentSheetName));
  await waitFor(() => expect(screen.queryByText('$20')).toBeNull());
});

it('leaves no sheet to the next home', async () => {
  const { rerender } = await render(<SheetProvider owner="first">{null}</SheetProvider>);
  const onClose = await show('$10');
  await rerender(<SheetProvider owner="second">{null}</SheetProvider>);
  expect(screen.queryByText('$10')).toBeNull();
  expect(onClose).toHaveBeenCalledWith(undefined);
});
