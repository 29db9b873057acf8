import type { ResidentName } from '../state.ts';
import { homes } from './homes.ts';

export type MessagesState = {
  conversations: Record<string, Conversation>;
  /** Files that were announced for messages, by attachment id. */
  attachments: Record<string, Attachment>;
};

export type Conversation = {
  id: string;
  residencyId: string;
  title: string;
  titlePending: boolean;
  read: boolean;
  /** The AI concierge is still writing. */
  streaming: boolean;
  messages: Record<string, Message>;
};

export type Message = {
  id: string;
  createdAt: string;
  from: 'resident' | 'property_manager' | 'ai_agent';
  text?: string;
  /** Reply chips: what is written on each, by its key. */
  options?: Record<string, string>;
  attachments?: Record<string, Attachment>;
};

export type Attachment = {
  id: string;
  fileName: string;
  mimeType: string;
  /** Its path at the stand-in servers. */
  path: string;
  blurHash?: string;
};

export const seedMessages = (name: ResidentName, now: Date): MessagesState => ({
  attachments: {},
  conversations: Object.assign(
    {},
    ...homes(name).map(({ id }) => conversationsOf(`residency-${id}`, id, now)),
  ),
});

const minute = 60_000;

function conversationsOf(residencyId: string, home: string, now: Date) {
  const conversations: Record<string, Conversation> = {};
  for (let index = 0; index < 25; index += 1) {
    const id = `conversation-${home}-${index + 1}`;
    const messages: Record<string, Message> = {};
    const count = index === 1 ? 60 : 3;
    for (let place = 0; place < count; place += 1) {
      const messageId = `message-${home}-${index + 1}-${place + 1}`;
      messages[messageId] = {
        id: messageId,
        createdAt: new Date(
          now.getTime() - (index * 1440 + (count - place) * 7) * minute,
        ).toISOString(),
        from: (['resident', 'ai_agent', 'property_manager'] as const)[place % 3] ?? 'resident',
        text: `Message ${place + 1}`,
      };
    }
    conversations[id] = {
      id,
      residencyId,
      title: `Conversation ${index + 1}`,
      titlePending: false,
      read: index > 0,
      streaming: false,
      messages,
    };
  }
  return conversations;
}
