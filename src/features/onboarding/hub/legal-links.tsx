import { Button, Text } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useLegalPages } from './use-legal-pages';

/** Where there is room, under the tasks. A phone has these in the settings. */
export function LegalLinks({ year }: { year: number }) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'onboardingHub' });
  const { onTermsOfService, onPrivacyNotice } = useLegalPages();
  return (
    <View style={styles.row}>
      <Text type="body-small" color="onSurfaceVariant">
        {t('corvantaCopyright', { year })}
      </Text>
      <Button
        type="text"
        text={t('termsOfService')}
        trackingId="onboarding-hub-desktop-terms-of-service-link"
        onPress={onTermsOfService}
      />
      <Button
        type="text"
        text={t('privacyNotice')}
        trackingId="onboarding-hub-desktop-privacy-notice-link"
        onPress={onPrivacyNotice}
      />
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.spacing.xs },
}));
