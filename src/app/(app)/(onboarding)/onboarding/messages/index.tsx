import { MessagesScreen } from '@/features/messages/inbox/messages-screen';

export default function OnboardingMessagesScreen() {
  return <MessagesScreen isModal />;
}
