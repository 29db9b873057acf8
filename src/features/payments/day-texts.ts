import { numericDateFormatter } from '@/shared/localization/date-formatters';
import { readDate } from '@/shared/localization/read-date';

type DayText = string | null | undefined;

/** With a time and its offset */
const isMoment = /T.+(Z|[+-][\d:]+)$/;

/**
 * The calendar day that the API names, wherever the phone is: a text without a time of day is that day,
 * a moment counts by its day in UTC. Undefined where there is no date.
 */
export function readDay(text: DayText) {
  const date = readDate(text);
  if (!text || !date) return undefined;
  const [year = 0, month = 0, day = 0] = (isMoment.test(text) ? date.toISOString() : text)
    .slice(0, 10)
    .split('-')
    .map(Number);
  return { year, month, day };
}

const writeBy =
  (pattern: string) =>
  (text: DayText): string | undefined => {
    const found = readDay(text);
    return found && numericDateFormatter(new Date(found.year, found.month - 1, found.day), pattern);
  };

// In components, all of these go through `useFormatter`.

/** "5/1", or "1 may" */
export const makeMonthYearUTCDateFormatString = writeBy('M/d');
/** "5/01", or "1 may" */
export const writeMonthFullDay = writeBy('M/dd');
/** "5/1/2025", or "1 may 2025" */
export const writeMonthDayYear = writeBy('M/d/yyyy');
/** "5/1/25", or "1 may 2025" */
export const writeMonthDayShortYear = writeBy('M/d/yy');

/** "1st", "22nd": a day of the month, in English */
export function ordinalDayOfTheMonth(day: number): string {
  const isTeen = day >= 4 && day <= 20;
  return `${day}${(!isTeen && ['th', 'st', 'nd', 'rd'][day % 10]) || 'th'}`;
}
