export { MockClientSettings as default } from '@/features/developer-tools/developer-screens';
