export { PageV2WithList as default } from '@/features/developer-tools/developer-screens';
