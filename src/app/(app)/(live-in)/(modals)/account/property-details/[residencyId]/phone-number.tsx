export { PhoneNumberScreen as default } from '@/features/account/property-details/phone-number/phone-number-screen';
