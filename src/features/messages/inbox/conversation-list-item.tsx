import { ListItemV2, StatusBadge } from 'design-system';
import { Link } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { dateTimeFormatter } from '@/shared/localization/date-formatters';
import { useFormatter } from '@/shared/localization/use-formatter';
import { useSharedRoute } from '@/shared/navigation/route-group';
import type { ConversationListItem as Conversation } from '../documents';
import { useUnsentMessage } from '../conversation/use-send-message';
import { messagePreview, previewOf } from '../inbox-message';
import { useDraftMessage } from '../use-draft-message';

/**
 * One conversation of the inbox. What the resident has begun to write, or what couldn't be sent, stands in
 * for an old message.
 */
export function ConversationListItem({
  item: { id, title, read, lastMessage },
}: {
  item: Conversation;
}) {
  const { t } = useTranslation('messages');
  const formatDateTime = useFormatter(dateTimeFormatter);
  const formatMessage = useFormatter(messagePreview);
  const formatUnsent = useFormatter(previewOf);
  const conversationRoute = useSharedRoute('conversation');
  const draft = useDraftMessage(id).draft.trim();
  const waiting = useUnsentMessage(id);
  // The server may have it before its answer is here.
  const unsent = waiting?.id === lastMessage?.id ? undefined : waiting;
  const own = unsent ? formatUnsent(unsent.text, unsent.pendingImages.length) : draft;

  return (
    <Link href={conversationRoute({ conversationId: id, title })} asChild>
      <ListItemV2
        layoutVariant="stacked-multi-line"
        title={title}
        body={own && read ? own : lastMessage ? formatMessage(lastMessage) : ''}
        bodyNumberOfLines={2}
        role="link"
        isBodyInteractive
        notificationBadge={read ? undefined : ''}
        trailingSupportText={lastMessage ? formatDateTime(lastMessage.createdAt) : undefined}
        trackingId="messages-list-item"
        style={styles.row}
      >
        {unsent?.hasFailed && (
          <StatusBadge
            type="error"
            label={t('conversationPage.sendMessageFailed')}
            style={styles.badge}
          />
        )}
        {draft !== '' && !unsent && (
          <StatusBadge label={t('messagesPage.draftBadge')} style={styles.badge} />
        )}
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
