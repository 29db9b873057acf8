export { ModalShellV2ExampleIndex as default } from '@/features/developer-tools/developer-screens';
