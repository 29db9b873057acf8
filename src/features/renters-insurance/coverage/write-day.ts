import { numericDateFormatter } from '@/shared/localization/date-formatters';
import { readDate } from '@/shared/localization/read-date';

/** "09/01/2027" or "1 sept 2027"; nothing for a missing day. */
export function writeDay(day?: string | null): string {
  const date = readDate(day);
  return date ? numericDateFormatter(date, 'MM/dd/yyyy') : '';
}
