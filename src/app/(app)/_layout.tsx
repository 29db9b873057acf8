export { AppLayout as default } from '@/features/shell/app-layout';

export const unstable_settings = { anchor: '(live-in)' };
