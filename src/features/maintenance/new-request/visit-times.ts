import { addDays } from 'date-fns/addDays';
import { addHours } from 'date-fns/addHours';
import { formatISO } from 'date-fns/formatISO';
import { isWeekend } from 'date-fns/isWeekend';
import { startOfDay } from 'date-fns/startOfDay';
import { getLanguage } from '@/shared/localization/i18n';
import type { VisitTime } from './chat';

/** The fewest times that a technician can plan with. */
export const MIN_PREFERRED_TIME_SELECTION = 3;

const DAYS_AT_ONCE = 2;
const WINDOWS_IN_HOURS = [
  [8, 12],
  [10, 14],
  [13, 17],
] as const;

/** Days by their start, each with its times by theirs. */
type Availabilities = Record<string, { date: Date; timeOptionList: Record<string, VisitTime> }>;

/** The known days and the next two on which somebody can come. */
export function loadAvailabilities(existing: Availabilities = {}): Availabilities {
  const days = { ...existing };
  const last = Object.values(existing).at(-1)?.date;
  let day = startOfDay(last ? addDays(last, 1) : new Date());
  for (let added = 0; added < DAYS_AT_ONCE; day = addDays(day, 1)) {
    const times = isWeekend(day) ? [] : timesOf(day);
    if (times.length === 0) continue;
    days[formatISO(day)] = {
      date: day,
      timeOptionList: Object.fromEntries(times.map((time) => [formatISO(time.startAt), time])),
    };
    added += 1;
  }
  return days;
}

/** Those that haven't begun. */
const timesOf = (day: Date): VisitTime[] =>
  WINDOWS_IN_HOURS.map(([start, end]) => ({
    startAt: addHours(day, start),
    endAt: addHours(day, end),
  })).filter(({ startAt }) => startAt.getTime() > Date.now());

/** "8 AM" */
export const formatTime = (time: Date): string =>
  time.toLocaleTimeString(getLanguage() ?? 'en-US', { hour: 'numeric', hour12: true });
