import { formatDateText, readTypedDate, type TypedDate } from './date-text';

const march = (day: number, hour = 0) => new Date(2025, 2, day, hour);
const limits = { minDate: march(10, 15), maxDate: march(20, 9) };

it.each<[string, TypedDate['kind']]>([
  ['', 'empty'],
  ['1', 'incomplete'],
  ['March', 'incomplete'],
  ['3/15/2025', 'incomplete'],
  ['02/30/2025', 'incomplete'],
  ['13/01/2025', 'incomplete'],
  ['01/01/2100', 'incomplete'],
  ['03/09/2025', 'beforeMin'],
  ['03/10/2025', 'date'],
  ['03/20/2025', 'date'],
  ['03/21/2025', 'afterMax'],
])('takes "%s" as %s', (text, kind) => {
  expect(readTypedDate(text, limits).kind).toBe(kind);
});

it('gives the start of the day, and says which limit was missed', () => {
  expect(readTypedDate('12/31/2099', {})).toEqual({ kind: 'date', date: new Date(2099, 11, 31) });
  expect(readTypedDate('03/09/2025', limits)).toMatchObject({ minDate: '03/10/2025' });
  expect(formatDateText(march(5, 23))).toBe('03/05/2025');
});
