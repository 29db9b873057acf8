import { Divider, ProgressStepper, Text } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

type BuyFlowHeaderProps = {
  /** Counted from 0. */
  currentProgress: number;
  currentProgressName: string;
};

/** Which part of the purchase this is. */
export const BuyFlowHeader = ({ currentProgress, currentProgressName }: BuyFlowHeaderProps) => (
  <View style={styles.header}>
    <BuyFlowProgress
      title={currentProgressName}
      currentProgress={currentProgress}
      totalProgress={4}
    />
    <Divider />
  </View>
);

type BuyFlowProgressProps = { title: string; currentProgress: number; totalProgress: number };

function BuyFlowProgress({ title, currentProgress, totalProgress }: BuyFlowProgressProps) {
  const { t } = useTranslation('rentersInsurance');
  return (
    <View style={styles.progress}>
      <Text
        type="body-small"
        color="onSurfaceVariant"
        maxFontSizeMultiplier={1}
        aria-hidden
        style={styles.title}
      >
        {title}
      </Text>
      <ProgressStepper
        numSteps={totalProgress}
        currentStep={currentProgress + 1}
        currentStepLabel={title}
        aria-label={t('steps.header.headline')}
        testID="buy-flow-progress"
        style={styles.stepper}
      />
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  header: { backgroundColor: theme.colors.containerLowest },
  progress: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing.xs,
    paddingHorizontal: theme.spacing.md,
    paddingBottom: theme.spacing.sm,
  },
  title: { width: 84 },
  stepper: { flex: 1, alignSelf: 'center' },
}));
