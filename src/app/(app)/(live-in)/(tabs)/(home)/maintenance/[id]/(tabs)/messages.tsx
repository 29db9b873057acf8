export { MessagesScreen as default } from '@/features/maintenance/request/messages-screen';
