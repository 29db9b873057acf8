export { PageV2WithHeader as default } from '@/features/developer-tools/developer-screens';
