import type { MessageRole } from 'design-system';
import type { ResultOf } from 'gql.tada';
import { i18n } from '@/shared/localization/i18n';
import type { InboxMessage, LastMessage, messagesQuery } from './documents';

type Message = InboxMessage | LastMessage;
type OfType<Type> = Extract<Message, { __typename: Type }>;

/** The title of a conversation until the server has made its real one. */
export const DYNAMIC_SUBJECT_DEFAULT = 'General';

/** The id of a conversation that the resident is about to start. The server never sees it. */
export const NEW_CONVERSATION_ID = 'new';

export const isNewConvo = (conversationId: string) => conversationId === NEW_CONVERSATION_ID;

export const isTextMessage = (message: Message): message is OfType<'InboxTextMessage'> =>
  message.__typename === 'InboxTextMessage';

export const isAttachmentMessage = (
  message: Message,
): message is OfType<'InboxAttachmentMessage'> => message.__typename === 'InboxAttachmentMessage';

/** What an answer holds of a conversation, oldest first. */
export const messagesOf = (
  answer: ResultOf<typeof messagesQuery>['inboxMessages'] | undefined,
): InboxMessage[] =>
  answer?.__typename === 'InboxMessages'
    ? answer.messages.nodes.filter((message) => message !== null)
    : [];

export const isImage = ({ mimeType }: { mimeType: string | null }) =>
  mimeType?.startsWith('image/') ?? false;

/** One line that stands for a message in the inbox. */
export function messagePreview(message: Message): string {
  if (isTextMessage(message)) return message.text;
  if (!isAttachmentMessage(message)) return '';
  const { textAttachment, attachments } = message;
  if (textAttachment || attachments.length === 0) return textAttachment ?? '';
  return i18n.t('messages:messagesPage.attachmentPreview', { count: attachments.length });
}

export type Role = NonNullable<InboxMessage['sentBy']>['role'];

/** How the chat draws each sender. */
export const messageRoleMapping = {
  resident: 'user',
  property_manager: 'pm',
  ai_agent: 'ai',
} as const satisfies Record<Role, MessageRole>;
