export { ModalShellV2ExampleDetails as default } from '@/features/developer-tools/developer-screens';
