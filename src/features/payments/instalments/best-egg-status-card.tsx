import { Card, SkeletonText } from 'design-system';
import { useIsFocused } from 'expo-router';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Datadog } from '@/shared/monitoring/datadog';
import { flexibleRent } from './flexible-rent';
import { readHeight, type LenderMessage } from './lender-message';
import { LenderPage } from './lender-page';

/** Where the resident stands with the lender, as the lender's page says. It shows once its height is known. */
export function BestEggStatusCard({ token }: { token: string }) {
  const { t } = useTranslation('payments', { keyPrefix: 'besteggEnrollScreen' });
  // Each answer of the API may bring another token. The page keeps its own, or it would load anew each time.
  const [page, setPage] = useState({ token, height: 0, isLost: false });
  const isThere = page.height > 0;

  // One that couldn't be loaded is asked for again at the next visit.
  const isFocused = useIsFocused();
  if (page.isLost && !isFocused && page.token) setPage({ ...page, token: '' });
  if (page.isLost && isFocused && !page.token) setPage({ token, height: 0, isLost: false });

  const hear = (message: LenderMessage) => {
    if (message.event !== 'resize') return;
    try {
      const height = readHeight(message);
      setPage((now) => ({ ...now, height }));
    } catch (error) {
      Datadog.addError(
        new Error('BestEggStatusCard: BestEgg Status Error. Should be impossible.'),
        { error: String(error) },
      );
    }
  };

  return (
    <Card padding="none">
      {!isThere && <StatusSkeleton />}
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
    </Card>
  );
}

const StatusSkeleton = () => (
  <View style={styles.skeleton} testID="skeleton">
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
  skeleton: { padding: theme.spacing.md, gap: theme.spacing.xs },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  width: (width: `${number}%`) => ({ width, alignSelf: 'flex-start' }),
}));
