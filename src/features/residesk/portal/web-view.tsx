import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { StyleSheet } from 'react-native-unistyles';
import { CookieManagerError } from '@/shared/errors/errors';
import { Datadog } from '@/shared/monitoring/datadog';
import { Head } from '@/shared/page/head';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { onPageDownload } from '@/shared/platform/page-downloads';
import { AuthContext } from '@/shared/session/auth-context';
import { currentUnitSelector } from '@/shared/session/selectors';
import { UnitType } from '@/shared/session/units';
import { DownloadProgressSheet } from '../downloads/download-progress-sheet';
import { createTransfer } from '../downloads/file-downloads';
import { LogoutDialog } from '../downloads/logout-dialog';
import { endSession } from '../portal-session';
import { UnitSelector, type UnitSelectorProps } from './unit-selector';
import { usePortalLink } from './use-portal-link';
import { WebViewCore } from './web-view-core';

/**
 * The selected home's portal under the app's own header. The route's parameter `initialURL` may name one
 * of its pages. Another home takes the place of this one's page; header and cookies stay.
 */
export function WebView(props: Pick<UnitSelectorProps, 'showCloseButton' | 'onClose'>) {
  const { t } = useTranslation('common');
  const isFocused = useIsFocused();
  const { top } = useSafeAreaInsets();
  const unit = AuthContext.useSelector(currentUnitSelector);
  const { path, key } = usePortalLink();
  const isClean = useClearedCookies();
  useEffect(() => onPageDownload((url) => void createTransfer(url)), []);
  // The screen closes with a home that has no portal.
  const hasPortal = isClean && unit && unit.category !== UnitType.Hearthlane;
  return (
    <View style={[styles.frame, { paddingTop: top }]}>
      {isFocused && <Head title={t('navigation.home')} />}
      <UnitSelector {...props} />
      {hasPortal ? <WebViewCore key={key} unit={unit} path={path} /> : <LoadingSpinner />}
      <DownloadProgressSheet />
      <LogoutDialog />
    </View>
  );
}

/** Deletes the portal's cookies, or a former resident would still be signed in there. */
function useClearedCookies(): boolean {
  const [isDone, setIsDone] = useState(false);
  useEffect(() => {
    endSession()
      .catch(() => {
        const message = 'Could not clear cookies';
        Datadog.logError(message, { error: new CookieManagerError(message) });
      })
      .finally(() => setIsDone(true));
  }, []);
  return isDone;
}

const styles = StyleSheet.create((theme, runtime) => ({
  frame: {
    flex: 1,
    // The page itself makes room for the keyboard.
    paddingBottom: runtime.insets.bottom,
    backgroundColor: theme.colors.containerLowest,
  },
}));
