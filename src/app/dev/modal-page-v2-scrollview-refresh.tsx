export { ModalV2WithScrollViewRefresh as default } from '@/features/developer-tools/developer-screens';
