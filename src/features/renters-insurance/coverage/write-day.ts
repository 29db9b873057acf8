import { format } from 'date-fns/format';
import { readDate } from '@/shared/localization/read-date';

/** "09/01/2027"; nothing for a missing day. */
export function writeDay(day?: string | null): string {
  const date = readDate(day);
  return date ? format(date, 'MM/dd/yyyy') : '';
}
