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
