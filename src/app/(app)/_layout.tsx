export { AppLayout as default } from '@/features/shell/app-layout';

export const unstable_settings = { initialRouteName: '(live-in)' };
