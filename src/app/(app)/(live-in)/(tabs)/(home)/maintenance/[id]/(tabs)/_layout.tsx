export { TopTabsLayout as default } from '@/features/maintenance/request/top-tabs-layout';

// Also where an error page has stood in the page's place.
export const unstable_settings = { anchor: 'overview' };
