/*
 * Fills its parent with an opaque screen: an icon in a circle, a line of text and an endless
 * progress bar. It holds no state and no timer; the hub mounts it while isCheckingLease is true
 * and removes it afterwards.
 */
import { Progress, Text } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { RbpIcon } from './task-icons';

/** Covers the hub while the app looks for the lease that the chosen benefits belong to. */
export function RbpLoadingScreen() {
  const { t } = useTranslation('onboarding', { keyPrefix: 'onboardingHub' });
  return (
    <View testID="onboarding-loading-spinner" style={styles.screen}>
      <View style={styles.content}>
        <View style={styles.circle}>
          <RbpIcon width={92} height={88} />
        </View>
        <Text type="headline-small" role="status" isCentred>
          {t('rbpLoading')}
        </Text>
        <Progress type="linear" indeterminate aria-label={t('rbpLoading')} style={styles.bar} />
      </View>
    </View>
  );
}

/**
 * A radius of 70 is half of 140 and makes the square a circle. The 92 by 88 icon has a diagonal of
 * about 127, so its corners stay inside.
 */
const styles = StyleSheet.create((theme) => ({
  screen: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.colors.containerLowest,
  },
  content: { alignItems: 'center', gap: theme.spacing.lg, maxWidth: 320 },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 140,
    height: 140,
    borderRadius: 70,
    backgroundColor: theme.colors.surface,
  },
  bar: { width: 240 },
}));
