import { Progress } from 'design-system';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

/** Most starts are over by then: a sign of waiting that only flashes is no help, and delays the page. */
const QUIET_MS = 300;

/** Fills the screen while the app doesn't know yet what to show. */
export function LoadingFallbackScreen() {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), QUIET_MS);
    return () => clearTimeout(timer);
  }, []);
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
