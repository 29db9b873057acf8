export { EmergencyContactScreen as default } from '@/features/account/property-details/emergency-contact/emergency-contact-screen';
