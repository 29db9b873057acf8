export { TopTabsLayout as default } from '@/features/maintenance/request/top-tabs-layout';
