import { useWhen } from '@/shared/hooks/use-when';
import { useParcels, useSendOnce } from '@/shared/outbox/use-send-once';
import type { SelectedImage } from '../attachments/selected-image';
import type { InboxMessage } from '../documents';
import { isNewConvo, NEW_CONVERSATION_ID } from '../inbox-message';
import {
  messageSending,
  writeMessage,
  type CreatedConversation,
  type OutgoingMessage,
} from './outgoing-message';

/** A message that the history doesn't hold: on its way, or not sent. */
export type UnsentMessage = OutgoingMessage & { hasFailed: boolean };

type SendMessageOptions = {
  conversationId: string;
  messages: readonly InboxMessage[];
  fetchNewMessages: () => Promise<unknown>;
  onCreated: (conversation: CreatedConversation) => void;
};

/** Sends the messages of a conversation, one at a time, and holds those that couldn't be sent. */
export function useSendMessage({
  conversationId,
  messages,
  fetchNewMessages,
  onCreated,
}: SendMessageOptions) {
  const { send, retry, moveTo, discard, isSending, parcels } = useSendOnce(messageSending, {
    subject: conversationId,
    onArrived: (created) => {
      // Tells at once whether the concierge has begun to answer.
      if (!created || !isNewConvo(conversationId)) return void fetchNewMessages();
      // Messages that have failed before go on in the conversation that this one has begun.
      moveTo(created.id, (message) => ({ ...message, conversationId: created.id }));
      return onCreated(created);
    },
  });

  const isKnown = (id: string) => messages.some((message) => message.id === id);
  const { parcels: beginnings } = useParcels(messageSending, NEW_CONVERSATION_ID);
  const arrivedLate = [...parcels, ...beginnings].find(
    ({ id, status }) => status === 'failed' && isKnown(id),
  )?.id;
  useWhen(arrivedLate, discard);

  return {
    /** Gives false while another is on its way: then the caller keeps what it has. */
    handleSend: (text: string, images: readonly SelectedImage[]) => {
      const message = writeMessage(conversationId, text, images);
      return message !== undefined && send(message, message.id);
    },
    /** One at a time may begin the conversation: the others go on in it. */
    handleRetry: (id: string) => {
      if (!isNewConvo(conversationId) || !isSending) retry(id);
    },
    discard,
    isSending,
    unsentMessages: parcels
      .filter(({ id }) => !isKnown(id))
      .map(({ content, status }): UnsentMessage => ({
        ...content,
        hasFailed: status === 'failed',
      })),
  };
}

/**
 * What the inbox shows of a conversation beside the server's messages: one that has failed, or the first on
 * its way.
 */
export function useUnsentMessage(conversationId: string): UnsentMessage | undefined {
  const { parcels } = useParcels(messageSending, conversationId);
  const waiting =
    parcels.find(({ status }) => status === 'failed') ??
    parcels.find(({ status }) => status === 'sending' && isNewConvo(conversationId));
  return waiting && { ...waiting.content, hasFailed: waiting.status === 'failed' };
}
