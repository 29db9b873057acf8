import { randomUUID } from 'expo-crypto';
import { askServer } from '@/shared/api/ask-server';
import { isProblem, ProblemError } from '@/shared/api/read-answer';
import { withTimeLimit } from '@/shared/api/time-limit';
import { forLooking, sendMutation, type Api, type Sending } from '@/shared/outbox/sending';
import type { SelectedImage } from '../attachments/selected-image';
import {
  CONVERSATION_FETCH_LIMIT,
  createConversation,
  GetConversations,
  MESSAGE_FETCH_LIMIT,
  messagesQuery,
  sendMessage,
} from '../documents';
import { isNewConvo, messagesOf } from '../inbox-message';
import { createOptimisticAttachments } from '../optimistic-message';

/** A message as it was written, with all that it takes to send exactly the same one again. */
export type OutgoingMessage = {
  /** Made here, so that the server knows a message that comes again, and so does the history. */
  id: string;
  conversationId: string;
  text: string | null;
  pendingImages: readonly SelectedImage[];
  attachmentIds: string[];
};

export type CreatedConversation = { id: string; title: string };

/** None when there is nothing to send. */
export function writeMessage(
  conversationId: string,
  text: string,
  images: readonly SelectedImage[],
): OutgoingMessage | undefined {
  const attachmentIds = images.flatMap(({ fileUpload }) => fileUpload?.attachmentId || []);
  if (!text.trim() && attachmentIds.length === 0) return undefined;
  return {
    id: randomUUID(),
    conversationId,
    text: text.trim() || null,
    pendingImages: images,
    attachmentIds,
  };
}

const inputOf = ({ text, attachmentIds }: OutgoingMessage) =>
  attachmentIds.length > 0
    ? { attachmentMessage: { text, attachmentIds } }
    : { textMessage: { text: text ?? '' } };

/** A message to an existing conversation, or the first one of a new one, which then comes back. */
export const messageSending: Sending<OutgoingMessage, CreatedConversation | null> = {
  name: 'message',
  isRepeatable: true,
  isOneOfMany: true,

  async send(message, api) {
    const { residencyId } = api;
    const { id, conversationId, pendingImages } = message;
    // The cache reads the pictures of the phone. The documents don't declare them.
    const optimisticAttachments = createOptimisticAttachments(pendingImages);
    if (isNewConvo(conversationId)) {
      const input = { residencyId, initialMessageId: id, initialMessage: inputOf(message) };
      const variables = { input, optimisticAttachments } as { input: typeof input };
      return sendMutation(api, createConversation, variables, 'InboxConversation');
    }
    const input = { id, conversationId, residencyId, message: inputOf(message) };
    const variables = { input, optimisticAttachments } as { input: typeof input };
    const outcome = await sendMutation(api, sendMessage, variables, 'InboxMessageWrapper');
    return outcome.is === 'arrived' ? { is: 'arrived', answer: null } : outcome;
  },

  // Where the message began a conversation, that takes several requests.
  find: (message, api) => withTimeLimit(() => findMessage(message, api), forLooking.timeLimitMs),
};

async function findMessage({ id, conversationId }: OutgoingMessage, api: Api) {
  if (isNewConvo(conversationId)) return findCreatedConversation(id, api);
  return (await isInHistory(id, conversationId, api)) ? null : undefined;
}

async function isInHistory(id: string, conversationId: string, { client, residencyId }: Api) {
  const page = { residencyId, conversationId, last: MESSAGE_FETCH_LIMIT };
  const { inboxMessages } = await askServer(client, messagesQuery, page, forLooking);
  if (isProblem(inboxMessages)) throw new ProblemError(inboxMessages);
  return messagesOf(inboxMessages).some((message) => message.id === id);
}

/** The conversation that began with this message, with its history ready to be shown. */
async function findCreatedConversation(id: string, api: Api) {
  const page = { residencyId: api.residencyId, first: CONVERSATION_FETCH_LIMIT };
  const { inboxConversations } = await askServer(api.client, GetConversations, page, forLooking);
  if (inboxConversations.__typename !== 'InboxConversations') throw new Error('No inbox');
  // It is among the newest three: meanwhile others may have got a message.
  const newest = inboxConversations.conversations.nodes.slice(0, 3).filter((node) => node !== null);
  const isThere = await Promise.all(newest.map((node) => isInHistory(id, node.id, api)));
  return newest[isThere.indexOf(true)];
}
