import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';

const startsWithDay = /^\d{4}-\d{2}-\d{2}/;

/**
 * The only way to read a date that the API sends. A text without a time of day ("2027-07-01") is that
 * calendar day in the reader's zone and starts at the reader's midnight, so show it without a time
 * zone. `new Date` would take it for a moment in UTC, which west of there is still the day before.
 * What is no date gives undefined.
 */
export const readDate = (value: Date | string | null | undefined): Date | undefined => {
  if (!value || (typeof value === 'string' && !startsWithDay.test(value))) return undefined;
  const date = typeof value === 'string' ? parseISO(value) : value;
  return isValid(date) ? date : undefined;
};
