export { MessagesScreen as default } from '@/features/messages/inbox/messages-screen';
export { FullScreenError as ErrorBoundary } from '@/shared/errors/full-screen-error';
