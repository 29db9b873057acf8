import { ListItemV2, StatusBadge } from 'design-system';
import { Link } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { dateTimeFormatter } from '@/shared/localization/date-formatters';
import { useFormatter } from '@/shared/localization/use-formatter';
import { useSharedRoute } from '@/shared/navigation/route-group';
import type { ConversationListItem as Conversation } from '../documents';
import { messagePreview } from '../inbox-message';
import { useDraftMessage } from '../use-draft-message';

/** One conversation of the inbox. What the resident has begun to write stands in for a message they have read. */
export function ConversationListItem({
  item: { id, title, read, lastMessage },
}: {
  item: Conversation;
}) {
  const { t } = useTranslation('messages', { keyPrefix: 'messagesPage' });
  const formatDateTime = useFormatter(dateTimeFormatter);
  const formatMessage = useFormatter(messagePreview);
  const conversationRoute = useSharedRoute('conversation');
  const { draft } = useDraftMessage(id);

  return (
    <Link href={conversationRoute({ conversationId: id, title })} asChild>
      <ListItemV2
        layoutVariant="stacked-multi-line"
        title={title}
        body={draft && read ? draft : lastMessage ? formatMessage(lastMessage) : ''}
        bodyNumberOfLines={2}
        role="link"
        isBodyInteractive
        notificationBadge={read ? undefined : ''}
        trailingSupportText={lastMessage ? formatDateTime(lastMessage.createdAt) : undefined}
        trackingId="messages-list-item"
        style={styles.row}
      >
        {draft !== '' && <StatusBadge label={t('draftBadge')} style={styles.badge} />}
      </ListItemV2>
    </Link>
  );
}

const styles = StyleSheet.create((theme) => ({
  row: {
    // The time stands in the line of the title, however much follows under it.
    alignItems: 'baseline',
    paddingHorizontal: theme.spacing.md,
    paddingVertical: theme.spacing.sm,
  },
  badge: { alignSelf: 'flex-start', marginTop: theme.spacing.xs },
}));
