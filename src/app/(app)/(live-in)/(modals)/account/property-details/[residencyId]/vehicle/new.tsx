export { VehicleCreateScreen as default } from '@/features/account/property-details/vehicles/vehicle-create-screen';
