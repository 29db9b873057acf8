import { Card, SkeletonText } from 'design-system';
import { useIsFocused } from 'expo-router';
import { useCallback, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useFocusedInterval } from '@/shared/hooks/use-focused-interval';
import { Datadog } from '@/shared/monitoring/datadog';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { useExpectedHeight } from '@/shared/page/use-expected-height';
import { flexibleRent } from './flexible-rent';
import { readHeight, type LenderMessage } from './lender-message';
import { LenderPage } from './lender-page';

/** Of the lines that stand there until the page does, for the first visit. */
const USUAL_HEIGHT = 192;

/** Where the resident stands with the lender, as the lender's page says. It shows once its height is known. */
export function BestEggStatusCard({ token }: { token: string }) {
  const { t } = useTranslation('payments', { keyPrefix: 'besteggEnrollScreen' });
  const expected = useExpectedHeight('lenderStatus');
  // Each answer of the API may bring another token. The page keeps its own, or it would load anew each time.
  const [page, setPage] = useState({ token, height: 0, isLost: false });

  // Whatever the page turns out to need of its place, what is beneath moves only out of sight.
  const [isSettled, setIsSettled] = useState(false);
  const isThere = page.height > 0;
  useFocusEffect(() => () => setIsSettled(isThere), [isThere]);
  const usualHeight = expected.height ?? USUAL_HEIGHT;

  const isFocused = useIsFocused();
  // A page that couldn't be loaded is tried again after a while, when the resident is back, and with each new
  // token.
  const tryAgain = useCallback(() => {
    setPage((now) => (now.isLost ? { ...now, isLost: false } : now));
    return false;
  }, []);
  useFocusedInterval({ callback: tryAgain, disabled: isThere });
  if (page.isLost && !isFocused && page.token) setPage({ ...page, token: '' });
  if (page.isLost && isFocused && page.token !== token) {
    setPage({ token, height: 0, isLost: false });
  }

  const hear = (message: LenderMessage) => {
    if (message.event !== 'resize') return;
    try {
      const height = readHeight(message);
      setPage((now) => ({ ...now, height }));
      // Only the first height is remembered: later ones depend on what the resident has opened there.
      if (page.height === 0) expected.keep(height);
    } catch (error) {
      Datadog.addError(
        new Error('BestEggStatusCard: BestEgg Status Error. Should be impossible.'),
        { error: String(error) },
      );
    }
  };

  return (
    <Card padding="none">
      <View style={{ minHeight: isSettled ? 0 : usualHeight }}>
        {!isThere && <StatusSkeleton height={usualHeight} />}
        {!page.isLost && (
          <LenderPage
            url={flexibleRent().statusCardUrl}
            token={page.token}
            title={t('status')}
            onEvent={hear}
            onLost={({ kind, status }) => {
              Datadog.logError(
                'BestEgg Application Error: An error occurred loading the status card.',
                { kind, status },
              );
              setPage((now) => ({ ...now, height: 0, isLost: true }));
            }}
            scrolls={false}
            loadingSign={null}
            style={{ height: page.height }}
            testID="webView"
          />
        )}
      </View>
    </Card>
  );
}

const StatusSkeleton = ({ height }: { height: number }) => (
  <View style={[styles.skeleton, { height }]} testID="skeleton">
    <View style={styles.row}>
      <SkeletonText type="title" style={styles.width('60%')} />
      <SkeletonText type="title" style={styles.width('30%')} />
    </View>
    <SkeletonText style={styles.width('40%')} />
    <SkeletonText lines={2} style={styles.width('70%')} />
    <SkeletonText type="display" />
  </View>
);

const styles = StyleSheet.create((theme) => ({
  skeleton: { padding: theme.spacing.md, gap: theme.spacing.xs, overflow: 'hidden' },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  width: (width: `${number}%`) => ({ width, alignSelf: 'flex-start' }),
}));
