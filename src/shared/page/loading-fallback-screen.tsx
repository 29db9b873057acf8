import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useIsLasting } from '@/shared/hooks/use-is-lasting';
import { LoadingSpinner } from './loading-spinner';

/** Most starts are over by then: a sign of waiting that only flashes is no help, and delays the page. */
const QUIET_MS = 300;

/** Fills the screen while the app doesn't know yet what to show. */
export const LoadingFallbackScreen = () => (
  <View style={styles.screen}>
    {useIsLasting(true, QUIET_MS) && <LoadingSpinner style={styles.screen} />}
  </View>
);

const styles = StyleSheet.create((theme) => ({
  screen: { flex: 1, backgroundColor: theme.colors.surface },
}));
