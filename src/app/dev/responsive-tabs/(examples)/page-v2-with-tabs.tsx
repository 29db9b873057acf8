export { PageV2WithTabs as default } from '@/features/developer-tools/developer-screens';
