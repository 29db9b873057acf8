export { PageV2WithLazyListKeyboard as default } from '@/features/developer-tools/developer-screens';
