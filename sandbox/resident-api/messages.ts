/*
 * Serves a resident's inbox: conversations, their messages and the images attached to them.
 * Sending composes a message from the input, stores it and hands it to message-replies.ts, whose
 * timers change the same stored objects later. Images come first: createFileUploads records an
 * attachment and reserves its place in storage, and a message may cite it only once the upload is
 * there. Lists are cut into pages by cursors, and stored records are turned into API types only on
 * the way out.
 */
import { randomUUID } from 'node:crypto';
import type { Attachment, Conversation, Message } from '../seed/messages.ts';
import { answerAfterAMoment, nameAfterAMoment } from './message-replies.ts';
import { problem, type Context } from './context.ts';

type OfResidency = { residencyId: string };
type OfConversation = OfResidency & { conversationId: string };
type MessageInput = {
  textMessage?: { text: string } | null;
  attachmentMessage?: { text?: string | null; attachmentIds: string[] } | null;
};
type FileInput = { checksum: string; contentType: string; fileName: string };
type Paging = { first?: number; after?: string; last?: number; before?: string };

export const messages = {
  inboxConversations: ({ residencyId }: OfResidency, context: Context) => {
    // Ordered by the latest message, newest first. Times are ISO strings in one format, so
    // comparing text compares moments.
    const conversations = Object.values(context.state.conversations)
      .filter((conversation) => conversation.residencyId === residencyId)
      .sort((one, other) => lastMoment(other).localeCompare(lastMoment(one)));
    return {
      __typename: 'InboxConversations',
      hasUnread: conversations.some(({ read }) => !read),
      // A function, because the default resolver calls it with the arguments of this nested field;
      // that is how paging gets here.
      conversations: (paging: Paging) =>
        page(
          conversations,
          paging,
          (conversation) => conversationAnswer(conversation, context),
          context.state.inboxCursors === 'place' ? atPlace : ofRecord,
        ),
    };
  },

  inboxConversation: (which: OfConversation, context: Context) => {
    const conversation = find(which, context);
    return conversation ? conversationAnswer(conversation, context) : noConversation();
  },

  inboxMessages: (which: OfConversation, context: Context) => {
    const conversation = find(which, context);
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
    // The client chooses the message id, so a repeated request finds the conversation it made
    // before and gets it back, with no second conversation or reply.
    const known = Object.values(conversations).find(
      (conversation) => input.initialMessageId in conversation.messages,
    );
    if (known) return conversationAnswer(known, context);
    // Composed before anything is stored, so a message that is refused leaves no empty
    // conversation behind.
    const message = compose(input.initialMessageId, input.initialMessage, context);
    if (!message) return noContent();
    // The title stands in until nameAfterAMoment replaces it and clears titlePending.
    const conversation: Conversation = {
      id: randomUUID(),
      residencyId: input.residencyId,
      title: 'General',
      titlePending: true,
      read: true,
      streaming: false,
      messages: { [message.id]: message },
    };
    conversations[conversation.id] = conversation;
    nameAfterAMoment(conversation, message, context.state);
    // Comes before the return, since it may set streaming, which the answer copies.
    answerAfterAMoment(conversation, message, context.state);
    return conversationAnswer(conversation, context);
  },

  inboxSendMessage: (
    { input }: { input: OfConversation & { id: string; message: MessageInput } },
    context: Context,
  ) => {
    const conversation = find(input, context);
    if (!conversation) return noConversation('NotFoundProblem');
    const answer = (message: Message) => ({
      __typename: 'InboxMessageWrapper',
      message: messageAnswer(message, context),
    });
    const known = conversation.messages[input.id];
    // Sending the same id again gives the stored message and starts no further reply.
    if (known) return answer(known);
    const message = compose(input.id, input.message, context);
    if (!message) return noContent();
    conversation.messages[message.id] = message;
    answerAfterAMoment(conversation, message, context.state);
    return answer(message);
  },

  updateConversationReadStatus: ({ input }: { input: OfConversation }, context: Context) => {
    const conversation = find(input, context);
    if (conversation) conversation.read = true;
    return conversation !== undefined;
  },

  createFileUploads: (
    { input }: { input: { attachments: FileInput[] } },
    { state, origin, storage }: Context,
  ) => {
    // One file of another type refuses the whole batch, before any key is reserved; files.ts
    // judges each file separately.
    if (input.attachments.some(({ contentType }) => !contentType.startsWith('image/'))) {
      return problem('Only images can be attached.');
    }
    return {
      __typename: 'InboxFileUploads',
      fileUploads: input.attachments.map(({ checksum, contentType, fileName }) => {
        const id = randomUUID();
        const { key, signature } = storage.reserve({ id, fileName, contentType, checksum });
        const path = `/storage/${key}`;
        // Kept without the origin, which messageAnswer adds from the request that reads it. The
        // attachment is recorded before the upload; compose checks that it has arrived.
        state.attachments[id] = { id, fileName, mimeType: contentType, path };
        return {
          attachmentId: id,
          filename: fileName,
          upload: {
            url: `${origin}${path}?signature=${signature}`,
            headers: { 'Content-Type': contentType, 'Content-MD5': checksum },
          },
        };
      }),
    };
  },
};

