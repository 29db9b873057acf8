export { PropertyDetailsScreen as default } from '@/features/account/property-details/property-details-screen';
