import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Text } from 'design-system';
import { HearthlaneLogoText } from '../hearthlane-logo';

/** The app's name in large letters, and the line that leads up to it. */
export function OpenTheDoorToHearthlane() {
  return (
    <View role="img" aria-label="Open the door to Hearthlane" style={styles.wordmark}>
      <Text type="title-medium" maxFontSizeMultiplier={1} color="onSurfaceVariant">
        Open the door to
      </Text>
      <HearthlaneLogoText width="100%" height={undefined} style={styles.name} />
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  wordmark: { width: '100%', maxWidth: 275, gap: theme.spacing.xs },
  name: { aspectRatio: 78 / 16 },
}));
