import { ConversationScreen } from '@/features/messages/conversation/conversation-screen';

export default function OnboardingConversationScreen() {
  return <ConversationScreen isModal />;
}
