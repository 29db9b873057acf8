import { AlertBanner, Card, ListItemGroup, ListItemV2 } from 'design-system';
import { Link } from 'expo-router';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { MyWalletCard } from '@/features/payments/wallet/my-wallet-card';
import { useComeIntoSight } from '@/shared/forms/form-failure';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { useOpenUrl } from '@/shared/navigation/use-open-url';
import { AppVersionButton } from './about/app-version-button';
import { SettingsCard } from './settings-card';
import { SignOutButton } from './sign-out-button';

/** The resident's details, their settings, help, and signing out. */
export function AccountScreen() {
  const { t } = useTranslation('account');
  const { openUrl } = useOpenUrl();
  const [hasLinkFailed, setHasLinkFailed] = useState(false);
  useFocusEffect(() => setHasLinkFailed(false), []);
  const linkFailure = hasLinkFailed ? t('missingKeycloakAccountPage') : undefined;
  const banner = useComeIntoSight(linkFailure);
  return (
    <View style={styles.cards}>
      {linkFailure && (
        <View ref={banner}>
          <AlertBanner intent="warning" text={linkFailure} />
        </View>
      )}
      <Card padding="none">
        <Link href="/account/property-details" asChild>
          <ListItemV2
            title={t('propertyDetails')}
            body={t('propertyDetailsSubheader')}
            layoutVariant="stacked-single-line"
            bodyNumberOfLines={3}
            leadingElement="account-edit-outline"
            trailingElement="chevron-right"
            trackingId="property-details"
          />
        </Link>
      </Card>
      <MyWalletCard />
      <SettingsCard onLinkFailed={() => setHasLinkFailed(true)} />
      <Card padding="none">
        <ListItemGroup>
          <ListItemV2
            title={t('main.feedback')}
            layoutVariant="inline"
            leadingElement="comment-question-outline"
            trailingElement="open-in-new"
            role="link"
            trackingId="feedback"
            onPress={() => openUrl('/feedback')}
          />
          <ListItemV2
            title={t('main.help')}
            layoutVariant="inline"
            leadingElement="help-circle-outline"
            trailingElement="open-in-new"
            role="link"
            trackingId="help"
            onPress={() => openUrl('/help')}
          />
          <Link href="/account/policies" asChild>
            <ListItemV2
              title={t('main.policies')}
              layoutVariant="inline"
              leadingElement="information-outline"
              trailingElement="chevron-right"
              trackingId="policies"
            />
          </Link>
        </ListItemGroup>
      </Card>
      <SignOutButton />
      <AppVersionButton style={styles.version} />
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  cards: { gap: theme.spacing.md, paddingTop: theme.spacing.md },
  version: { alignSelf: 'center' },
}));
