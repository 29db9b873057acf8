import { MessagesScreen } from '@/features/messages/inbox/messages-screen';

export default function ResideskMessagesScreen() {
  return <MessagesScreen isModal />;
}
