/** @jest-environment ./src/shared/localization/time-zone-environment.js */
import { getLocales, type Locale } from 'expo-localization';
import {
  dateFormatter,
  dateRangeFormatter,
  dateTimeFormatter,
  messageTimestampFormatter,
  timeFormatter,
} from './date-formatters';
import { initializeLocalization } from './i18n';
import { readDate } from './read-date';
import { en } from './texts/en';
import { es } from './texts/es';
import { writeDate } from './write-date';

declare const setTimeZone: (timeZone: string) => void;

jest.mock('expo-localization', () => ({ getLocales: jest.fn(() => [{ languageCode: 'en' }]) }));

beforeAll(() => initializeLocalization({ common: { en: () => en, es: () => es } }));

const plainSpaces = (text: string) => text.replace(/\s/g, ' ');

describe.each([
  ['America/Los_Angeles', 8],
  ['Pacific/Guam', -10],
  ['Europe/Berlin', -1],
])('in %s', (timeZone, midnightInUtc) => {
  beforeAll(() => {
    setTimeZone(timeZone);
    jest.useFakeTimers({ now: new Date(2025, 2, 5, 15) });
  });
  afterAll(() => jest.useRealTimers());

  test('a text without a time is that day, one with an offset that moment', () => {
    expect(readDate('2027-01-01')?.getTime()).toBe(Date.UTC(2027, 0, 1, midnightInUtc));
    expect(readDate('2027-07-01')).toEqual(new Date(2027, 6, 1));
    expect(readDate('2027-01-01T10:30:00')).toEqual(new Date(2027, 0, 1, 10, 30));
    expect(readDate('2027-01-01T00:30:00Z')?.getTime()).toBe(Date.UTC(2027, 0, 1, 0, 30));
    expect(readDate('2027-01-01T00:30:00.000-05:00')?.getTime()).toBe(Date.UTC(2027, 0, 1, 5, 30));
  });

  test.each(['2027-07-01', '2027-07-01T21:30', '2027-12-31T23:59', '2027-03-14T03:00'])(
    '%s goes to the API as that day',
    (moment) => expect(writeDate(readDate(moment)!)).toBe(moment.slice(0, 10)),
  );

  test.each([
    ['2025-03-05', 'Today', '12:00 AM', 'Mar 5, 2025'],
    ['2025-03-05T09:05:00', 'Today', '9:05 AM', 'Mar 5, 2025'],
    ['2025-03-04T23:59:00', 'Yesterday', 'Yesterday', 'Mar 4, 2025'],
    ['2025-03-04', 'Yesterday', 'Yesterday', 'Mar 4, 2025'],
    ['2025-03-03', 'Mar 3', 'Mar 3', 'Mar 3, 2025'],
    ['2025-03-06', 'Mar 6', 'Mar 6', 'Mar 6, 2025'],
    ['2024-12-31', 'Dec 31, 2024', 'Dec 31, 2024', 'Dec 31, 2024'],
    ['2026-01-01', 'Jan 1, 2026', 'Jan 1, 2026', 'Jan 1, 2026'],
    ['no date', '', '', ''],
    ['2025-02-30', '', '', ''],
    ['12', '', '', ''],
    ['', '', '', ''],
  ])('writes %s', (text, relative, dateTime, absolute) => {
    const written = [dateFormatter(text), dateTimeFormatter(text), dateFormatter(text, false)];
    expect(written.map(plainSpaces)).toEqual([relative, dateTime, absolute]);
  });

  test('writes ranges, whose lines end beside the dates alone', () => {
    expect(dateRangeFormatter('2024-03-01', '2025-02-28')).toBe(
      'Mar\u00A01,\u00A02024 - Feb\u00A028,\u00A02025',
    );
    expect(plainSpaces(dateRangeFormatter('2025-03-05', null))).toBe('Mar 5, 2025 - ');
    expect(dateRangeFormatter('soon', '2025-02-28')).toBe('');
  });

  test.each([
    ['2025-03-05T15:00:10', 'Just now'],
    ['2025-03-05T14:59:00.001', 'Just now'],
    ['2025-03-05T14:59:00', '1m ago'],
    ['2025-03-05T14:00:01', '59m ago'],
    ['2025-03-05T14:00:00', '1h ago'],
    ['2025-03-05T13:00:01', '1h ago'],
    ['2025-03-05T13:00:00', '2h ago'],
    ['2025-03-05T12:30:01', '2h ago'],
    ['2025-03-05T12:30:00', '12:30 PM'],
    ['2025-03-02T09:05:00', '9:05 AM'],
    [new Date(NaN), ''],
  ])('writes when a message of %s was sent', (sentAt, text) => {
    expect(plainSpaces(messageTimestampFormatter(sentAt))).toBe(text);
  });

  test('yesterday lies across the new year', () => {
    jest.setSystemTime(new Date(2025, 0, 1, 10));
    expect(dateFormatter('2024-12-31T18:00:00')).toBe('Yesterday');
    expect(plainSpaces(dateFormatter('2024-12-30'))).toBe('Dec 30, 2024');
  });
});

test('dates are written in the language of the device, on a 12-hour clock', () => {
  const noon = new Date(2024, 2, 5, 13, 7);
  const write = (languageCode: string | null) => {
    jest.mocked(getLocales).mockReturnValue([{ languageCode } as Locale]);
    return plainSpaces(`${dateFormatter(noon)} ${timeFormatter(noon)}`);
  };
  expect(write('es')).toBe('5 mar 2024 1:07 p. m.');
  expect(write('fr')).toBe('5 mars 2024 1:07 PM');
  expect(write(null)).toBe('Mar 5, 2024 1:07 PM');
});
