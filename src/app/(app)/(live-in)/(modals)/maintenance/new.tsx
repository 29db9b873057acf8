export { NewMaintenanceRequestScreen as default } from '@/features/maintenance/new-request/new-maintenance-request-screen';
