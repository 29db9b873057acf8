import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Text } from 'design-system';
import { HearthlaneLogoText } from '../hearthlane-logo';

/** The app's name in large letters, and the line that leads up to it. */
export function OpenTheDoorToHearthlane() {
  const { t } = useTranslation('common', { keyPrefix: 'migration' });
  return (
    <View role="img" aria-label={`${t('openTheDoorTo')} Hearthlane`} style={styles.wordmark}>
      <Text type="title-medium" maxFontSizeMultiplier={1} color="onSurfaceVariant">
        {t('openTheDoorTo')}
      </Text>
      <HearthlaneLogoText width="100%" height={undefined} style={styles.name} />
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  wordmark: { width: '100%', maxWidth: 275, gap: theme.spacing.xs },
  name: { aspectRatio: 78 / 16 },
}));
