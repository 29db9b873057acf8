export { LicensesScreen as default } from '@/features/account/policies/licenses-screen';
