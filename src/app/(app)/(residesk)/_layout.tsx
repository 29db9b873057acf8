export { ResideskLayout as default } from '@/features/shell/group-layouts';

export const unstable_settings = { anchor: 'webview' };
