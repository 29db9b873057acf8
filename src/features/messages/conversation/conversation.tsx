/*
 * Joins the history of a conversation, the messages still being sent and the draft into one page.
 * History and unsent messages together decide whether the concierge is awaited, and all of it goes
 * down to the list and the composer. What the resident writes or taps comes back up through send,
 * answer and edit, which keep the anchor, the draft and the unsent messages in step. While the
 * conversation is new, its id changes once the first message has created it.
 */
import { Progress } from 'design-system';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useChatList } from '@/shared/chat-list/chat-list';
import { useFocusedInterval } from '@/shared/hooks/use-focused-interval';
import { useTimeout } from '@/shared/hooks/use-timeout';
import { OutdatedNotice } from '@/shared/page/outdated-notice';
import { useResidencyId } from '@/shared/session/session-hooks';
import type { SelectedImage } from '../attachments/selected-image';
import { useAttachmentUpload } from '../attachments/use-attachment-upload';
import { isNewConvo } from '../inbox-message';
import { moveDraft, takeBack, useDraftId } from '../use-draft-message';
import { Composer } from './composer';
import { ConversationEmptyState } from './conversation-empty-state';
import { MessageList } from './message-list';
import type { CreatedConversation } from './outgoing-message';
import { useConcierge } from './use-concierge';
import { useMessageHistory } from './use-message-history';
import { useReadReceipts } from './use-read-receipts';
import { useSendMessage, type UnsentMessage } from './use-send-message';

type ConversationProps = {
  id: string;
  /** The first message of a new conversation has made it a real one. */
  onCreated: (conversation: CreatedConversation) => void;
};

/** The messages of a conversation over the field for the next one. */
export function Conversation({ id, onCreated }: ConversationProps) {
  const { t } = useTranslation('messages', { keyPrefix: 'conversationPage' });
  const about = { conversationId: id, residencyId: useResidencyId() };
  const isNewConversation = isNewConvo(id);
  // One handle for the list, the empty state, the composer and the scrolling below, so that they
  // act on the same list.
  const chat = useChatList();
  /** The message that was sent last from here. */
  const [anchorMessageId, setAnchorMessageId] = useState<string>();

  const draftId = useDraftId(id);
  const attachments = useAttachmentUpload({ ...about, draftId });

  const history = useMessageHistory(id);
  const { messages, isStreaming, fetchNewMessages } = history;
  const lastMessage = messages.at(-1);
  const outgoing = useSendMessage({
    conversationId: id,
    messages,
    // The draft moves first: onCreated changes the id, and the next render asks useDraftId for the
    // draft of the new one.
    onCreated: (conversation) => {
      moveDraft(draftId, conversation.id);
      onCreated(conversation);
    },
  });
  const { isSending, unsentMessages } = outgoing;
  const isAwaitingConcierge = useConcierge({ ...about, messages, unsentMessages, isStreaming });

  // Rests for a new conversation and during a send; it goes on once the id is a real one and
  // nothing is being sent.
  useFocusedInterval({
    callback: fetchNewMessages,
    disabled: isNewConversation || isSending,
  });
  useReadReceipts(about, messages);

  // Tells whether a message was made. Without one the anchor stays where it was, and answer keeps
  // its failed messages.
  const send = (text: string, images: readonly SelectedImage[]) => {
    attachments.clearFileValidationError();
    const messageId = outgoing.handleSend(text, images);
    if (messageId) setAnchorMessageId(messageId);
    return messageId !== undefined;
  };
  const scrollToEnd = () => chat.scrollToEnd({ animated: true, closeKeyboard: true });
  // By then the list has it.
  useTimeout(scrollToEnd, anchorMessageId ? 400 : undefined, anchorMessageId);

  const edit = (message: UnsentMessage) => {
    takeBack(draftId, message);
    outgoing.discard(message.id);
    void attachments.handleRetry();
    // The discarded message leaves the list. Its id would no longer be found there, and anchorOf
    // would take the last item; undefined gives index 0 without an offset.
    setAnchorMessageId(undefined);
  };
  // Only the newest message of the history offers answers. Unsent messages don't count here, so
  // the options stay while an answer has failed.
  const options = lastMessage?.__typename === 'InboxChipMessage' ? lastMessage.options : [];
  /** Takes the place of an answer to the same question that couldn't be sent. */
  const answer = (text: string) => {
    // With the options "Yes" and "No" and a failed "Yes", tapping "Yes" retries that message under
    // its own id. Tapping "No" sends a new one and discards "Yes", but only if send has made a
    // message. A failed message with other words is left alone.
    const failed = unsentMessages.filter(
      (old) => old.hasFailed && options.some(({ label }) => label === old.text),
    );
    const same = failed.find((old) => old.text === text);
    if (same) outgoing.handleRetry(same.id);
    else if (send(text, [])) failed.forEach((old) => outgoing.discard(old.id));
  };

  // Stands below all the hooks, since React needs the same ones in each render.
  if (history.isLoading) {
    return (
      <View testID="loading-progress" style={styles.loading}>
        <Progress type="circular" indeterminate />
      </View>
    );
  }
  // An unsent first message counts too: when it fails, the list with its retry shows instead of
  // the empty state.
  const isFirstMessage = isNewConversation && messages.length + unsentMessages.length === 0;
  return (
    <View style={styles.body}>
      <OutdatedNotice isInPage />
      {isFirstMessage ? (
        <ConversationEmptyState chat={chat} />
      ) : (
        <MessageList
          {...{ chat, history, unsentMessages, isAwaitingConcierge, anchorMessageId }}
          onRetry={outgoing.handleRetry}
          onEdit={edit}
        />
      )}
      {isSending && (
        <View style={styles.sending}>
          <Progress indeterminate aria-label={t('sendingMessageAriaLabel')} />
        </View>
      )}
      <Composer
        {...{ chat, draftId, attachments, options, isFirstMessage, isSending, isAwaitingConcierge }}
        onSend={send}
        onAnswer={answer}
      />
    </View>
  );
}

/**
 * The progress bar lies over the top of the page, so the list doesn't move when sending starts or
 * ends.
 */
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
}));
