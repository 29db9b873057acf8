import { Progress } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useIsLasting } from '@/shared/hooks/use-is-lasting';

/** Most starts are over by then: a sign of waiting that only flashes is no help, and delays the page. */
const QUIET_MS = 300;

/** Fills the screen while the app doesn't know yet what to show. */
export function LoadingFallbackScreen() {
  const isLong = useIsLasting(true, QUIET_MS);
  return <View style={styles.screen}>{isLong && <Waiting />}</View>;
}

function Waiting() {
  const { t } = useTranslation('common');
  return <Progress type="circular" indeterminate aria-label={t('loading')} />;
}

const styles = StyleSheet.create((theme) => ({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.colors.surface,
  },
}));
