export { ModalV2WithLazyListRefresh as default } from '@/features/developer-tools/developer-screens';
