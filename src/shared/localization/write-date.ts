import { formatISO } from 'date-fns/formatISO';

/**
 * The only way to send a calendar day to the API: the day on which the resident's own clock shows this
 * moment. `toISOString` would write the day in UTC, which on an American evening is already the next.
 */
export const writeDate = (day: Date): string => formatISO(day, { representation: 'date' });
