import { addDays } from 'date-fns/addDays';
import { addHours } from 'date-fns/addHours';
import { formatISO } from 'date-fns/formatISO';
import { isValid } from 'date-fns/isValid';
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

/** Days by their start on the home's clock, each with its times by theirs. */
type Availabilities = Record<string, { date: Date; timeOptionList: Record<string, VisitTime> }>;

/** Times that have begun, perhaps while the phone slept, can't be promised any more. */
export const stillToCome = (times: readonly VisitTime[]) =>
  times.filter(({ startAt }) => startAt.getTime() > Date.now());

/** What the clock at the home shows at a moment, as a date of this phone, which may be on a journey. */
export function clockAt(moment: Date, timeZone?: string): Date {
  try {
    // The Swedish way to write it is also the one that every engine reads.
    const clock = new Date(moment.toLocaleString('sv', { timeZone }).replace(' ', 'T'));
    if (isValid(clock)) return clock;
  } catch {
    // This phone doesn't know the zone.
  }
  return moment;
}

/** When the clock at the home shows this. */
const momentOf = (clock: Date, timeZone?: string) =>
  new Date(2 * clock.getTime() - clockAt(clock, timeZone).getTime());

/** The known days and the next two on which somebody can come. */
export function loadAvailabilities(
  existing: Availabilities = {},
  timeZone?: string,
): Availabilities {
  const days = { ...existing };
  const last = Object.values(existing).at(-1)?.date;
  let day = last ? startOfDay(addDays(last, 1)) : startOfDay(clockAt(new Date(), timeZone));
  for (let added = 0; added < DAYS_AT_ONCE; day = addDays(day, 1)) {
    const times = isWeekend(day) ? [] : stillToCome(timesOf(day, timeZone));
    if (times.length === 0) continue;
    days[formatISO(day)] = {
      date: day,
      timeOptionList: Object.fromEntries(times.map((time) => [formatISO(time.startAt), time])),
    };
    added += 1;
  }
  return days;
}

const timesOf = (day: Date, timeZone?: string): VisitTime[] =>
  WINDOWS_IN_HOURS.map(([start, end]) => ({
    startAt: momentOf(addHours(day, start), timeZone),
    endAt: momentOf(addHours(day, end), timeZone),
  }));

/** "8 AM" */
export const formatTime = (time: Date): string =>
  time.toLocaleTimeString(getLanguage() ?? 'en-US', { hour: 'numeric', hour12: true });
