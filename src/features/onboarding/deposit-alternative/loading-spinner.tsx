import { Progress } from 'design-system';
import { useTranslation } from 'react-i18next';
import Animated, { FadeIn } from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';

/** Covers the screen while something of the partner's, or the way past them, takes its time. */
export function LoadingSpinner() {
  const { t } = useTranslation('securityDepositAlternative', { keyPrefix: 'components' });
  return (
    <Animated.View entering={FadeIn.delay(400)} style={styles.cover}>
      <Progress type="circular" indeterminate aria-label={t('loadingSpinner.label')} />
    </Animated.View>
  );
}

const styles = StyleSheet.create((theme) => ({
  cover: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.colors.containerLowest,
  },
}));
