export { ConversationScreen as default } from '@/features/messages/conversation/conversation-screen';
export { FullScreenError as ErrorBoundary } from '@/shared/errors/full-screen-error';
