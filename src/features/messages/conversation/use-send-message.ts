import { randomUUID } from 'expo-crypto';
import { useEffect, useRef, useState } from 'react';
import { useClient, type Client } from 'urql';
import { answeredInTime } from '../answered-in-time';
import type { SelectedImage } from '../attachments/selected-image';
import {
  CONVERSATION_FETCH_LIMIT,
  createConversation,
  GetConversations,
  MESSAGE_FETCH_LIMIT,
  messagesQuery,
  sendMessage,
  type InboxMessage,
} from '../documents';
import { messagesOf } from '../inbox-message';
import { readDraft, writeDraft } from '../use-draft-message';
import { processMessageInput, toPendingImages, type OutgoingMessage } from './outgoing-message';

export type CreatedConversation = { id: string; title: string };
export type FailedMessage = OutgoingMessage & {
  /** The connection broke before the answer: the message may have arrived. */
  isUncertain: boolean;
};

type SendMessageOptions = {
  residencyId: string;
  conversationId: string;
  isNewConversation: boolean;
  messages: readonly InboxMessage[];
  fetchNewMessages: () => Promise<InboxMessage[]>;
  onCreated: (conversation: CreatedConversation) => void;
};

/**
 * Sends one message at a time, and holds the last one that failed. Its id is made here, so that the
 * server knows a message that comes again, and so does this screen when the history brings it.
 */
export function useSendMessage({
  residencyId,
  conversationId,
  isNewConversation,
  messages,
  fetchNewMessages,
  onCreated,
}: SendMessageOptions) {
  const client = useClient();
  const [isSending, setIsSending] = useState(false);
  const [held, setHeld] = useState<FailedMessage | null>(null);
  // Two presses come faster than a render.
  const isBusy = useRef(false);
  const isOnScreen = useRef(true);
  useEffect(() => {
    isOnScreen.current = true;
    return () => void (isOnScreen.current = false);
  }, []);

  const send = async ({ retryPayload }: OutgoingMessage): Promise<'sent' | 'failed' | 'unsure'> => {
    const { optimisticAttachments } = retryPayload;
    if (retryPayload.type === 'send') {
      // The cache reads the pictures of the phone. The document doesn't declare them.
      const variables = { input: retryPayload.input, optimisticAttachments };
      const { data, error } = await client
        .mutation(sendMessage, variables, answeredInTime)
        .toPromise();
      if (!error && data?.inboxSendMessage.__typename === 'InboxMessageWrapper') return 'sent';
      return error?.networkError ? 'unsure' : 'failed';
    }
    const variables = { input: retryPayload.createInput, optimisticAttachments };
    const { data, error } = await client
      .mutation(createConversation, variables, answeredInTime)
      .toPromise();
    const conversation = data?.createConversation;
    if (error || conversation?.__typename !== 'InboxConversation') {
      return error?.networkError ? 'unsure' : 'failed';
    }
    onCreated(conversation);
    return 'sent';
  };

  /** After a broken connection: whether the message is there all the same. */
  const hasArrived = async ({ id, retryPayload }: OutgoingMessage) => {
    if (retryPayload.type === 'send') {
      return (await fetchNewMessages()).some((message) => message.id === id);
    }
    const conversation = await findCreatedConversation(client, residencyId, id);
    if (conversation) onCreated(conversation);
    return conversation !== undefined;
  };

  const attempt = async (message: OutgoingMessage) => {
    isBusy.current = true;
    setIsSending(true);
    setHeld(null);
    let outcome = await send(message);
    // Tells at once whether the concierge has begun to answer.
    if (outcome === 'sent') void fetchNewMessages();
    if (outcome === 'unsure') {
      setHeld({ ...message, isUncertain: true });
      if (await hasArrived(message)) outcome = 'sent';
    }
    const hasFailed = outcome !== 'sent';
    setHeld(hasFailed ? { ...message, isUncertain: false } : null);
    setIsSending(false);
    isBusy.current = false;
    if (hasFailed && !isOnScreen.current) keepAsDraft(message);
  };

  /** Gives the message's id. None while another is on its way: then the caller keeps what it has. */
  const handleSend = (text: string, images: readonly SelectedImage[]) => {
    if (isBusy.current) return undefined;
    const id = randomUUID();
    const input = processMessageInput(text, images);
    const { textContent, attachmentIds, optimisticAttachments, message } = input;
    if (isNewConversation && !textContent && attachmentIds.length === 0) return undefined;
    void attempt({
      id,
      text: textContent || null,
      pendingImages: toPendingImages(images),
      retryPayload: isNewConversation
        ? {
            type: 'create',
            createInput: { residencyId, initialMessageId: id, initialMessage: message },
            optimisticAttachments,
          }
        : {
            type: 'send',
            input: { id, conversationId, residencyId, message },
            optimisticAttachments,
          },
    });
    return id;
  };

  // The history may bring it later still, from a server that was slow.
  const failure = held && messages.some(({ id }) => id === held.id) ? null : held;
  return {
    handleSend,
    handleRetry: () => {
      if (failure && !isBusy.current) void attempt(failure);
    },
    isSending,
    /** What couldn't be sent, or for a moment may not have been. */
    failedMessage: failure,
  };
}

/** For a resident who has left: what an existing conversation couldn't send is found there again. */
export function keepAsDraft({ text, retryPayload }: OutgoingMessage) {
  if (!text || retryPayload.type !== 'send') return;
  const { conversationId } = retryPayload.input;
  if (!readDraft(conversationId)) writeDraft(conversationId, text);
}

/** The conversation that began with this message, with its history ready to be shown. */
async function findCreatedConversation(client: Client, residencyId: string, messageId: string) {
  const fresh = { requestPolicy: 'network-only', ...answeredInTime } as const;
  const { data } = await client
    .query(GetConversations, { residencyId, first: CONVERSATION_FETCH_LIMIT }, fresh)
    .toPromise();
  if (data?.inboxConversations.__typename !== 'InboxConversations') return undefined;
  // It is one of the newest, but others may have got a message since, and it an answer.
  for (const conversation of data.inboxConversations.conversations.nodes.slice(0, 3)) {
    if (!conversation) continue;
    const page = { residencyId, conversationId: conversation.id, last: MESSAGE_FETCH_LIMIT };
    const { data: history } = await client.query(messagesQuery, page, fresh).toPromise();
    const isWanted = messagesOf(history?.inboxMessages).some(({ id }) => id === messageId);
    if (isWanted) return conversation;
  }
  return undefined;
}
