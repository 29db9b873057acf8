import { ListItemStatusBadgeRow, ListItemV2, type ListItemProps } from 'design-system';
import { Link } from 'expo-router';
import type { FragmentOf } from 'gql.tada';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { getNotificationCount } from './get-notification-count';
import { maintenanceStatus } from './maintenance-status';
import { MaintenanceStatusIcon } from './maintenance-status-icon';
import type { MaintenanceRequestListItemFragment } from './use-maintenance-requests';

type MaintenanceRequestListItemProps = Pick<ListItemProps, 'style'> & {
  item: FragmentOf<typeof MaintenanceRequestListItemFragment>;
  /** The flag "home_page_v2"; off while the flags load. */
  homePageV2?: boolean;
  /** On the home page, where a row says less. */
  inApplet?: boolean;
};

/** One request in a list. It leads to the request's page. */
export function MaintenanceRequestListItem({
  item,
  homePageV2 = false,
  inApplet = false,
  style,
}: MaintenanceRequestListItemProps) {
  const { t } = useTranslation('maintenance');
  const { id, title, displayStatus, statusDetails, notifications } = item;
  const isPlain = !homePageV2 && inApplet;
  const trackingId = inApplet ? 'maintenance-applet-maintenance-request' : 'maintenance-request';

  return (
    <Link href={{ pathname: '/maintenance/[id]/overview', params: { id } }} asChild>
      <ListItemV2
        role="link"
        isBodyInteractive
        title={title || t('newMaintenanceRequest')}
        titleNumberOfLines={2}
        body={statusDetails ?? ''}
        bodyNumberOfLines={4}
        layoutVariant={isPlain ? undefined : 'stacked-multi-line'}
        leadingElement={
          homePageV2
            ? () => <MaintenanceStatusIcon status={displayStatus} style={styles.status} />
            : undefined
        }
        trailingElement={inApplet ? undefined : 'chevron-right'}
        notificationBadge={(!isPlain && getNotificationCount(notifications)) || undefined}
        trackingId={isPlain ? `${trackingId}-v1` : trackingId}
        style={style}
      >
        {!isPlain && <StatusBadgeRow status={displayStatus} warnsOnly={homePageV2} />}
      </ListItemV2>
    </Link>
  );
}

/** The request's status, more exactly than its icon says it. */
function StatusBadgeRow({ status, warnsOnly }: { status: string; warnsOnly: boolean }) {
  const { t } = useTranslation('maintenance', { keyPrefix: 'statusBadges' });
  const { intent, isUnexpected } = maintenanceStatus(status);
  if (warnsOnly && !isUnexpected) return null;
  // One that the app doesn't know stands in the server's words.
  const label = t(status as 'Received', status);
  const usual = intent === 'positive' ? 'success' : intent;
  return (
    <ListItemStatusBadgeRow
      testID={warnsOnly ? 'status-badge' : undefined}
      badges={[{ label, type: warnsOnly ? 'warning' : usual }]}
    />
  );
}

const styles = StyleSheet.create((theme) => ({
  // The badges bring a margin of their own.
  status: { marginHorizontal: -theme.spacing.md },
}));
