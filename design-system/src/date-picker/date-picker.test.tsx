import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import i18next from 'i18next';
import { useState } from 'react';
import { initReactI18next } from 'react-i18next';
import { resources } from '../texts/resources';
import { DatePicker, type DatePickerProps } from './date-picker';
import { ListItemDatePicker } from './list-item-date-picker';

jest.mock('@gorhom/portal', () => ({ PortalHost: () => null }));

beforeAll(() => i18next.use(initReactI18next).init({ resources, lng: 'en' }));

const march = (day: number) => new Date(2025, 2, day);
const field = () => screen.getAllByLabelText(/^Date/)[0]!;

/** Uses the field as a form has to: it drops its date while the text isn't one. */
function Owner({ onDate, ...props }: DatePickerProps & { onDate: (date?: Date) => void }) {
  const [value, setValue] = useState(props.value);
  const hold = (date?: Date) => {
    setValue(date);
    onDate(date);
  };
  return (
    <DatePicker
      {...props}
      value={value}
      onChangeText={() => hold(undefined)}
      onDateSelected={hold}
    />
  );
}

it('leaves its owner with the date that is shown, or none', async () => {
  const onDate = jest.fn();
  await render(<Owner value={march(15)} minDate={march(10)} onDate={onDate} />);
  expect(field()).toHaveDisplayValue('03/15/2025');
  expect(field()).toHaveAccessibleName('Date');

  await fireEvent.changeText(field(), '03/1');
  expect(onDate).toHaveBeenLastCalledWith(undefined);
  expect(screen.getByText('MM/DD/YYYY format is required.')).toBeVisible();

  await fireEvent.changeText(field(), '03/09/2025');
  expect(onDate).toHaveBeenLastCalledWith(undefined);
  expect(screen.getByText('Date cannot come before 03/10/2025.')).toBeVisible();

  await fireEvent.changeText(field(), '03/12/2025');
  expect(onDate).toHaveBeenLastCalledWith(march(12));
  expect(screen.queryByText(/required|before/)).toBeNull();
});

it('takes a day from the calendar, which opens at the date', async () => {
  const onDate = jest.fn();
  await render(<Owner value={new Date(2024, 0, 31)} onDate={onDate} />);
  await userEvent.press(screen.getByTestId('calendarIcon'));
  await userEvent.press(screen.getByLabelText('Next month'));
  await userEvent.press(screen.getByLabelText('Thursday, February 29, 2024'));
  expect(onDate).toHaveBeenLastCalledWith(new Date(2024, 1, 29));
  expect(field()).toHaveDisplayValue('02/29/2024');
});

it('goes to another year, where a leap day is the next day', async () => {
  await render(<DatePicker value={new Date(2024, 1, 29)} />);
  await userEvent.press(screen.getByTestId('calendarIcon'));
  await userEvent.press(screen.getByLabelText('Select year'));
  expect(screen.queryByLabelText('Thursday, February 29, 2024')).toBeNull();
  await userEvent.press(screen.getByText('2025'));
  expect(screen.getByText('March 2025')).toBeOnTheScreen();
});

it('follows its owner: a new date replaces what was typed, and none empties the field', async () => {
  const { rerender } = await render(<DatePicker />);
  await fireEvent.changeText(field(), '03/1x');
  expect(field()).toHaveDisplayValue('03/1');
  await rerender(<DatePicker value={march(15)} />);
  expect(field()).toHaveDisplayValue('03/15/2025');
  await rerender(<DatePicker />);
  expect(field()).toHaveDisplayValue('');
});

it('says what its owner has to say in place of its own message', async () => {
  const { rerender } = await render(<DatePicker supportingText="Choose a day" />);
  await fireEvent.changeText(field(), '03/1');
  expect(screen.getByText('Choose a day')).toBeVisible();
  expect(screen.queryByText('MM/DD/YYYY format is required.')).toBeNull();
  await rerender(<DatePicker />);
  expect(screen.getByText('MM/DD/YYYY format is required.')).toBeVisible();
  expect(field()).toHaveProp('aria-invalid', true);
});

it.each([
  ['en', '01/06/2027'],
  ['es', '6 ene 2027'],
])(
  'writes the date of a row in %s so that nobody takes its day for the month',
  async (language, text) => {
    await i18next.changeLanguage(language);
    await render(<ListItemDatePicker title="Start" value={new Date(2027, 0, 6)} />);
    expect(screen.getByText(text)).toBeVisible();
  },
);
