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

/** "5/1", in every language */
export const makeMonthYearUTCDateFormatString = (text: DayText): string | undefined => {
  const found = readDay(text);
  return found && `${found.month}/${found.day}`;
};

/** "5/1/2025" */
export const writeMonthDayYear = (text: DayText): string | undefined => {
  const found = readDay(text);
  return found && `${found.month}/${found.day}/${found.year}`;
};

/** "5/1/25" */
export const writeMonthDayShortYear = (text: DayText): string | undefined => {
  const found = readDay(text);
  return found && `${found.month}/${found.day}/${String(found.year).slice(-2)}`;
};

/** The same "5/1" for a date inside a text: 12/5 must not be May beside a 12/5 in December. */
export const monthDay = { month: 'numeric', day: 'numeric', locale: 'en-US' } as const;

/** "1st", "22nd": a day of the month, in English */
export function ordinalDayOfTheMonth(day: number): string {
  const isTeen = day >= 4 && day <= 20;
  return `${day}${(!isTeen && ['th', 'st', 'nd', 'rd'][day % 10]) || 'th'}`;
}
