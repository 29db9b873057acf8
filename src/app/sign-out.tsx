export { SignOut as default } from '@/features/sign-in/sign-out-route';
