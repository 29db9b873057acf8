import { Pressable } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

import { useInteractionStates } from '../press/use-interaction-states';
import { Text } from '../text';

export const CALENDAR_DAY_HEIGHT = 40;

type CalendarDayProps = {
  day: Date;
  isActive: boolean;
  isToday: boolean;
  isDisabled?: boolean;
  locale: string;
  onPress: (day: Date) => void;
};

export function CalendarDay({
  day,
  isActive,
  isToday,
  isDisabled = false,
  locale,
  onPress,
}: CalendarDayProps) {
  const { states, interactionProps } = useInteractionStates();
  const isTouched = states.active || states.hover || states.focusVisible;
  const state =
    (isActive && 'active') || (isDisabled && 'disabled') || (isToday ? 'today' : 'idle');
  return (
    <Pressable
      {...interactionProps}
      role="button"
      aria-label={day.toLocaleDateString(locale, { dateStyle: 'full' })}
      aria-current={isToday ? 'date' : undefined}
      aria-disabled={isDisabled || undefined}
      disabled={isDisabled}
      onPress={() => onPress(day)}
      hitSlop={4}
      style={[styles.day, styles[state], isTouched && styles.touched]}
    >
      <Text
        maxFontSizeMultiplier={1.2}
        color={isTouched && state !== 'active' ? 'onPrimaryContainer' : colors[state]}
        style={state === 'disabled' && styles.disabledNumber}
      >
        {day.getDate()}
      </Text>
    </Pressable>
  );
}

const colors = {
  idle: 'black',
  today: 'primary',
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
