/** @jest-environment ./src/shared/localization/time-zone-environment.js */
import {
  makeMonthYearUTCDateFormatString,
  ordinalDayOfTheMonth,
  writeMonthDayShortYear,
  writeMonthDayYear,
} from './day-texts';

declare const setTimeZone: (timeZone: string) => void;

describe.each(['Pacific/Honolulu', 'Europe/Berlin', 'Pacific/Auckland'])('in %s', (timeZone) => {
  beforeAll(() => setTimeZone(timeZone));

  test.each([
    ['2025-05-01', '5/1/2025'],
    ['2024-12-31', '12/31/2024'],
    ['2025-05-01T23:30:00Z', '5/1/2025'],
    ['2025-05-01T20:30:00-05:00', '5/2/2025'],
  ])('%s is %s', (text, day) => {
    expect(writeMonthDayYear(text)).toBe(day);
    expect(makeMonthYearUTCDateFormatString(text)).toBe(day.slice(0, -5));
    expect(writeMonthDayShortYear(text)).toBe(day.replace('/20', '/'));
  });
});

test.each([null, undefined, '', 'soon', '2025-02-31'])('%s is no day', (text) => {
  expect(makeMonthYearUTCDateFormatString(text)).toBeUndefined();
});

test('days of the month have their English endings', () => {
  const days = [1, 2, 3, 4, 11, 12, 13, 20, 21, 22, 23, 30, 31];
  expect(days.map(ordinalDayOfTheMonth).join(' ')).toBe(
    '1st 2nd 3rd 4th 11th 12th 13th 20th 21st 22nd 23rd 30th 31st',
  );
});