const noConversation = (type?: string) => problem('This conversation does not exist.', type);
const noContent = () => problem('A message needs words or an uploaded image.');

function find({ conversationId, residencyId }: OfConversation, { state }: Context) {
  const conversation = state.conversations[conversationId];
  // A conversation of another home counts as missing.
  return conversation?.residencyId === residencyId ? conversation : undefined;
}

/**
 * Object.values makes a new array, so sorting leaves the state alone.
 */
const inOrder = ({ messages }: Conversation) =>
  Object.values(messages).sort((one, other) => one.createdAt.localeCompare(other.createdAt));

/**
 * The empty string sorts before any date, which puts a conversation without messages last in the
 * inbox.
 */
const lastMoment = (conversation: Conversation) => inOrder(conversation).at(-1)?.createdAt ?? '';

/** The message as the API keeps it; nothing when it would be empty or cites a missing upload. */
function compose(
  id: string,
  { textMessage, attachmentMessage }: MessageInput,
  { state, storage }: Context,
): Message | undefined {
  const message = { id, createdAt: new Date().toISOString(), from: 'resident' } as const;
  // If both kinds are given, the attachment message wins and the text message is ignored.
  if (!attachmentMessage) return textMessage?.text ? { ...message, ...textMessage } : undefined;
  const attachments: Record<string, Attachment> = {};
  for (const attachmentId of attachmentMessage.attachmentIds) {
    const attachment = state.attachments[attachmentId];
    // The storage key is the path without its prefix. One missing upload refuses the whole
    // message, not just that image.
    if (!attachment || !storage.has(attachment.path.replace('/storage/', ''))) return undefined;
    attachments[attachmentId] = attachment;
  }
  // Without an attachment this kind is refused even if it has text.
  if (Object.keys(attachments).length === 0) return undefined;
  return { ...message, text: attachmentMessage.text ?? undefined, attachments };
}

/**
 * A shallow copy, so timers that later change the title or streaming don't alter an answer already
 * made.
 */
function conversationAnswer(conversation: Conversation, context: Context) {
  const last = inOrder(conversation).at(-1);
  return {
    __typename: 'InboxConversation',
    ...conversation,
    lastMessage: last && messageAnswer(last, context),
  };
}

/**
 * The type follows from what the message holds: attachments first, then options, else plain text.
 * Empty options count too, which is how a chip message still being written keeps its type.
 */
function messageAnswer(message: Message, { origin, state }: Context) {
  const { id, createdAt, from, text, options, attachments } = message;
  const common = {
    id,
    createdAt,
    sentBy: from && { id: from === 'resident' ? state.user.id : from, role: from },
  };
  if (attachments) {
    return {
      __typename: 'InboxAttachmentMessage',
      ...common,
      text,
      attachments: Object.values(attachments).map(({ path, ...attachment }) => ({
        ...attachment,
        url: origin + path,
      })),
    };
  }
  if (options) {
    const chips = Object.entries(options).map(([value, label]) => ({ value, label }));
    return { __typename: 'InboxChipMessage', ...common, text, options: chips };
  }
  return { __typename: 'InboxTextMessage', ...common, text };
}

/** A cursor is the id of a record, or only its place. */
type Cursor = (item: { id: string }, place: number) => string;
const ofRecord: Cursor = ({ id }) => id;
/**
 * Counts from the start of the whole list, so a record's cursor changes when others move ahead of
 * it.
 */
const atPlace: Cursor = (_item, place) => `place-${place}`;

/**
 * Cuts a window from the full list, which must already be in order. Of five items, after the
 * second with first 2 gives start 2 and end 4: the third and fourth, with pages on both sides.
 */
function page<Item extends { id: string; isUnfinished?: true }>(
  all: Item[],
  { first, after, last, before }: Paging,
  answer: (item: Item) => unknown,
  cursorOf = ofRecord,
) {
  const place = (cursor?: string) =>
    all.findIndex((item, index) => cursorOf(item, index) === cursor);
  // An unknown cursor isn't an error: place gives -1, so after starts at the beginning, and before
  // is ignored.
  let start = after ? place(after) + 1 : 0;
  let end = before && place(before) >= 0 ? place(before) : all.length;
  if (typeof first === 'number') end = Math.min(end, start + first);
  // Applied to what first has left: of ten items, first 5 and last 2 give the fourth and fifth.
  if (typeof last === 'number') start = Math.max(start, end - last);
  const items = all.slice(start, end);
  // A page after an unfinished message begins with that message, so that its end arrives too.
  const unfinished = items.findIndex(({ isUnfinished }) => isUnfinished);
  // If the third of three messages is unfinished, all three are sent but the end cursor is the
  // second, so asking after it brings the third again.
  const finished = unfinished < 0 ? items : items.slice(0, unfinished);
  // Missing when the page is empty or starts with an unfinished item; the end cursor then stays at
  // the after that was given, and the client doesn't move on.
  const newest = finished.at(-1);
  return {
    nodes: items.map(answer),
    pageInfo: {
      hasPreviousPage: start > 0,
      hasNextPage: end < all.length,
      startCursor: items[0] && cursorOf(items[0], start),
      endCursor: newest ? cursorOf(newest, start + finished.length - 1) : after,
    },
  };
}
