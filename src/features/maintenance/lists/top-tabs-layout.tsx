import { isWeb, PortalSnackbar, SNACKBAR_DURATION } from 'design-system';
import { Navigator } from 'expo-router';
import { TabRouter } from 'expo-router/react-navigation';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { LoadingPart } from '@/shared/page/loading-spinner';
import { Page } from '@/shared/page/page';
import { RefreshedSection } from '@/shared/page/use-refresh-registry';
import { useResidencyId } from '@/shared/session/session-hooks';
import { useMaintenanceRequests } from '../use-maintenance-requests';
import { useThrowFailure } from '../use-throw-failure';
import { CreateMaintenanceRequestButton } from './create-maintenance-request-button';
import { FirstTimeView } from './first-time-view';
import { ListedRequests } from './listed-requests';
import { RequestTabs, type RequestTab } from './request-tabs';
import { useArrivedRequest } from './use-arrived-request';
import { useNewId } from './use-new-id';

/**
 * All requests of the home, and the way to a new one. The addresses of both tabs lead here. The navigator
 * draws nothing, but without one, a parameter in a tab's address could never be removed.
 */
export const TopTabsLayout = () => (
  <Navigator router={TabRouter} routerOptions={{ backBehavior: 'none' }}>
    <RequestLists key={useResidencyId()} />
  </Navigator>
);

function RequestLists() {
  const { t } = useTranslation('maintenance');
  const residencyId = useResidencyId();
  const { requests, failure, isAsking, refresh } = useMaintenanceRequests();
  useThrowFailure(failure, 'Error Fetching Maintenance Requests');
  const [tab, setTab] = useState<RequestTab>('current-requests');
  const [isSaid, setIsSaid] = useState(false);
  const [newId, setNewId] = useState<string>();
  const showNew = (id: string) => {
    setNewId(id);
    setTab('current-requests');
    setIsSaid(true);
    void refresh();
  };
  // While the lists can't be read, an error page stands here, and nobody would see the message.
  const hear = requests && showNew;
  useNewId(hear);
  useArrivedRequest(hear);

  return (
    <Page
      header={{
        title: t('maintenanceTitle'),
        showHeader: true,
        installTitle: true,
        withTabs: true,
        headerRight: ({ style, isLandscapeLayout }) =>
          requests?.length ? (
            <CreateMaintenanceRequestButton
              // When another home's lists take this place, the header stays: the key gives them a new button.
              key={residencyId}
              isHeader
              asIcon={!isLandscapeLayout}
              buttonType="tonal"
              style={[style, !isLandscapeLayout && styles.circle]}
            />
          ) : null,
      }}
    >
      <RefreshedSection id="maintenance-requests" fetching={isAsking} queryExecute={refresh} />
      {!requests && <LoadingPart />}
      {requests?.length === 0 && <FirstTimeView />}
      {requests && requests.length > 0 && (
        <ListedRequests value={{ requests, newId }}>
          <RequestTabs current={tab} onChange={setTab} />
        </ListedRequests>
      )}
      <PortalSnackbar
        key={newId}
        visible={isSaid}
        text={t('submittedSnackbar')}
        duration={SNACKBAR_DURATION.short}
        showCloseIcon
        onDismiss={() => setIsSaid(false)}
      />
    </Page>
  );
}

const styles = StyleSheet.create((theme) => ({
  // A browser's header has no room at its edge, and the circle is wider than a plain icon.
  circle: { marginRight: isWeb ? theme.spacing.sm : 0 },
}));
