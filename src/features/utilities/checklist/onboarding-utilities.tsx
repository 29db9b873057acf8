import {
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
import { ScheduledConciergeCallAlertBanner } from '../concierge/scheduled-concierge-call-alert-banner';
import { useConciergeCall } from '../concierge/use-concierge-call';
import type { useUtilityProviders } from '../use-utility-providers';
import { UtilitiesNotFoundHelpSheetName } from '../sheet-names';
import { UtilityCheckListItem } from './utility-check-list-item';
import { UtilityListBoundary } from './utility-error-display';

type Answer = ReturnType<typeof useUtilityProviders>;
type OnboardingUtilitiesProps = Pick<Answer, 'conciergeEnabled' | 'scheduledConciergeCall'> & {
  utilities: NonNullable<Answer['utilities']>;
  refresh: ComponentProps<typeof UtilityListBoundary>['onRetry'];
};

export function OnboardingUtilities({
  utilities,
  conciergeEnabled,
  scheduledConciergeCall,
  refresh,
}: OnboardingUtilitiesProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities' });
  const { isBooked, partner } = useConciergeCall(scheduledConciergeCall);
  return (
    <>
      {utilities.notCompletedCount > 0 && conciergeEnabled && (
        <ScheduledConciergeCallAlertBanner kickflipScheduled={isBooked} />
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
      {conciergeEnabled && partner.initialized && !isBooked && (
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
