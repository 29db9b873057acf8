export { StackedModalsV2Child as default } from '@/features/developer-tools/developer-screens';
