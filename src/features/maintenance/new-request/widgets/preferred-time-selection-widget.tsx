import { Button, MultiSelectChip, MultiSelectChipGroup, StatusBadge, Text } from 'design-system';
import { addDays } from 'date-fns/addDays';
import { formatISO } from 'date-fns/formatISO';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useFormatter } from '@/shared/localization/use-formatter';
import type { VisitTime } from '../chat';
import { formatTime, loadAvailabilities, MIN_PREFERRED_TIME_SELECTION } from '../visit-times';
import type { WidgetProps } from './widget-props';

const longDate = { weekday: 'long', month: 'long', day: 'numeric' } as const;

/** When a technician may come: at least three times of the next days. */
export function PreferredTimeSelectionWidget({ answer, isLocked, handleChange }: WidgetProps) {
  const { t } = useTranslation('maintenance');
  const { t: tTimes } = useTranslation('maintenance', {
    keyPrefix: 'requestChat.preferredTime.selectTimes',
  });
  const writeTime = useFormatter(formatTime);
  const type = 'PreferredTimeSelectionWidget';
  const chosen = answer?.meta?.type === type ? answer.meta.value : [];
  const [days, setDays] = useState(() => daysWith(chosen));

  const offered = Object.values(days);
  const selected = chosen.map(({ startAt }) => formatISO(startAt));
  const times = new Map([
    // One that has begun since isn't offered any more.
    ...chosen.map((time, place) => [selected[place]!, time] as const),
    ...offered.flatMap(({ timeOptionList }) => Object.entries(timeOptionList)),
  ]);
  const select = (keys: string[]) =>
    handleChange('Time Selection', { type, value: keys.map((key) => times.get(key)!) });

  const isEnough = selected.length >= MIN_PREFERRED_TIME_SELECTION;
  return (
    <View style={styles.widget}>
      {offered.map(({ date, timeOptionList }) => (
        <View key={date.toISOString()} style={styles.day}>
          <Text type="label-large" testID="date-option-label">
            {t('longDateFormat', { date, formatParams: { date: longDate } })}
          </Text>
          <MultiSelectChipGroup value={selected} onChange={select} style={styles.times}>
            {Object.entries(timeOptionList).map(([key, { startAt, endAt }]) => {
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
        onPress={() => setDays(loadAvailabilities(days))}
        style={styles.centred}
      />
    </View>
  );
}

/** As many days as it takes to show what is chosen: the widget may have been out of sight. */
function daysWith(chosen: readonly VisitTime[]) {
  const latest = Math.max(0, ...chosen.map(({ startAt }) => startAt.getTime()));
  let days = loadAvailabilities();
  while (addDays(Object.values(days).at(-1)!.date, 1).getTime() <= latest) {
    days = loadAvailabilities(days);
  }
  return days;
}

const styles = StyleSheet.create((theme) => ({
  widget: { gap: theme.spacing.md, paddingHorizontal: theme.spacing.md },
  day: { gap: theme.spacing.xs },
  times: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.spacing.xs },
  centred: { alignSelf: 'center' },
}));
