export { StackedModalsV2Layout as default } from '@/features/developer-tools/developer-screens';
