import { useEffect, type ComponentType } from 'react';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';
import { usePageContext } from '@/shared/page/page-context';

/** How long the former step has to fade. */
export const STEP_DELAY_MS = 300;

/** Shows one step, from its top. */
export function StepWrapper({ Step }: { Step: ComponentType }) {
  const { scrollViewRef } = usePageContext();
  useEffect(() => scrollViewRef.current?.scrollTo({ y: 0, animated: false }), [scrollViewRef]);
  return (
    <Animated.View entering={FadeIn.delay(STEP_DELAY_MS)} exiting={FadeOut} style={styles.step}>
      <Step />
    </Animated.View>
  );
}

const styles = StyleSheet.create((theme) => ({
  step: { flexGrow: 1, gap: theme.spacing.lg, paddingTop: theme.spacing.md },
}));
