import { useRouter } from 'expo-router';
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { Datadog } from '@/shared/monitoring/datadog';
import { useWhenInFront } from '@/shared/navigation/use-when-in-front';
import { flexibleRent } from './flexible-rent';
import { LenderPage } from './lender-page';

type FlowScreenProps = {
  token: string;
  /** Ends the application, and says why. */
  setError: (text: string) => void;
};

/** The lender's application. It says itself when the resident is done with it. */
export function FlowScreen({ token, setError }: FlowScreenProps) {
  const { t } = useTranslation('payments', { keyPrefix: 'besteggEnrollScreen' });
  const router = useRouter();
  const whenInFront = useWhenInFront();
  const hasClosed = useRef(false);

  const close = () => {
    if (hasClosed.current) return;
    hasClosed.current = true;
    whenInFront(() => router.dismissTo('/payments'));
  };

  return (
    <LenderPage
      url={flexibleRent().applicationUrl}
      token={token}
      title={t('application')}
      onEvent={({ event }) => {
        if (event === 'close') close();
      }}
      onLost={({ kind, status }) => {
        Datadog.logError('BestEgg Application Error: An error occurred loading the application.', {
          kind,
          status,
        });
        setError(t('errors.loading'));
      }}
      style={styles.page}
      testID="webView"
    />
  );
}

const styles = StyleSheet.create((_theme, runtime) => ({
  // What the lender has at its bottom stands above the phone's own bar.
  page: { flex: 1, marginBottom: runtime.insets.bottom },
}));
