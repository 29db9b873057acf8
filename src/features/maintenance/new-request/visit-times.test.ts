import { formatTime, loadAvailabilities } from './visit-times';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

/** "Mon 8-12 10-14 13-17" */
const written = (days: ReturnType<typeof loadAvailabilities>) =>
  Object.values(days).map(({ date, timeOptionList }) =>
    [
      date.toLocaleDateString('en-US', { weekday: 'short' }),
      ...Object.values(timeOptionList).map(
        ({ startAt, endAt }) => `${startAt.getHours()}-${endAt.getHours()}`,
      ),
    ].join(' '),
  );

test.each([
  ['a weekday at 11 AM', '2027-03-03T11:00', ['Wed 13-17', 'Thu 8-12 10-14 13-17']],
  ['a Friday afternoon', '2027-03-05T16:00', ['Mon 8-12 10-14 13-17', 'Tue 8-12 10-14 13-17']],
  ['the minute a time begins', '2027-03-04T10:00', ['Thu 13-17', 'Fri 8-12 10-14 13-17']],
])('the next two days with times to come: %s', (_name, now, expected) => {
  jest.setSystemTime(new Date(now));
  const days = loadAvailabilities();
  expect(written(days)).toEqual(expected);
  const more = loadAvailabilities(days);
  expect(written(more).slice(0, 2)).toEqual(expected);
  expect(Object.keys(more)).toHaveLength(4);
  expect(formatTime(new Date('2027-03-04T13:00'))).toBe('1 PM');
});

test('the times are those at the home, wherever the phone is', () => {
  jest.setSystemTime(new Date('2027-03-03T11:59:00Z'));
  const starts = (timeZone: string) =>
    Object.values(loadAvailabilities({}, timeZone)).flatMap(({ timeOptionList }) =>
      Object.values(timeOptionList).map(({ startAt }) => startAt.toISOString().slice(8, 16)),
    );
  expect(starts('America/New_York').slice(0, 4)).toEqual([
    '03T13:00',
    '03T15:00',
    '03T18:00',
    '04T13:00',
  ]);
  // There the last time of the day has begun.
  expect(starts('Asia/Tokyo')[0]).toBe('03T23:00');
  expect(starts('Nowhere')[0]).toBe('03T13:00');
});
