import { useTranslation } from 'react-i18next';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';

type ProgressStepperProps = {
  numSteps: number;
  /** Counted from 1. */
  currentStep: number;
  currentStepLabel?: string;
  'aria-label'?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

export function ProgressStepper({
  numSteps,
  currentStep,
  currentStepLabel,
  'aria-label': label,
  style,
  testID,
}: ProgressStepperProps) {
  const { t } = useTranslation('designSystem');
  const place = { currentStep, numSteps };
  const valueText = currentStepLabel
    ? t('progressStepper.ariaValueText', { context: 'labeled', label: currentStepLabel, ...place })
    : t('progressStepper.ariaValueText', place);
  return (
    <View
      accessible
      role="progressbar"
      aria-label={label ?? valueText}
      aria-valuemin={0}
      aria-valuemax={numSteps}
      aria-valuenow={currentStep}
      aria-valuetext={valueText}
      testID={testID}
      style={[styles.steps, style]}
    >
      {Array.from({ length: numSteps }, (_, step) => (
        <View key={step} style={styles.step}>
          <Animated.View
            style={[styles.done, { width: step < currentStep ? '100%' : '0%' }, fill]}
          />
        </View>
      ))}
    </View>
  );
}

const fill = {
  transitionProperty: 'width',
  transitionDuration: 250,
  transitionTimingFunction: 'ease-out',
} as const;

const styles = StyleSheet.create((theme) => ({
  steps: { flexDirection: 'row', alignSelf: 'stretch', gap: theme.spacing.xxs },
  step: {
    flex: 1,
    height: theme.spacing.xxs,
    borderRadius: theme.shape.corner.full,
    backgroundColor: theme.colors.container,
    overflow: 'hidden',
  },
  done: { height: '100%', backgroundColor: theme.colors.primary },
}));
