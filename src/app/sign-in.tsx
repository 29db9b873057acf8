export { SignInRoute as default } from '@/features/sign-in/sign-in-route';
