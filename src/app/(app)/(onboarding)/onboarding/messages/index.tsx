import { MessagesScreen } from '@/features/messages/inbox/messages-screen';

export { FullScreenError as ErrorBoundary } from '@/shared/errors/full-screen-error';

export default function OnboardingMessagesScreen() {
  return <MessagesScreen isModal />;
}
