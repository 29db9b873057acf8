export { PageWithConditionalContent as default } from '@/features/developer-tools/developer-screens';
