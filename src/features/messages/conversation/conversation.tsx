import {
  ChatEventMarker,
  ChatMessage,
  ChatTextField,
  Progress,
  Snackbar,
  type Rating,
} from 'design-system';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useTrackCustomEvent } from '@/shared/analytics/use-track-custom-event';
import { useFocusedInterval } from '@/shared/hooks/use-focused-interval';
import { useIsLasting } from '@/shared/hooks/use-is-lasting';
import { authActor } from '@/shared/session/auth-actor';
import { isAuthenticatedSelector } from '@/shared/session/selectors';
import { useResidencyId } from '@/shared/session/session-hooks';
import { SelectedImagesPreviews } from '../attachments/selected-images-previews';
import type { SelectedImage } from '../attachments/selected-image';
import { moveImages } from '../attachments/selected-images';
import { useAttachmentUpload } from '../attachments/use-attachment-upload';
import { ChatList, useChatList } from '@/shared/chat-list/chat-list';
import { isNewConvo } from '../inbox-message';
import { readDraft, useDraftId, useDraftMessage, writeDraft } from '../use-draft-message';
import { AttachmentControl } from './attachment-control';
import { ConversationEmptyState } from './conversation-empty-state';
import {
  anchorOf,
  conversationItems,
  isAwaitingConcierge,
  type ConversationItem,
} from './conversation-items';
import { ConversationMessage, UnsentMessage } from './conversation-message';
import { computeAllMessageGroupings } from './message-groupings';
import { MessageResponseChips } from './message-response-chips';
import { useConciergeWatchdog } from './use-concierge-watchdog';
import { useFormatSenderLabel } from './use-format-sender-label';
import { useIsConciergeEnabled } from './use-is-concierge-enabled';
import { useIsConciergeSlow } from './use-is-concierge-slow';
import { useMessageHistory } from './use-message-history';
import { useReadReceipts } from './use-read-receipts';
import { useScheduleTimeout } from './use-schedule-timeout';
import type { CreatedConversation } from './outgoing-message';
import { useSendMessage } from './use-send-message';

export const MESSAGE_CHARACTER_LIMIT = 800;

type ConversationProps = {
  id: string;
  /** The first message of a new conversation has made it a real one. */
  onCreated: (conversation: CreatedConversation) => void;
};

