import { fromDateId, toDateId, useCalendar } from '@marceloterreiro/flash-calendar';
import { addMonths } from 'date-fns/addMonths';
import { setYear } from 'date-fns/setYear';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, View, type LayoutChangeEvent, type ScrollViewInstance } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

import { IconButton } from '../buttons/icon-button';
import { Text } from '../text';
import { CalendarDay, CALENDAR_DAY_HEIGHT } from './calendar-day';
import { CalendarYearMenu } from './calendar-year-menu';

/** Days are texts such as "2025-03-15". */
type CustomCalendarProps = {
  /** In the month that is shown first; absent: this month. */
  initialDay?: string;
  activeDay?: string;
  minDay?: string;
  maxDay?: string;
  disabledDays?: string[];
  onDayPress: (day: string) => void;
};

/** One month at a time, with the way to the next ones and to other years. */
export function CustomCalendar({
  initialDay,
  activeDay,
  minDay,
  maxDay,
  disabledDays,
  onDayPress,
}: CustomCalendarProps) {
  const { t, i18n } = useTranslation('designSystem', { keyPrefix: 'datePicker' });
  const [shownDay, setShownDay] = useState(() => initialDay ?? toDateId(new Date()));
  const [isYearMenuOpen, setIsYearMenuOpen] = useState(false);
  const { calendarRowMonth, weekDaysList, weeksList } = useCalendar({
    calendarMonthId: shownDay,
    calendarActiveDateRanges: activeDay ? [{ startId: activeDay, endId: activeDay }] : [],
    calendarMinDateId: minDay,
    calendarMaxDateId: maxDay,
    calendarDisabledDateIds: disabledDays,
    calendarFormatLocale: i18n.language,
  });

  const show = (date: Date) => setShownDay(toDateId(date));
  const shownDate = fromDateId(shownDay);

  const weeks = useRef<ScrollViewInstance>(null);
  /** When not all weeks fit, shows the one of the active day, below the one before it. */
  const reveal = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    weeks.current?.scrollTo({ y: layout.y - layout.height, animated: false });

  return (
    <View style={styles.calendar}>
      <View style={styles.header}>
        <View style={styles.month}>
          <Text type="body-large" maxFontSizeMultiplier={1} aria-live="polite">
            {calendarRowMonth.charAt(0).toLocaleUpperCase(i18n.language) +
              calendarRowMonth.slice(1)}
          </Text>
          <IconButton
            icon={isYearMenuOpen ? 'menu-up' : 'menu-down'}
            aria-label={t('selectYear')}
            aria-expanded={isYearMenuOpen}
            onPress={() => setIsYearMenuOpen(!isYearMenuOpen)}
            trackingId="date-picker-select-year-toggle"
            style={styles.close}
          />
        </View>
        <View style={styles.arrows}>
          <IconButton
            icon="menu-left"
            aria-label={t('prevMonth')}
            onPress={() => show(addMonths(shownDate, -1))}
            trackingId="date-picker-prev-month"
          />
          <IconButton
            icon="menu-right"
            aria-label={t('nextMonth')}
            onPress={() => show(addMonths(shownDate, 1))}
            trackingId="date-picker-next-month"
            style={styles.close}
          />
        </View>
      </View>

      <View style={styles.weeks}>
        {isYearMenuOpen ? (
          <CalendarYearMenu
            year={shownDate.getFullYear()}
            firstYear={yearOf(minDay)}
            lastYear={yearOf(maxDay)}
            onYearPress={(year) => {
              show(setYear(shownDate, year));
              setIsYearMenuOpen(false);
            }}
          />
        ) : (
          <ScrollView ref={weeks}>
            <View style={styles.week} aria-hidden>
              {weekDaysList.map((name, position) => (
                <View key={position} style={styles.cell}>
                  <Text color="black" allowFontScaling={false}>
                    {name}
                  </Text>
                </View>
              ))}
            </View>
            {weeksList.map((week) => (
              <View
                key={week[0]?.id}
                onLayout={
                  week.some(({ id, isDifferentMonth }) => id === activeDay && !isDifferentMonth)
                    ? reveal
                    : undefined
                }
                style={styles.week}
              >
                {week.map((day) => (
                  <View key={day.id} style={styles.cell}>
                    {!day.isDifferentMonth && (
                      <CalendarDay day={day} locale={i18n.language} onPress={onDayPress} />
                    )}
                  </View>
                ))}
              </View>
            ))}
          </ScrollView>
        )}
      </View>
    </View>
  );
}

const yearOf = (day?: string) => (day ? fromDateId(day).getFullYear() : undefined);

const styles = StyleSheet.create((theme) => ({
  calendar: {
    flexShrink: 1,
    alignSelf: 'center',
    width: '100%',
    maxWidth: 340,
    minWidth: { xxs: 0, sm: 340 },
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 60,
    marginBottom: theme.spacing.xs,
    paddingLeft: { xxs: theme.spacing.xs, xs: theme.spacing.md },
    paddingRight: { xxs: theme.spacing.xxs, xs: theme.spacing.xs },
  },
  month: { flexDirection: 'row', alignItems: 'center' },
  arrows: { flexDirection: 'row' },
  // The longest month has room on the narrowest phones too.
  close: { marginLeft: { xxs: -theme.spacing.xs, xs: 0 } },
  // As high as six weeks, so that no month and no menu moves what is below. In a low window they scroll.
  weeks: { flexShrink: 1, height: 340 },
  week: {
    flexDirection: 'row',
    width: '100%',
    height: theme.spacing.xxl + theme.spacing.xs,
    gap: theme.spacing.xs,
  },
  cell: { flex: 1, height: CALENDAR_DAY_HEIGHT, alignItems: 'center', justifyContent: 'center' },
}));
