import {
  AlertBanner,
  Button,
  Card,
  Heading,
  ListItemGroup,
  ListItemV2,
  SheetManager,
  Text,
} from 'design-system';
import { Link } from 'expo-router';
import type { ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useOnboardingSettings } from '@/shared/residency/use-onboarding-settings';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { useConciergeCall } from '../concierge/use-concierge-call';
import { ScheduledConciergeCallQuery } from '../documents';
import type { useUtilityProviders } from '../use-utility-providers';
import { UtilitiesNotFoundHelpSheetName } from '../sheet-names';
import { UtilityCheckListItem } from './utility-check-list-item';
import { UtilityListBoundary } from './utility-error-display';

type OnboardingUtilitiesProps = {
  utilities: NonNullable<ReturnType<typeof useUtilityProviders>['utilities']>;
  refresh: ComponentProps<typeof UtilityListBoundary>['onRetry'];
};

export function OnboardingUtilities({ utilities, refresh }: OnboardingUtilitiesProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities' });
  const { conciergeEnabled } = useOnboardingSettings();
  const { data, failure } = useHomeAnswer(ScheduledConciergeCallQuery, {
    pause: !conciergeEnabled,
    inParts: true,
  });
  const { isBooked, partner } = useConciergeCall(data?.scheduledConciergeCall, {
    isOffered: conciergeEnabled,
  });
  return (
    <>
      {utilities.notCompletedCount > 0 && conciergeEnabled && isBooked && (
        <AlertBanner intent="info" text={t('conciergeSchedule.alertBanner')} />
      )}
      <View style={styles.titles}>
        <Heading>{t('pageTitle')}</Heading>
        <Text type="body-large" color="onSurfaceVariant">
          {t('subtitle')}
        </Text>
      </View>
      <UtilityListBoundary onRetry={refresh}>
        <Card padding="none">
          <ListItemGroup role="list">
            {utilities.providers.map((provider) => (
              <UtilityCheckListItem key={provider.id} provider={provider} />
            ))}
          </ListItemGroup>
        </Card>
      </UtilityListBoundary>
      <Button
        type="text"
        text={t('help.utilitiesNotShown.button')}
        trackingId="utilities-not-listed-help-button"
        onPress={() => void SheetManager.show(UtilitiesNotFoundHelpSheetName)}
      />
      {conciergeEnabled && data && !failure && partner.initialized && !isBooked && (
        <Card padding="none">
          <Link href="/onboarding/utilities/intro" asChild>
            <ListItemV2
              title={t('conciergeListItem.title')}
              body={t('conciergeListItem.body')}
              layoutVariant="stacked-multi-line"
              trailingElement="chevron-right"
              trackingId="utilities-concierge-list-item"
            />
          </Link>
        </Card>
      )}
    </>
  );
}

const styles = StyleSheet.create((theme) => ({
  titles: { gap: theme.spacing.xs },
}));
