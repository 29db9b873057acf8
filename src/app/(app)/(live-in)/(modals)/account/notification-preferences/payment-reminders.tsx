export { PaymentRemindersRoute as default } from '@/features/account/notifications/payment-reminders-screen';
