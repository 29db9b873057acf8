export { PageV2WithScrollViewKeyboard as default } from '@/features/developer-tools/developer-screens';
