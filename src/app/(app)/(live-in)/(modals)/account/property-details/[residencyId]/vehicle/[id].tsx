export { VehicleScreen as default } from '@/features/account/property-details/vehicles/vehicle-screen';
