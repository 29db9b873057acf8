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
  onCreated: (conversation: CreatedConversation) => void;
};

/** Sends the messages of a conversation, one at a time, and holds those that couldn't be sent. */
export function useSendMessage({ conversationId, messages, onCreated }: SendMessageOptions) {
  const { send, retry, moveTo, discard, isSending, parcels } = useSendOnce(messageSending, {
    subject: conversationId,
    onArrived: (created) => {
      if (!created || !isNewConvo(conversationId)) return;
      // Messages that have failed before go on in the conversation that this one has begun.
      moveTo(created.id, (message) => ({ ...message, conversationId: created.id }));
      onCreated(created);
    },
  });

  const isKnown = (id: string) => messages.some((message) => message.id === id);
  const { parcels: beginnings } = useParcels(messageSending, NEW_CONVERSATION_ID);
  const arrivedLate = [...parcels, ...beginnings].find(
    ({ id, status }) => status === 'failed' && isKnown(id),
  )?.id;
  useWhen(arrivedLate, discard);

  return {
    /** Gives the message's id, and none while another is on its way: then the caller keeps what it has. */
    handleSend: (text: string, images: readonly SelectedImage[]) => {
      const message = writeMessage(conversationId, text, images);
      return message && send(message, message.id) ? message.id : undefined;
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
