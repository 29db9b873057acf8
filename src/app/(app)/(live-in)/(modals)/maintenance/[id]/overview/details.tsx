export { MaintenanceRequestOverviewDetailsScreen as default } from '@/features/maintenance/details/maintenance-request-overview-details-screen';
