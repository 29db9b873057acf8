import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useIsLasting } from '@/shared/hooks/use-is-lasting';
import { LoadingPart } from './loading-spinner';

/** Most starts are over by then: a sign of waiting that only flashes is no help, and delays the page. */
const QUIET_MS = 300;

/** Fills the screen while the app doesn't know yet what to show. */
export const LoadingFallbackScreen = () => (
  <View style={styles.screen}>{useIsLasting(true, QUIET_MS) && <LoadingPart />}</View>
);

const styles = StyleSheet.create((theme, runtime) => ({
  screen: { flex: 1, paddingTop: runtime.insets.top, backgroundColor: theme.colors.surface },
}));
