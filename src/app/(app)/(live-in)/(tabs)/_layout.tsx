export { LiveInTabsLayout as default } from '@/features/shell/live-in/live-in-tabs-layout';

export const unstable_settings = { anchor: '(home)' };
