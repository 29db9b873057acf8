import type { CalendarDayMetadata } from '@marceloterreiro/flash-calendar';
import { Pressable } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

import { useInteractionStates } from '../press/use-interaction-states';
import { Text } from '../text';

export const CALENDAR_DAY_HEIGHT = 40;

type CalendarDayProps = {
  day: CalendarDayMetadata;
  locale: string;
  onPress: (day: string) => void;
};

/** A day of the month: active, disabled, today or any other. */
export function CalendarDay({ day, locale, onPress }: CalendarDayProps) {
  const { states, interactionProps } = useInteractionStates();
  const isTouched = states.active || states.hover || states.focusVisible;
  const isDisabled = day.state === 'disabled';
  return (
    <Pressable
      {...interactionProps}
      role="button"
      aria-label={day.date.toLocaleDateString(locale, { dateStyle: 'full' })}
      aria-current={day.isToday ? 'date' : undefined}
      aria-disabled={isDisabled || undefined}
      disabled={isDisabled}
      onPress={() => onPress(day.id)}
      hitSlop={4}
      style={[styles.day, styles[day.state], isTouched && styles.touched]}
    >
      <Text
        maxFontSizeMultiplier={1.2}
        color={isTouched ? 'onPrimaryContainer' : colors[day.state]}
        style={isDisabled && styles.disabledNumber}
      >
        {day.displayLabel}
      </Text>
    </Pressable>
  );
}

const colors = {
  idle: 'black',
  today: 'primaryText',
  active: 'onPrimary',
  disabled: 'black',
} as const;

const styles = StyleSheet.create((theme) => ({
  day: {
    width: CALENDAR_DAY_HEIGHT,
    height: CALENDAR_DAY_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.spacing.lg,
  },
  idle: {},
  today: { borderWidth: 1, borderColor: theme.colors.primary },
  active: { backgroundColor: theme.colors.primary },
  disabled: {},
  touched: { backgroundColor: theme.colors.primaryContainer },
  disabledNumber: { opacity: theme.state.disabled.defaultOpacity },
}));
