export { StackedModalsV2 as default } from '@/features/developer-tools/developer-screens';
