export { OverviewScreen as default } from '@/features/maintenance/request/overview-screen';
