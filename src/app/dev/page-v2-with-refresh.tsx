export { PageV2WithRefresh as default } from '@/features/developer-tools/developer-screens';
