/*
 * Draws grey shapes for the header, the titles and three cards while the hub has no tasks to show.
 * It shares hubStyles with the real hub, so a change there moves both.
 */
import { Skeleton, SkeletonText } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { OnboardingHubCardSkeleton } from './onboarding-hub-card';
import { hubStyles } from './hub-styles';

/** Stands where the hub will, line for line. */
export function OnboardingHubSkeleton() {
  const { t } = useTranslation('onboarding', { keyPrefix: 'onboardingHub' });
  // The shapes are hidden from screen readers; the outer view speaks for them as one status.
  return (
    <View accessible role="status" aria-label={t('loading')}>
      <View aria-hidden style={hubStyles.content}>
        <Skeleton variant="rectangle" style={hubStyles.headerSkeleton} />
        <View style={hubStyles.titles}>
          <SkeletonText type="headline" size="large" testID="skeleton-text" />
          <SkeletonText size="large" lines={2} />
        </View>
        <View style={hubStyles.cards}>
          <OnboardingHubCardSkeleton />
          <OnboardingHubCardSkeleton />
          <OnboardingHubCardSkeleton />
        </View>
      </View>
    </View>
  );
}
