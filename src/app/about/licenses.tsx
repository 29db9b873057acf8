export { AboutLicensesScreen as default } from '@/features/account/about/about-licenses-screen';
