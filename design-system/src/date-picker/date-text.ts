import { format, isAfter, isBefore, isValid, parse, startOfDay, startOfToday } from 'date-fns';

const PATTERN = 'MM/dd/yyyy';
const WHOLE_DATE = /^(0[1-9]|1[0-2])\/(0[1-9]|[12]\d|3[01])\/(19|20)\d{2}$/;

export type DateLimits = { minDate?: Date; maxDate?: Date };

/** What a typed text means to the date field. */
export type TypedDate =
  | { kind: 'date'; date: Date }
  | { kind: 'empty' }
  | { kind: 'incomplete' }
  | { kind: 'beforeMin'; minDate: string }
  | { kind: 'afterMax'; maxDate: string };

/** Month, day and year as the reader's calendar has them, never by way of another time zone. */
export const formatDateText = (date: Date): string => format(date, PATTERN);

export const keepDateCharacters = (text: string): string => text.replaceAll(/[^\d/]/g, '');

/** Reads a text as it was typed. Both limits are days that are still allowed. */
export function readTypedDate(typed: string, { minDate, maxDate }: DateLimits): TypedDate {
  if (typed === '') return { kind: 'empty' };
  const text = keepDateCharacters(typed);
  const date = parse(text, PATTERN, startOfToday());
  if (!WHOLE_DATE.test(text) || !isValid(date)) return { kind: 'incomplete' };
  if (minDate && isBefore(date, startOfDay(minDate))) {
    return { kind: 'beforeMin', minDate: formatDateText(minDate) };
  }
  if (maxDate && isAfter(date, startOfDay(maxDate))) {
    return { kind: 'afterMax', maxDate: formatDateText(maxDate) };
  }
  return { kind: 'date', date };
}
