import { ConversationScreen } from '@/features/messages/conversation/conversation-screen';

export { FullScreenError as ErrorBoundary } from '@/shared/errors/full-screen-error';

export default function ResideskConversationScreen() {
  return <ConversationScreen isModal />;
}
