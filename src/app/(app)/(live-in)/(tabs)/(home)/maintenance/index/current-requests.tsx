export { CurrentRequestsScreen as default } from '@/features/maintenance/lists/maintenance-requests-list';
