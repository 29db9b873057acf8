export { CancelScreen as default } from '@/features/maintenance/cancel/cancel-screen';
