import { ConversationScreen } from '@/features/messages/conversation/conversation-screen';

export default function ResideskConversationScreen() {
  return <ConversationScreen isModal />;
}
