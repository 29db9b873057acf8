export { ConversationScreen as default } from '@/features/messages/conversation/conversation-screen';
