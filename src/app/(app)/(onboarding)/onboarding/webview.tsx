export { WebViewRoute as default } from '@/features/onboarding/portal/web-view-route';
