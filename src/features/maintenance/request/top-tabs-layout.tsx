import { NotificationBadge, Tabs, TopTab, useGetAriaLabelWithBadge } from 'design-system';
import { useTranslation } from 'react-i18next';
import { Page } from '@/shared/page/page';
import { RefreshedSection } from '@/shared/page/use-refresh-registry';
import { canBeCanceled } from '../can-be-canceled';
import { getNotificationCount } from '../get-notification-count';
import { useMaintenanceRequest } from '../use-maintenance-request';
import { useRequestId } from '../use-request-id';
import { useThrowFailure } from '../use-throw-failure';
import { MoreMenu } from './more-menu';
import { OpenedRequest } from './opened-request';

/** The page of one request: how it stands, and what was written about it. */
export function TopTabsLayout() {
  const { t } = useTranslation('maintenance');
  const getNameWithBadge = useGetAriaLabelWithBadge();
  const id = useRequestId();
  const { request, failure, isAsking, refresh } = useMaintenanceRequest({
    maintenanceRequestId: id,
  });
  useThrowFailure(failure, 'Failed to read maintenance title');
  const unread = getNotificationCount(request?.notifications);
  const messages = t('maintenanceRequestMessagesTab');

  return (
    <Page
      header={{
        title: request ? (request.title ?? t('newMaintenanceRequest')) : '',
        showHeader: true,
        installTitle: true,
        withTabs: true,
        headerRight: ({ style }) =>
          request && canBeCanceled(request) ? <MoreMenu requestId={id} style={style} /> : null,
      }}
    >
      <RefreshedSection id="maintenance-request" fetching={isAsking} queryExecute={refresh} />
      <OpenedRequest value={request}>
        <TopTab backBehavior="none" tabBar={(bar) => <Tabs {...bar} />}>
          <TopTab.Screen name="overview" options={{ title: t('maintenanceRequestOverviewTab') }} />
          <TopTab.Screen
            name="messages"
            options={{
              title: messages,
              tabBarAccessibilityLabel: getNameWithBadge(messages, unread || undefined),
              tabBarBadge: () =>
                unread > 0 && <NotificationBadge label={unread} testID="notification-badge" />,
            }}
          />
        </TopTab>
      </OpenedRequest>
    </Page>
  );
}
