import { use } from 'react';
import { StyleSheet } from 'react-native-unistyles';
import { LoadingPart } from '@/shared/page/loading-spinner';
import { Page } from '@/shared/page/page';
import { PageRefreshControl } from '@/shared/page/page-refresh-control';
import { MaintenanceRequestOverviewStatusTimeline } from './maintenance-request-overview-status-timeline';
import { MaintenanceRequestOverviewSummary } from './maintenance-request-overview-summary';
import { OpenedRequest } from './opened-request';

export function OverviewScreen() {
  const request = use(OpenedRequest);
  if (!request) return <LoadingPart />;
  return (
    <Page.ContextScrollView
      refreshControl={<PageRefreshControl />}
      contentContainerStyle={styles.content}
    >
      <MaintenanceRequestOverviewSummary details={request} />
      <MaintenanceRequestOverviewStatusTimeline activities={request.activities} />
    </Page.ContextScrollView>
  );
}

const styles = StyleSheet.create((theme) => ({
  content: { gap: theme.spacing.lg, padding: theme.spacing.md },
}));
