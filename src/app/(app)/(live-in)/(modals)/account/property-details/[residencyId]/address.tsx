export { MailingAddressScreen as default } from '@/features/account/property-details/address/mailing-address-screen';
