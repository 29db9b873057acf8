import type { ResultOf } from 'gql.tada';
import { graphql } from '@/shared/api/graphql';

/** Messages a page. */
export const MESSAGE_FETCH_LIMIT = 15;
/** Conversations a page of the inbox. */
export const CONVERSATION_FETCH_LIMIT = 10;

// GraphQL allows one field name only one type, and `text` may be null in some kinds of message: so those have
// an alias.
export const InboxMessagesConnectionFragment = graphql(`
  fragment InboxMessagesConnectionFragment on InboxMessageConnection {
    __typename
    nodes {
      __typename
      id
      createdAt
      sentBy {
        __typename
        id
        role
      }
      ... on InboxTextMessage {
        text
      }
      ... on InboxChipMessage {
        chipText: text
        options {
          label
          value
        }
      }
      ... on InboxAttachmentMessage {
        textAttachment: text
        attachments {
          id
          fileName
          mimeType
          url
          blurHash
        }
      }
    }
    pageInfo {
      __typename
      hasPreviousPage
      startCursor
      endCursor
    }
  }
`);

/** The newest page of a conversation, or with `before` an older one. */
export const messagesQuery = graphql(
  `
    query getMessages($residencyId: ID!, $conversationId: ID!, $last: Int, $before: String) {
      inboxMessages(residencyId: $residencyId, conversationId: $conversationId) {
        __typename
        ... on InboxMessages {
          streaming
          messages(last: $last, before: $before) {
            ...InboxMessagesConnectionFragment
          }
        }
        ... on Problem {
          message
        }
      }
    }
  `,
  [InboxMessagesConnectionFragment],
);

/** What has been written since `after`. */
export const pollNewMessagesQuery = graphql(
  `
    query pollNewMessages($residencyId: ID!, $conversationId: ID!, $first: Int, $after: String) {
      inboxMessages(residencyId: $residencyId, conversationId: $conversationId) {
        __typename
        ... on InboxMessages {
          streaming
          messages(first: $first, after: $after) {
            ...InboxMessagesConnectionFragment
          }
        }
        ... on Problem {
          message
        }
      }
    }
  `,
  [InboxMessagesConnectionFragment],
);

export const sendMessage = graphql(`
  mutation sendMessage($input: InboxSendMessageInput!) {
    inboxSendMessage(input: $input) {
      __typename
      ... on InboxMessageWrapper {
        message {
          __typename
          id
          createdAt
          sentBy {
            __typename
            id
            role
          }
          ... on InboxTextMessage {
            text
          }
          ... on InboxAttachmentMessage {
            textAttachment: text
            attachments {
              id
              fileName
              mimeType
              url
              blurHash
            }
          }
        }
      }
      ... on NotFoundProblem {
        errorMessage: message
      }
      ... on GenericProblem {
        errorMessage: message
      }
    }
  }
`);

export const createConversation = graphql(`
  mutation createConversation($input: CreateConversationInput!) {
    createConversation(input: $input) {
      __typename
      ... on InboxConversation {
        id
        title
      }
      ... on GenericProblem {
        message
      }
    }
  }
`);

export const ConversationListItemFragment = graphql(`
  fragment ConversationListItemFragment on InboxConversation {
    id
    title
    read
    lastMessage {
      __typename
      id
      createdAt
      sentBy {
        id
        role
      }
      ... on InboxTextMessage {
        text
      }
      ... on InboxAttachmentMessage {
        textAttachment: text
        attachments {
          id
          fileName
          mimeType
          url
        }
      }
    }
  }
`);

export const GetConversations = graphql(
  `
    query getConversations($residencyId: ID!, $first: Int, $after: String) {
      inboxConversations(residencyId: $residencyId) {
        __typename
        ... on InboxConversations {
          hasUnread
          conversations(first: $first, after: $after) {
            nodes {
              __typename
              id
              ...ConversationListItemFragment
            }
            pageInfo {
              hasNextPage
              hasPreviousPage
              endCursor
            }
          }
        }
        ... on GenericProblem {
          message
        }
      }
    }
  `,
  [ConversationListItemFragment],
);

export const updateReadStatusMutation = graphql(`
  mutation updateConversationReadStatus($input: UpdateConversationReadStatusInput!) {
    updateConversationReadStatus(input: $input)
  }
`);

/** The title of a conversation, which the server makes after the first message. */
export const inboxConversationQuery = graphql(`
  query getConversation($residencyId: ID!, $conversationId: ID!) {
    inboxConversation(residencyId: $residencyId, conversationId: $conversationId) {
      __typename
      ... on InboxConversation {
        id
        title
        titlePending
      }
      ... on GenericProblem {
        message
      }
    }
  }
`);

/** Reserves a place in the file storage for each attachment. */
export const requestFileUploadsMutation = graphql(`
  mutation requestFileUploads($residencyId: ID!, $attachments: [InboxFileUploadInput!]!) {
    createFileUploads(input: { residencyId: $residencyId, attachments: $attachments }) {
      __typename
      ... on InboxFileUploads {
        fileUploads {
          attachmentId
          filename
          upload {
            url
            headers
          }
        }
      }
      ... on GenericProblem {
        message
      }
    }
  }
`);

export type InboxConversations = Extract<
  ResultOf<typeof GetConversations>['inboxConversations'],
  { __typename: 'InboxConversations' }
>;
export type InboxMessages = Extract<
  ResultOf<typeof messagesQuery>['inboxMessages'],
  { __typename: 'InboxMessages' }
>;
export type InboxMessage = NonNullable<InboxMessages['messages']['nodes'][number]>;
export type ConversationListItem = ResultOf<typeof ConversationListItemFragment>;
export type LastMessage = NonNullable<ConversationListItem['lastMessage']>;
