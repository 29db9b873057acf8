export { LiveInLayout as default } from '@/features/shell/live-in/live-in-layout';

export const unstable_settings = { anchor: '(tabs)' };
