export { ModalShellV2ExampleLayout as default } from '@/features/developer-tools/developer-screens';

export const unstable_settings = { anchor: 'index' };
