import { useEffect } from 'react';
import { useParcels, useSendOnce } from '@/shared/outbox/use-send-once';
import type { SelectedImage } from '../attachments/selected-image';
import type { InboxMessage } from '../documents';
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
  const { send, retry, discard, isSending, parcels } = useSendOnce(messageSending, {
    subject: conversationId,
    onArrived: (created) => {
      if (created) onCreated(created);
      // Tells at once whether the concierge has begun to answer.
      else void fetchNewMessages();
    },
  });

  const isKnown = (id: string) => messages.some((message) => message.id === id);
  const arrivedLate = parcels.find(({ id, status }) => status === 'failed' && isKnown(id))?.id;
  useEffect(() => {
    if (arrivedLate) discard(arrivedLate);
  }, [arrivedLate, discard]);

  return {
    /** Gives the message's id. None while another is on its way: then the caller keeps what it has. */
    handleSend: (text: string, images: readonly SelectedImage[]) => {
      const message = writeMessage(conversationId, text, images);
      return message && send(message, message.id) ? message.id : undefined;
    },
    handleRetry: retry,
    isSending,
    unsentMessages: parcels
      .filter(({ id }) => !isKnown(id))
      .map(({ content, status }): UnsentMessage => ({
        ...content,
        hasFailed: status === 'failed',
      })),
  };
}

/** What couldn't be sent in a conversation, for its row in the inbox. */
export const useUnsentText = (conversationId: string) =>
  useParcels(messageSending, conversationId).parcels.find(({ status }) => status === 'failed')
    ?.content.text ?? '';
