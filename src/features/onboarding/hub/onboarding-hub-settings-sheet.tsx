/*
 * Shows a sheet with two legal pages and signing out, and acts through the handlers in its
 * payload. It knows neither the pages nor the session itself. The handlers are called with `?.`,
 * so a row whose handler wasn't given does nothing when pressed.
 */
import { ActionSheet, Heading, IconButton, ListItemV2, type SheetProps } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import type { OnboardingHubSettingsSheetName } from '../sheets';

/** The legal pages and the way out, where there is no room for them on the hub. */
export function OnboardingHubSettingsSheet({
  payload: { onTermsOfService, onPrivacyNotice, onLogout },
  hide,
}: SheetProps<typeof OnboardingHubSettingsSheetName>) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'onboardingHub' });
  // The order matters: the sheet is awaited until it has closed, and only then is the resident
  // signed out. If hiding fails, signing out isn't reached.
  const logoutOnceClosed = async () => {
    await hide();
    onLogout?.();
  };
  // The legal rows call their handlers without hiding the sheet here; the close icon and the
  // logout row do hide it.
  return (
    <ActionSheet aria-label={t('settings')} contentContainerStyle={styles.content}>
      <View style={styles.header}>
        <Heading style={styles.title}>{t('settings')}</Heading>
        <IconButton
          icon="close"
          aria-label={t('closeOnboardingHubSettingsAria')}
          trackingId="onboarding-hub-settings-close-icon"
          onPress={() => void hide()}
        />
      </View>
      <ListItemV2
        role="button"
        title={t('termsOfService')}
        leadingElement="note-outline"
        trackingId="terms-of-service-button"
        onPress={() => onTermsOfService?.()}
      />
      <ListItemV2
        role="button"
        title={t('privacyNotice')}
        leadingElement="lock-check-outline"
        trackingId="privacy-notice-button"
        onPress={() => onPrivacyNotice?.()}
      />
      <ListItemV2
        role="button"
        title={t('logout')}
        titleColor="errorText"
        leadingElement="arrow-right"
        trackingId="logout-button"
        onPress={() => void logoutOnceClosed()}
      />
    </ActionSheet>
  );
}

/**
 * The content has no side padding, so the rows may reach the sheet's edges; the header therefore
 * brings its own.
 */
const styles = StyleSheet.create((theme) => ({
  content: { gap: 0, paddingHorizontal: 0 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: theme.spacing.md,
    paddingRight: theme.spacing.xxs,
    paddingBottom: theme.spacing.xs,
  },
  title: { flex: 1 },
}));
