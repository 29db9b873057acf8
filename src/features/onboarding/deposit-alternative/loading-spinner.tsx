import { useTranslation } from 'react-i18next';
import Animated, { FadeIn } from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';
import { LoadingSpinner as Spinner } from '@/shared/page/loading-spinner';

/** Covers the screen while something of the partner's, or the way past them, takes its time. */
export function LoadingSpinner() {
  const { t } = useTranslation('securityDepositAlternative', { keyPrefix: 'components' });
  return (
    <Animated.View entering={FadeIn.delay(400)} style={StyleSheet.absoluteFill}>
      <Spinner aria-label={t('loadingSpinner.label')} />
    </Animated.View>
  );
}
