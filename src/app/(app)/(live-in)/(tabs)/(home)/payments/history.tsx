export { History as default } from '@/features/payments/history/history-screen';
