import {
  ChatEventMarker,
  ChatMessage,
  ChatMessageError,
  ChatMessageRating,
  type Rating,
} from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { dateFormatter, messageTimestampFormatter } from '@/shared/localization/date-formatters';
import { useFormatter } from '@/shared/localization/use-formatter';
import { useOpenUrl } from '@/shared/navigation/use-open-url';
import { onReconnect } from '@/shared/platform/connection';
import type { InboxMessage } from '../documents';
import {
  isAttachmentMessage,
  isImage,
  isTextMessage,
  messageRoleMapping,
  type Role,
} from '../inbox-message';
import { isOnSameDay, type MessageGrouping } from './message-groupings';
import type { useFormatSenderLabel } from './use-format-sender-label';
import type { UnsentMessage as Message } from './use-send-message';

type ConversationMessageProps = {
  item: InboxMessage;
  /** When the message before it was written. */
  previousMessageDate?: string;
  grouping?: MessageGrouping;
  senders: ReturnType<typeof useFormatSenderLabel>;
  rating: Rating;
  onRateMessage: (messageId: string, rating: Rating) => void;
};

/** A message of the history, under its day when it is the first of that day. */
export function ConversationMessage({
  item,
  previousMessageDate,
  grouping,
  senders,
  rating,
  onRateMessage,
}: ConversationMessageProps) {
  const { t } = useTranslation('messages', { keyPrefix: 'conversationPage.rating' });
  const formatDate = useFormatter(dateFormatter);
  const formatTimestamp = useFormatter(messageTimestampFormatter);
  const { id, createdAt, sentBy } = item;
  const { openUrl } = useOpenUrl();
  const text = textOf(item);
  const attachments = isAttachmentMessage(item) ? item.attachments.filter(({ url }) => url) : [];
  const images = attachments.filter(isImage).map(({ url, fileName, blurHash }) => ({
    uri: url,
    accessibilityLabel: fileName,
    // Until the server has a picture, the phone's own copy is shown.
    isLoading: !url.startsWith('http'),
    placeholder: blurHash ?? undefined,
    onMayLoad: onReconnect,
  }));
  const files = attachments
    .filter((attachment) => !isImage(attachment))
    .map(({ url, fileName }) => ({
      name: fileName,
      onOpen: () => openUrl(url, { prependWithBase: false }),
    }));
  // An automatic message names nobody, and a newer server somebody else: both stand on the left.
  const role = sentBy?.role as Role;
  const sender = senders.formatSenderLabel(role);
  const isRated = role === 'ai_agent' && !isAttachmentMessage(item);
  // A kind of message that this version of the app doesn't know has none.
  const hasBubble = isAttachmentMessage(item) ? text || attachments.length > 0 : text !== undefined;

  return (
    <>
      {!(previousMessageDate && isOnSameDay(createdAt, previousMessageDate)) && (
        // Written anew with each message that comes in: after midnight, "Today" is another day.
        <ChatEventMarker testID="message-date-separator">{formatDate(createdAt)}</ChatEventMarker>
      )}
      {hasBubble && (
        <View testID="chat-message-wrapper">
          <ChatMessage
            testID={images.length > 0 ? 'chat-message-image' : 'chat-message'}
            messageRole={messageRoleMapping[role]}
            senderLabel={grouping?.showHeader ? sender : undefined}
            spokenSender={sender}
            timestamp={grouping?.shouldShowTimestamp ? formatTimestamp(createdAt) : undefined}
            {...senders.getPmAvatarProps(role, grouping?.lastMessageFromCurrentSender ?? false)}
            images={images}
            files={files}
            ratingActions={
              isRated ? (
                <ChatMessageRating
                  activeRating={rating}
                  onRatingChange={(next) => onRateMessage(id, next)}
                  positiveTooltip={t('goodResponse')}
                  negativeTooltip={t('badResponse')}
                />
              ) : undefined
            }
          >
            {text}
          </ChatMessage>
        </View>
      )}
    </>
  );
}

function textOf(message: InboxMessage) {
  if (isTextMessage(message)) return message.text;
  return isAttachmentMessage(message) ? message.textAttachment : message.chipText;
}

type UnsentMessageProps = { message: Message; onRetry: () => void; onEdit: () => void };

/** A message on its way; one that was not sent can be sent again, or taken back into the field. */
export function UnsentMessage({ message, onRetry, onEdit }: UnsentMessageProps) {
  const { text, pendingImages, hasFailed } = message;
  const images = pendingImages.map(({ uri, copy = uri, fileName }) => ({
    uri: copy,
    accessibilityLabel: fileName,
  }));
  const { t } = useTranslation('messages', { keyPrefix: 'conversationPage' });
  return (
    <View testID="chat-message-wrapper">
      <ChatMessage
        testID={images.length > 0 ? 'chat-message-image' : 'chat-message'}
        messageRole="user"
        spokenSender={t('senderRole.resident')}
        images={images}
        error={
          hasFailed ? (
            <ChatMessageError
              message={t('sendMessageFailed')}
              retryMessage={t('tryAgain')}
              onRetry={onRetry}
              editMessage={t('edit')}
              onEdit={onEdit}
            />
          ) : undefined
        }
      >
        {text}
      </ChatMessage>
    </View>
  );
}
