export { LeaseIncludedScreen as default } from '@/features/renters-insurance/entry/lease-included-screen';
