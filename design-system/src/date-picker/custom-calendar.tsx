import { addMonths } from 'date-fns/addMonths';
import { isSameDay } from 'date-fns/isSameDay';
import { setYear } from 'date-fns/setYear';
import { startOfDay } from 'date-fns/startOfDay';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, View, type LayoutChangeEvent, type ScrollViewInstance } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

import { IconButton } from '../buttons/icon-button';
import { Text } from '../text';
import { CalendarDay, CALENDAR_DAY_HEIGHT } from './calendar-day';
import { CustomCalendarYearMenu } from './calendar-year-menu';

type CustomCalendarProps = {
  /** In the month that is shown first; absent: this month. */
  initialDay?: Date;
  activeDay?: Date;
  minDay?: Date;
  maxDay?: Date;
  disabledDays?: Date[];
  onDayPress: (day: Date) => void;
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
  const [today] = useState(() => new Date());
  const [shownDay, setShownDay] = useState(initialDay ?? today);
  const [isYearMenuOpen, setIsYearMenuOpen] = useState(false);
  const month = shownDay.toLocaleDateString(i18n.language, { month: 'long', year: 'numeric' });
  const weeksList = weeksAround(shownDay);
  const isActive = (day: Date) => !!activeDay && isSameDay(day, activeDay);
  const isDisabled = (day: Date) =>
    (minDay && day < startOfDay(minDay)) ||
    (maxDay && day > maxDay) ||
    disabledDays?.some((disabled) => isSameDay(day, disabled));

  const weeks = useRef<ScrollViewInstance>(null);
  /** When not all weeks fit, shows the one of the active day, below the one before it. */
  const reveal = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    weeks.current?.scrollTo({ y: layout.y - layout.height, animated: false });

  return (
    <View style={styles.calendar}>
      <View style={styles.header}>
        <View style={styles.month}>
          <Text type="body-large" color="black" maxFontSizeMultiplier={1} aria-live="polite">
            {month.charAt(0).toLocaleUpperCase(i18n.language) + month.slice(1)}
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
            onPress={() => setShownDay(addMonths(shownDay, -1))}
            trackingId="date-picker-prev-month"
          />
          <IconButton
            icon="menu-right"
            aria-label={t('nextMonth')}
            onPress={() => setShownDay(addMonths(shownDay, 1))}
            trackingId="date-picker-next-month"
            style={styles.close}
          />
        </View>
      </View>

      <View style={styles.weeks}>
        {isYearMenuOpen ? (
          <CustomCalendarYearMenu
            year={shownDay.getFullYear()}
            firstYear={minDay?.getFullYear()}
            lastYear={maxDay?.getFullYear()}
            onYearPress={(year) => {
              setShownDay(setYear(shownDay, year));
              setIsYearMenuOpen(false);
            }}
          />
        ) : (
          <ScrollView ref={weeks}>
            <View style={styles.week} aria-hidden>
              {weeksList[0]?.map((day) => (
                <View key={day.getDay()} style={styles.cell}>
                  <Text color="black" allowFontScaling={false}>
                    {day.toLocaleDateString(i18n.language, { weekday: 'narrow' })}
                  </Text>
                </View>
              ))}
            </View>
            {weeksList.map((week) => (
              <View
                key={String(week[0])}
                onLayout={
                  week.some((day) => isActive(day) && isSameMonth(day, shownDay))
                    ? reveal
                    : undefined
                }
                style={styles.week}
              >
                {week.map((day) => (
                  <View key={day.getDay()} style={styles.cell}>
                    {isSameMonth(day, shownDay) && (
                      <CalendarDay
                        day={day}
                        isActive={isActive(day)}
                        isToday={isSameDay(day, today)}
                        isDisabled={isDisabled(day)}
                        locale={i18n.language}
                        onPress={onDayPress}
                      />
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

const isSameMonth = (one: Date, other: Date) => one.getMonth() === other.getMonth();

/** The weeks that have days of a day's month, each from its Sunday. */
function weeksAround(day: Date) {
  const [year, month] = [day.getFullYear(), day.getMonth()];
  const daysBefore = new Date(year, month, 1).getDay();
  const days = new Date(year, month + 1, 0).getDate();
  return Array.from({ length: Math.ceil((daysBefore + days) / 7) }, (_none, week) =>
    Array.from(
      { length: 7 },
      (_, place) => new Date(year, month, 1 - daysBefore + 7 * week + place),
    ),
  );
}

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