/** The messages of a conversation over the field for the next one. */
export function Conversation({ id, onCreated }: ConversationProps) {
  const { t } = useTranslation('messages', { keyPrefix: 'conversationPage' });
  const residencyId = useResidencyId();
  const isNewConversation = isNewConvo(id);
  const schedule = useScheduleTimeout();
  const chat = useChatList();
  const senders = useFormatSenderLabel(residencyId);

  const draftId = useDraftId(id);
  const { saveDraft, clearDraft } = useDraftMessage(draftId);
  const [text, setText] = useState(() => readDraft(draftId));
  const [anchorMessageId, setAnchorMessageId] = useState<string>();
  const attachments = useAttachmentUpload({ residencyId, conversationId: id, draftId });
  const { selectedImages, fileValidationError } = attachments;

  const history = useMessageHistory(id);
  const { messages, hasOlderMessages, fetchNewMessages } = history;
  const lastMessage = messages.at(-1);
  const outgoing = useSendMessage({
    conversationId: id,
    messages,
    fetchNewMessages,
    onCreated,
  });
  const { isSending, unsentMessages } = outgoing;
  const isSendingForAWhile = useIsLasting(isSending, 400);

  useKeepDraft(draftId, text);

  useFocusedInterval({
    callback: useCallback(() => {
      if (!isSending) void fetchNewMessages();
    }, [isSending, fetchNewMessages]),
    disabled: isNewConversation,
  });
  useReadReceipts({ residencyId, conversationId: id, lastMessage });

  const isConciergeEnabled = useIsConciergeEnabled();
  const { isStreaming } = history;
  const isAwaiting = isAwaitingConcierge({
    messages,
    unsentMessages,
    isStreaming,
    isConciergeEnabled,
  });
  const isConciergeSlow = useIsConciergeSlow(isAwaiting, messages);
  useConciergeWatchdog({
    isAwaitingConcierge: isAwaiting,
    lastMessage,
    conversationId: id,
    residencyId,
  });

  const { ratings, rate } = useRatings();

  if (history.isLoading) {
    return (
      <View testID="loading-progress" style={styles.loading}>
        <Progress type="circular" indeterminate />
      </View>
    );
  }

  const send = (textToSend: string, images: readonly SelectedImage[]) => {
    attachments.clearFileValidationError();
    const optimisticMessageId = outgoing.handleSend(textToSend, images);
    if (!optimisticMessageId) return false;
    setAnchorMessageId(optimisticMessageId);
    schedule(() => void chat.scrollToEnd({ animated: true, closeKeyboard: true }), 400);
    return true;
  };
  const sendComposed = () => {
    if (!send(text, selectedImages)) return;
    setText('');
    clearDraft();
    for (const image of selectedImages) attachments.handleRemoveImage(image.id);
  };

  // The oldest message shows only once the page before it has loaded: until then nobody knows whether it has
  // a date above it, and the list would jump when that goes.
  const first = hasOlderMessages ? 1 : 0;
  const items = conversationItems(messages.slice(first), unsentMessages, isAwaiting);
  const showEmptyState = isNewConversation && items.length === 0;
  const canSend = text.trim() !== '' || attachments.hasSuccessfulUploads;
  const isTooSoon = isSending || (isAwaiting && !isConciergeSlow);
  const options = lastMessage?.__typename === 'InboxChipMessage' ? lastMessage.options : [];
  const groupings = computeAllMessageGroupings(messages);
  // Not simply the last one: the manager may write while the concierge is still answering.
  const newestOfConcierge = messages
    .filter(({ sentBy }) => sentBy.role !== 'property_manager')
    .at(-1);

  const renderItem = ({ item, index }: { item: ConversationItem; index: number }) => {
    if (item.__typename === 'streaming') {
      return (
        <>
          <ChatMessage loading messageRole="ai" />
          {isConciergeSlow && !history.isOutOfReach && (
            <ChatEventMarker>{t('conciergeSlow')}</ChatEventMarker>
          )}
        </>
      );
    }
    if (item.__typename === 'pending') {
      return <UnsentMessage message={item.message} onRetry={() => outgoing.handleRetry(item.id)} />;
    }
    return (
      <ConversationMessage
        item={item}
        previousMessageDate={messages[first + index - 1]?.createdAt}
        grouping={groupings[first + index]}
        senders={senders}
        isUnfinished={isStreaming && item === newestOfConcierge}
        rating={ratings[item.id] ?? null}
        onRateMessage={rate}
      />
    );
  };

  return (
    <View style={styles.body}>
      {showEmptyState ? (
        <ConversationEmptyState />
      ) : (
        <ChatList
          chat={chat}
          items={items}
          keyExtractor={({ id: itemId }) => itemId}
          renderItem={renderItem}
          extraData={renderItem}
          {...anchorOf(items, anchorMessageId)}
          onStartReached={history.loadMoreMessages}
        />
      )}
      {isSendingForAWhile && (
        <View style={styles.sending}>
          <Progress indeterminate aria-label={t('sendingMessageAriaLabel')} />
        </View>
      )}
      <ChatTextField
        {...chat.composerProps}
        trackingId="conversation-chat-text-input"
        style={styles.composer}
        value={text}
        onChangeText={(next) => {
          setText(next);
          saveDraft(next);
        }}
        onSend={sendComposed}
        disableSendButton={attachments.hasUploadingImages || !canSend || isTooSoon}
        maxLength={MESSAGE_CHARACTER_LIMIT}
        placeholder={t(
          showEmptyState
            ? 'chatTextFieldPlaceholder.emptyState'
            : 'chatTextFieldPlaceholder.placeholder',
        )}
        attachmentIcon={
          <AttachmentControl attachments={attachments} isSending={isSendingForAWhile} />
        }
        renderAbove={
          options.length > 0 ? (
            <MessageResponseChips
              options={options}
              isDisabled={isSending}
              onSelect={(_value, label) => void send(label, [])}
            />
          ) : undefined
        }
      >
        {selectedImages.length > 0 && (
          <SelectedImagesPreviews
            images={selectedImages}
            onRemove={attachments.handleRemoveImage}
            onUnreadable={attachments.handleUnreadableImage}
          />
        )}
      </ChatTextField>
      <Snackbar
        visible={fileValidationError !== ''}
        text={fileValidationError}
        type="error"
        showCloseIcon
        onDismiss={attachments.clearFileValidationError}
        wrapperStyle={chat.aboveComposerStyle}
      />
    </View>
  );
}

/** The draft waits for the resident, whatever takes the screen away, and follows into a new conversation. */
function useKeepDraft(draftId: string, text: string) {
  const latest = useRef(text);
  useEffect(() => {
    latest.current = text;
  });
  const writtenAs = useRef(draftId);
  useEffect(() => {
    const former = writtenAs.current;
    if (former !== draftId) {
      // The first message has made the conversation.
      writtenAs.current = draftId;
      writeDraft(former, '');
      writeDraft(draftId, latest.current);
      moveImages(former, draftId);
    }
    return () => {
      // With the last letters, which `saveDraft` was about to write. After a sign-out nothing is written.
      if (isAuthenticatedSelector(authActor.getSnapshot())) writeDraft(draftId, latest.current);
    };
  }, [draftId]);
}

/** How the resident likes the concierge's answers. Only the fact is reported, and nothing is kept. */
function useRatings() {
  const { trackCustomEvent } = useTrackCustomEvent();
  const [ratings, setRatings] = useState<Record<string, Rating>>({});
  const rate = (messageId: string, rating: Rating) => {
    setRatings((known) => ({ ...known, [messageId]: rating }));
    trackCustomEvent({
      customEventName: 'ai_response_rated',
      chatMessageUuid: messageId,
      userAction: rating ? 'checked' : 'unchecked',
    });
  };
  return { ratings, rate };
}

const styles = StyleSheet.create((theme) => ({
  body: { flex: 1, backgroundColor: theme.colors.containerLowest },
  loading: {
    flex: 1,
    alignItems: 'center',
    paddingTop: theme.spacing.lg,
    backgroundColor: theme.colors.containerLowest,
  },
  sending: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    backgroundColor: theme.colors.containerLowest,
  },
  composer: { position: 'absolute', bottom: 0, left: 0, right: 0 },
}));
