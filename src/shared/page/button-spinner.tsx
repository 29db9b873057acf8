import { Progress } from 'design-system';
import { useTranslation } from 'react-i18next';
import Animated, { FadeIn } from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';

/** Lies in a button while its press takes a while. Most don't, and show nothing. */
export function ButtonSpinner() {
  const { t } = useTranslation('common');
  return (
    <Animated.View entering={FadeIn.delay(200)} style={styles.sign}>
      <Progress type="circular" indeterminate radius={8} aria-label={t('loading')} />
    </Animated.View>
  );
}

const styles = StyleSheet.create((theme) => ({
  sign: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: theme.spacing.sm,
    justifyContent: 'center',
  },
}));
