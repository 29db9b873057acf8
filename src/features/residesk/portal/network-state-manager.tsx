import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Text } from 'design-system';
import { useIsOffline } from '@/shared/hooks/use-is-offline';

/** Says above the page that the phone is offline, for as long as it is. */
export function NetworkStateManager() {
  const { t } = useTranslation('residesk', { keyPrefix: 'genericErrors.noInternetError' });
  const isOffline = useIsOffline();
  return (
    isOffline && (
      <View style={styles.flash}>
        <Text type="body-medium" color="onErrorContainer" role="alert">
          {t('flashMessage')}
        </Text>
      </View>
    )
  );
}

const styles = StyleSheet.create((theme) => ({
  flash: {
    paddingVertical: theme.spacing.sm,
    paddingHorizontal: theme.spacing.md,
    backgroundColor: theme.colors.errorContainer,
  },
}));
