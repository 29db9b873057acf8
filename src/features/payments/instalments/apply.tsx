import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { useClient } from 'urql';
import { useSingleRun } from '@/shared/hooks/use-single-run';
import { DismissTo } from '@/shared/navigation/dismiss-to';
import { LoadingPart, LoadingSpinner } from '@/shared/page/loading-spinner';
import { Page } from '@/shared/page/page';
import { pageStyles } from '@/shared/page/page-styles';
import { useFeatures } from '@/shared/residency/use-features';
import { useResidencyId } from '@/shared/session/session-hooks';
import { HomeErrorCard } from '../home-error-card';
import { usePaymentsHomeEventStream } from '../use-payments-home-event-stream';
import { ApplyScreen } from './apply-screen';
import { createEnrollment } from './create-enrollment';
import { FlowScreen } from './flow-screen';

/** From the lender's offer through their application. */
export const Apply = () => (
  <Page
    isModal
    hideFeedbackFab
    header={{ title: '', dismissType: 'icon', fallbackDismissRoute: '/payments' }}
    containerStyle={pageStyles.edgeToEdge}
    testID="payments-bestegg-apply-screen"
  >
    <ApplyScreenLoader />
  </Page>
);

function ApplyScreenLoader() {
  const { t } = useTranslation('payments', { keyPrefix: 'paymentsLoader' });
  const { fetching, data: flags } = useFeatures(['flexible_rent']);
  const [isOffered, setIsOffered] = useState<boolean>();
  // Only the first answer counts, so that a later one doesn't close an application.
  if (isOffered === undefined && !fetching) setIsOffered(flags?.flexible_rent ?? false);

  if (isOffered === undefined) {
    return <LoadingPart aria-label={t('loadingIndicatorAriaLabel')} testID="Progress" />;
  }
  return isOffered ? <Application /> : <DismissTo href="/payments" />;
}

function Application() {
  const { t } = useTranslation('payments', { keyPrefix: 'besteggEnrollScreen.errors' });
  const client = useClient();
  const residencyId = useResidencyId();
  const sendEvent = usePaymentsHomeEventStream();
  const [token, setToken] = useState('');
  const [errorText, setErrorText] = useState('');

  const { run: apply, isRunning } = useSingleRun(async () => {
    setErrorText('');
    sendEvent({
      eventName: 'bestegg_hearthlane_events',
      eventData: { event_description: 'Apply button clicked from learn more page' },
    });
    const next = await createEnrollment(client, residencyId);
    if (next) setToken(next);
    else setErrorText(t('beginning'));
  });

  return (
    <>
      {errorText !== '' && <HomeErrorCard errorText={errorText} style={styles.error} />}
      {token ? (
        <FlowScreen
          token={token}
          setError={(text) => {
            setErrorText(text);
            setToken('');
          }}
        />
      ) : (
        <ApplyScreen handleApply={() => void apply()} isLoading={isRunning} />
      )}
      {isRunning && <LoadingSpinner fullScreenScrimLoading />}
    </>
  );
}

const styles = StyleSheet.create((theme) => ({
  error: { margin: theme.spacing.md, marginBottom: 0 },
}));
