export { MessagesScreen as default } from '@/features/messages/inbox/messages-screen';
