export { PageV2Examples as default } from '@/features/developer-tools/developer-screens';
