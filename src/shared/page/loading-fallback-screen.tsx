import { Progress } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

/** Fills the screen while the app doesn't know yet what to show. */
export function LoadingFallbackScreen() {
  const { t } = useTranslation('common');
  return (
    <View style={styles.screen}>
      <Progress type="circular" indeterminate aria-label={t('loading')} />
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.colors.surface,
  },
}));
