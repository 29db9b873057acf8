import { randomUUID } from 'node:crypto';
import type { Conversation, Message } from '../seed/messages.ts';
import { problem, type Context } from './root-fields.ts';

type OfResidency = { residencyId: string };
type OfConversation = OfResidency & { conversationId: string };
type MessageInput = {
  textMessage?: { text: string } | null;
  attachmentMessage?: { text?: string | null; attachmentIds: string[] } | null;
};
type Paging = { first?: number; after?: string; last?: number; before?: string };

export const messages = {
  inboxConversations: ({ residencyId }: OfResidency, context: Context) => {
    const conversations = Object.values(context.state.conversations)
      .filter((conversation) => conversation.residencyId === residencyId)
      .sort((one, other) => lastMoment(other).localeCompare(lastMoment(one)));
    return {
      __typename: 'InboxConversations',
      hasUnread: conversations.some(({ read }) => !read),
      conversations: (paging: Paging) =>
        page(conversations, paging, (conversation) => conversationAnswer(conversation, context)),
    };
  },

  inboxConversation: ({ conversationId }: OfConversation, context: Context) => {
    const conversation = context.state.conversations[conversationId];
    return conversation ? conversationAnswer(conversation, context) : noConversation();
  },

  inboxMessages: ({ conversationId }: OfConversation, context: Context) => {
    const conversation = context.state.conversations[conversationId];
    if (!conversation) return noConversation('NotFoundProblem');
    return {
      __typename: 'InboxMessages',
      streaming: conversation.streaming,
      messages: (paging: Paging) =>
        page(inOrder(conversation), paging, (message) => messageAnswer(message, context)),
    };
  },

  createConversation: (
    { input }: { input: OfResidency & { initialMessageId: string; initialMessage: MessageInput } },
    context: Context,
  ) => {
    const { conversations } = context.state;
    const known = Object.values(conversations).find(
      (conversation) => input.initialMessageId in conversation.messages,
    );
    if (known) return conversationAnswer(known, context);
    const conversation: Conversation = {
      id: randomUUID(),
      residencyId: input.residencyId,
      title: 'General',
      titlePending: true,
      read: true,
      streaming: false,
      messages: {},
    };
    const message = store(conversation, input.initialMessageId, input.initialMessage, context);
    if (!message) return problem('A message needs words or an attachment.');
    conversations[conversation.id] = conversation;
    return conversationAnswer(conversation, context);
  },

  inboxSendMessage: (
    { input }: { input: OfConversation & { id: string; message: MessageInput } },
    context: Context,
  ) => {
    const conversation = context.state.conversations[input.conversationId];
    if (!conversation) return noConversation('NotFoundProblem');
    const message =
      conversation.messages[input.id] ?? store(conversation, input.id, input.message, context);
    if (!message) return problem('A message needs words or an attachment.');
    return { __typename: 'InboxMessageWrapper', message: messageAnswer(message, context) };
  },

  updateConversationReadStatus: ({ input }: { input: OfConversation }, { state }: Context) => {
    const conversation = state.conversations[input.conversationId];
    if (!conversation) return false;
    conversation.read = true;
    return true;
  },
};

const noConversation = (type?: string) => problem('This conversation does not exist.', type);

const inOrder = ({ messages }: Conversation) =>
  Object.values(messages).sort((one, other) => one.createdAt.localeCompare(other.createdAt));

const lastMoment = (conversation: Conversation) => inOrder(conversation).at(-1)?.createdAt ?? '';

function store(
  conversation: Conversation,
  id: string,
  { textMessage, attachmentMessage }: MessageInput,
  { state }: Context,
): Message | undefined {
  const attachments = (attachmentMessage?.attachmentIds ?? []).flatMap(
    (attachmentId) => state.attachments[attachmentId] ?? [],
  );
  const text = textMessage?.text ?? attachmentMessage?.text ?? undefined;
  if (!text && attachments.length === 0) return undefined;
  const message: Message = {
    id,
    createdAt: new Date().toISOString(),
    from: 'resident',
    ...(text && { text }),
    ...(attachments.length > 0 && {
      attachments: Object.fromEntries(attachments.map((attachment) => [attachment.id, attachment])),
    }),
  };
  conversation.messages[id] = message;
  return message;
}

const conversationAnswer = (conversation: Conversation, context: Context) => {
  const last = inOrder(conversation).at(-1);
  return {
    __typename: 'InboxConversation',
    ...conversation,
    lastMessage: last && messageAnswer(last, context),
  };
};

const messageAnswer = (message: Message, { origin, state }: Context) => ({
  __typename: message.attachments
    ? 'InboxAttachmentMessage'
    : message.options
      ? 'InboxChipMessage'
      : 'InboxTextMessage',
  id: message.id,
  createdAt: message.createdAt,
  sentBy: {
    id: message.from === 'resident' ? state.user.id : message.from,
    role: message.from,
  },
  text: message.text,
  options: Object.entries(message.options ?? {}).map(([value, label]) => ({ value, label })),
  attachments: Object.values(message.attachments ?? {}).map(({ path, ...attachment }) => ({
    ...attachment,
    url: origin + path,
  })),
});

/** A page of a list whose cursors are the ids of its records. */
function page<Record extends { id: string }>(
  all: Record[],
  { first, after, last, before }: Paging,
  answer: (record: Record) => unknown,
) {
  const place = (cursor?: string) => all.findIndex(({ id }) => id === cursor);
  let start = after ? place(after) + 1 : 0;
  let end = before && place(before) >= 0 ? place(before) : all.length;
  if (typeof first === 'number') end = Math.min(end, start + first);
  if (typeof last === 'number') start = Math.max(start, end - last);
  const records = all.slice(start, end);
  return {
    nodes: records.map(answer),
    pageInfo: {
      hasPreviousPage: start > 0,
      hasNextPage: end < all.length,
      startCursor: records[0]?.id,
      endCursor: records.at(-1)?.id,
    },
  };
}
