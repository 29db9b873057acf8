import type { OptimisticMutationResolver, UpdateResolver } from '@urql/exchange-graphcache';
import type { ResultOf, VariablesOf } from 'gql.tada';
import type { CacheEntries } from '@/shared/api/cache-entries';
import { graphql } from '@/shared/api/graphql';
import {
  addOwnMessage,
  conversationLastMessageResolver,
  messagesResolver,
  messagesUpdate,
} from './cached-history';
import {
  conversationsResolver,
  conversationsUpdate,
  moveConversationToTop,
  readInboxOrder,
} from './cached-inbox';
import {
  MESSAGE_FETCH_LIMIT,
  messagesQuery,
  type createConversation,
  type InboxMessage,
  type sendMessage,
  type updateReadStatusMutation,
} from './documents';
import { createOptimisticMessage, type OptimisticAttachment } from './optimistic-message';

// Each update runs twice: on the expected result as soon as the mutation is sent, in a layer that goes
// with the answer, and then on the answer.

type AttachmentVariables = { optimisticAttachments?: OptimisticAttachment[] };

const sendMessageOptimistic: OptimisticMutationResolver<VariablesOf<typeof sendMessage>> = (
  { input: { id, residencyId, message } },
  _cache,
  { variables },
) => {
  const { attachmentMessage, textMessage } = message;
  if (!attachmentMessage && !textMessage) {
    throw new Error('Invalid message type: neither textMessage nor attachmentMessage present');
  }
  const { optimisticAttachments = [] } = variables as AttachmentVariables;
  return {
    __typename: 'InboxMessageWrapper',
    message: createOptimisticMessage({
      messageId: id,
      text: attachmentMessage ? attachmentMessage.text : textMessage?.text,
      optimisticAttachments,
      residencyId,
      isAttachmentMessage: Boolean(attachmentMessage),
    }),
  };
};

const sendMessageUpdate: UpdateResolver<
  ResultOf<typeof sendMessage>,
  VariablesOf<typeof sendMessage>
> = ({ inboxSendMessage }, { input }, cache, { optimistic }) => {
  if (inboxSendMessage?.__typename !== 'InboxMessageWrapper') return;
  addOwnMessage(cache, input, cache.keyOfEntity(inboxSendMessage.message), !optimistic);
  moveConversationToTop(cache, input.residencyId, input.conversationId);
};

const createConversationOptimistic: OptimisticMutationResolver = () => ({
  __typename: 'InboxConversation',
  id: 'new',
  title: '',
});

const firstPageWith = (message: InboxMessage): ResultOf<typeof messagesQuery> => ({
  inboxMessages: {
    __typename: 'InboxMessages',
    streaming: false,
    messages: {
      __typename: 'InboxMessageConnection',
      nodes: [message],
      pageInfo: {
        __typename: 'PageInfo',
        hasPreviousPage: false,
        startCursor: null,
        endCursor: null,
      },
    },
  },
});

const createConversationUpdate: UpdateResolver<
  ResultOf<typeof createConversation>,
  VariablesOf<typeof createConversation>
> = ({ createConversation: conversation }, { input }, cache, { variables, optimistic }) => {
  if (conversation?.__typename !== 'InboxConversation') return;
  const { residencyId, initialMessageId, initialMessage } = input;
  const { attachmentMessage, textMessage } = initialMessage;
  const { optimisticAttachments = [] } = variables as AttachmentVariables;
  const variablesOfPage = {
    residencyId,
    conversationId: conversation.id,
    last: MESSAGE_FETCH_LIMIT,
  };
  cache.updateQuery({ query: messagesQuery, variables: variablesOfPage }, (data) => {
    const isKnown =
      data?.inboxMessages.__typename === 'InboxMessages' &&
      data.inboxMessages.messages.nodes.some((message) => message?.id === initialMessageId);
    return isKnown
      ? data
      : firstPageWith(
          createOptimisticMessage({
            messageId: initialMessageId,
            text: textMessage?.text ?? attachmentMessage?.text,
            optimisticAttachments,
            residencyId,
            isAttachmentMessage: Boolean(attachmentMessage),
          }),
        );
  });

  if (optimistic) return;
  cache.writeFragment(readMark, { ...conversation, read: true });
  moveConversationToTop(cache, residencyId, conversation.id);
};

const readMark = graphql(`
  fragment ConversationReadMark on InboxConversation {
    __typename
    id
    read
  }
`);
const unreadQuery = graphql(`
  query getInboxUnread($residencyId: ID!) {
    inboxConversations(residencyId: $residencyId) {
      __typename
      ... on InboxConversations {
        hasUnread
      }
    }
  }
`);

const updateConversationReadStatusOptimistic: OptimisticMutationResolver = () => true;

const updateConversationReadStatusUpdate: UpdateResolver<
  ResultOf<typeof updateReadStatusMutation>,
  VariablesOf<typeof updateReadStatusMutation>
> = ({ updateConversationReadStatus: isRead }, { input }, cache) => {
  if (!isRead) return;
  const { conversationId: id, residencyId } = input;
  cache.writeFragment(readMark, { __typename: 'InboxConversation', id, read: true });

  const inbox = cache.resolve('Query', 'inboxConversations', { residencyId });
  if (typeof inbox !== 'string') return;
  const hasUnread = readInboxOrder(cache, inbox).some(
    (conversation) => cache.resolve(conversation, 'read') !== true,
  );
  cache.updateQuery({ query: unreadQuery, variables: { residencyId } }, (data) =>
    data?.inboxConversations.__typename === 'InboxConversations'
      ? { inboxConversations: { ...data.inboxConversations, hasUnread } }
      : data,
  );
};

export const messagesCache: CacheEntries = {
  resolvers: {
    InboxMessages: { messages: messagesResolver },
    InboxConversations: { conversations: conversationsResolver },
    InboxConversation: { lastMessage: conversationLastMessageResolver },
  },
  optimistic: {
    inboxSendMessage: sendMessageOptimistic as OptimisticMutationResolver,
    createConversation: createConversationOptimistic,
    updateConversationReadStatus: updateConversationReadStatusOptimistic,
  },
  updates: {
    inboxSendMessage: sendMessageUpdate as UpdateResolver,
    createConversation: createConversationUpdate as UpdateResolver,
    updateConversationReadStatus: updateConversationReadStatusUpdate as UpdateResolver,
  },
  fieldUpdates: {
    InboxMessages: { messages: messagesUpdate },
    InboxConversations: { conversations: conversationsUpdate },
  },
};
