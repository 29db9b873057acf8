export { TopTabsLayout as default } from '@/features/maintenance/lists/top-tabs-layout';
