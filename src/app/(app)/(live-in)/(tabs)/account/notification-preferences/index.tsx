export { NotificationPreferencesRoute as default } from '@/features/account/notifications/notification-preferences-screen';
