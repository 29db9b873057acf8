import { Card, UntrackedListItemV2 } from 'design-system';
import { StyleSheet } from 'react-native-unistyles';
import { useClient } from 'urql';
import { graphql } from '@/shared/api/graphql';
import { dateTimeFormatter } from '@/shared/localization/date-formatters';
import { useFormatter } from '@/shared/localization/use-formatter';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { useResidencyId } from '@/shared/session/session-hooks';
import {
  MaintenanceRequestNotificationFragment,
  type Notification,
} from '../use-maintenance-request';

const readMaintenanceNotifications = graphql(
  `
    mutation readMaintenanceNotifications($input: ReadMaintenanceNotificationsInput!) {
      readMaintenanceNotifications(input: $input) {
        __typename
        ... on MaintenanceRequestNotifications {
          notifications {
            ...MaintenanceRequestNotificationFragment
          }
        }
      }
    }
  `,
  [MaintenanceRequestNotificationFragment],
);

/** Tells the server, while the message can be seen. What gets lost is told at the next look. */
function useMarkRead({ id, read }: Notification) {
  const client = useClient();
  const residencyId = useResidencyId();
  useFocusEffect(() => {
    const input = { notificationIds: [id], residencyId };
    if (!read) void client.mutation(readMaintenanceNotifications, { input }).toPromise();
  }, [client, id, read, residencyId]);
}

export function MaintenanceRequestNotification({ notification }: { notification: Notification }) {
  const formatDateTime = useFormatter(dateTimeFormatter);
  useMarkRead(notification);
  const { title, message, sentAt, type } = notification;
  return (
    <Card padding="none" style={styles.card}>
      <UntrackedListItemV2
        title={title}
        body={message}
        bodyNumberOfLines={0}
        trailingSupportText={formatDateTime(sentAt)}
        leadingElement={type === 'waiting' ? 'note-outline' : 'email-outline'}
      />
    </Card>
  );
}

const styles = StyleSheet.create((theme) => ({ card: { marginBottom: theme.spacing.md } }));
