import { initializeLocalization } from '@/shared/localization/i18n';
import type { LastMessage } from './documents';
import { messagePreview } from './inbox-message';
import { en } from './texts/en';

beforeAll(() => initializeLocalization({ messages: { en: () => en, es: () => en } }));

const common = { id: 'm', createdAt: '2026-01-01', sentBy: { id: 'r', role: 'resident' } } as const;
const attachment = { id: 'a', fileName: 'a.jpg', mimeType: 'image/jpeg', url: 'https://a' };
const withAttachments = (textAttachment: string | null, count: number): LastMessage => ({
  ...common,
  __typename: 'InboxAttachmentMessage',
  textAttachment,
  attachments: Array.from({ length: count }, () => attachment),
});

it.each<[string, LastMessage]>([
  ['Hello', { ...common, __typename: 'InboxTextMessage', text: 'Hello' }],
  ['', { ...common, __typename: 'InboxChipMessage' }],
  ['Look', withAttachments('Look', 2)],
  ['Attachments: 1 Photo', withAttachments(null, 1)],
  ['Attachments: 3 Photos', withAttachments('', 3)],
  ['', withAttachments(null, 0)],
])('previews as "%s"', (preview, message) => expect(messagePreview(message)).toBe(preview));
