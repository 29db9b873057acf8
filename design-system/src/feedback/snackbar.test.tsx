import { render, screen, userEvent } from '@testing-library/react-native';
import i18next from 'i18next';
import { initReactI18next } from 'react-i18next';
import { resources } from '../texts/resources';
import { Snackbar } from './snackbar';

beforeAll(() => i18next.use(initReactI18next).init({ resources, lng: 'en' }));
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

it('asks to go once: when its time is over, or earlier by the close icon', async () => {
  const onDismiss = jest.fn();
  const message = (visible: boolean) => (
    <Snackbar visible={visible} text="Saved" duration={5000} showCloseIcon onDismiss={onDismiss} />
  );
  const { rerender } = await render(message(true));
  await wait(4900);
  expect(onDismiss).not.toHaveBeenCalled();
  await wait(200);
  expect(onDismiss).toHaveBeenCalledTimes(1);

  await rerender(message(false));
  await rerender(message(true));
  await userEvent
    .setup({ advanceTimers: jest.advanceTimersByTime })
    .press(screen.getByLabelText('Close'));
  expect(onDismiss).toHaveBeenCalledTimes(2);
  await wait(6000);
  expect(onDismiss).toHaveBeenCalledTimes(2);
});

it('one that stays waits while one that passes has its place', async () => {
  const messages = (isSaved: boolean) => (
    <>
      <Snackbar visible text="Out of date" />
      <Snackbar visible={isSaved} text="Saved" duration={5000} />
    </>
  );
  const { rerender } = await render(messages(false));
  screen.getByText('Out of date');
  await rerender(messages(true));
  expect(screen.queryByText('Out of date')).toBeNull();
  await rerender(messages(false));
  screen.getByText('Out of date');
});
