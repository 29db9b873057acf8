import { Button, MultiSelectChip, MultiSelectChipGroup, StatusBadge, Text } from 'design-system';
import { addDays } from 'date-fns/addDays';
import { formatISO } from 'date-fns/formatISO';
import { startOfMinute } from 'date-fns/startOfMinute';
import { useCallback, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useFocusedInterval } from '@/shared/hooks/use-focused-interval';
import { useFormatter } from '@/shared/localization/use-formatter';
import { useCompanyFeaturesEnabled } from '@/shared/residency/use-company-features-enabled';
import type { VisitTime } from '../chat';
import {
  clockAt,
  formatTime,
  loadAvailabilities,
  MIN_PREFERRED_TIME_SELECTION,
} from '../visit-times';
import type { WidgetProps } from './widget-props';

const longDate = { weekday: 'long', month: 'long', day: 'numeric' } as const;

/** Spanish writes the names of days small, but not at the beginning. */
const startLarge = (text: string) => text.charAt(0).toLocaleUpperCase() + text.slice(1);

/** When a technician may come: at least three times of the next days, by the clock at the home. */
export function PreferredTimeSelectionWidget(props: WidgetProps) {
  const { timeZone } = useCompanyFeaturesEnabled();
  return <TimeSelection key={timeZone} timeZone={timeZone} {...props} />;
}

function TimeSelection({
  timeZone,
  answer,
  isLocked,
  handleChange,
}: WidgetProps & { timeZone?: string }) {
  const { t } = useTranslation('maintenance');
  const { t: tTimes } = useTranslation('maintenance', {
    keyPrefix: 'requestChat.preferredTime.selectTimes',
  });
  const writeClock = useFormatter(formatTime);
  const writeTime = (moment: Date) => writeClock(clockAt(moment, timeZone));
  const type = 'PreferredTimeSelectionWidget';
  const chosen = answer?.meta?.type === type ? answer.meta.value : [];
  const [days, setDays] = useState(() => daysWith(chosen, timeZone));
  const now = useNow();

  const offered = Object.values(days)
    .map(({ date, timeOptionList }) => ({
      date,
      times: Object.entries(timeOptionList).filter(([, { startAt }]) => startAt.getTime() > now),
    }))
    .filter(({ times }) => times.length > 0);
  const timesByKey = new Map(offered.flatMap(({ times }) => times));
  const selected = chosen
    .map(({ startAt }) => formatISO(startAt))
    .filter((key) => timesByKey.has(key));
  const select = (keys: string[]) =>
    handleChange('Time Selection', {
      type,
      value: keys.flatMap((key) => timesByKey.get(key) ?? []),
    });

  const isEnough = selected.length >= MIN_PREFERRED_TIME_SELECTION;
  return (
    <View style={styles.widget}>
      {offered.map(({ date, times }) => (
        <View key={date.toISOString()} style={styles.day}>
          <Text type="label-large" testID="date-option-label">
            {startLarge(t('longDateFormat', { date, formatParams: { date: longDate } }))}
          </Text>
          <MultiSelectChipGroup value={selected} onChange={select} style={styles.times}>
            {times.map(([key, { startAt, endAt }]) => {
              const label = `${writeTime(startAt)} - ${writeTime(endAt)}`;
              return (
                <MultiSelectChip
                  key={key}
                  value={key}
                  isDisabled={isLocked}
                  trackingId="chat-time-option"
                  aria-label={label}
                >
                  {label}
                </MultiSelectChip>
              );
            })}
          </MultiSelectChipGroup>
        </View>
      ))}
      {chosen.length > selected.length && (
        <Text type="body-medium" color="errorText" aria-live="polite" style={styles.passed}>
          {tTimes('timesPassed')}
        </Text>
      )}
      <StatusBadge
        type={isEnough ? 'success' : 'neutral'}
        icon={isEnough ? 'check' : undefined}
        label={tTimes('selectionCounterBadge', {
          selectionCounter: selected.length,
          minSelectionReq: MIN_PREFERRED_TIME_SELECTION,
        })}
        style={styles.centred}
      />
      <Button
        type="text"
        trackingId="chat-more-times"
        text={tTimes('moreTimesButton')}
        isDisabled={isLocked}
        onPress={() => setDays(loadAvailabilities(days, timeZone))}
        style={styles.centred}
      />
    </View>
  );
}

/** As many days as it takes to show what is chosen: the widget may have been out of sight. */
function daysWith(chosen: readonly VisitTime[], timeZone?: string) {
  const latest = Math.max(0, ...chosen.map(({ startAt }) => clockAt(startAt, timeZone).getTime()));
  let days = loadAvailabilities({}, timeZone);
  while (addDays(Object.values(days).at(-1)!.date, 1).getTime() <= latest) {
    days = loadAvailabilities(days, timeZone);
  }
  return days;
}

/** The present minute. */
function useNow() {
  const [now, setNow] = useState(thisMinute);
  const readClock = useCallback(() => setNow(thisMinute()), []);
  // The phone may have slept for hours: that shows at once.
  useFocusedInterval({ callback: readClock, intervalMs: 1_000 });
  return now;
}

const thisMinute = () => startOfMinute(new Date()).getTime();

const styles = StyleSheet.create((theme) => ({
  widget: { gap: theme.spacing.md, paddingHorizontal: theme.spacing.md },
  day: { gap: theme.spacing.xs },
  times: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.spacing.xs },
  passed: { textAlign: 'center' },
  centred: { alignSelf: 'center' },
}));
