export { PageV2WithConditionalContent as default } from '@/features/developer-tools/developer-screens';
