import { NotificationBadge, Tabs, TopTab, useGetAriaLabelWithBadge } from 'design-system';
import { useTranslation } from 'react-i18next';
import { MaintenanceError } from '@/shared/errors/errors';
import { Page } from '@/shared/page/page';
import { canBeCanceled } from '../can-be-canceled';
import { getNotificationCount } from '../get-notification-count';
import { useMaintenanceRequest } from '../use-maintenance-request';
import { useMaintenanceRequests } from '../use-maintenance-requests';
import { useRequestId } from '../use-request-id';
import { MoreMenu } from './more-menu';
import { OpenedRequest } from './opened-request';

/** The page of one request: how it stands, and what was written about it. */
export function TopTabsLayout() {
  const { t } = useTranslation('maintenance');
  const getNameWithBadge = useGetAriaLabelWithBadge();
  const id = useRequestId();
  const { request } = useMaintenanceRequest({
    maintenanceRequestId: id,
    orThrow: MaintenanceError,
  });
  // The list that led here knows its name already.
  const { requests } = useMaintenanceRequests({ orThrow: false, pause: request !== undefined });
  const known = request ?? requests?.find((listed) => listed.id === id);
  const title = known && (known.title || t('newMaintenanceRequest'));
  const unread = getNotificationCount(request?.notifications);
  const messages = t('maintenanceRequestMessagesTab');

  return (
    <Page
      header={{
        title: title ?? '',
        showHeader: true,
        installTitle: true,
        withTabs: true,
        headerRight: ({ style }) =>
          request && canBeCanceled(request) ? <MoreMenu requestId={id} style={style} /> : null,
      }}
    >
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
