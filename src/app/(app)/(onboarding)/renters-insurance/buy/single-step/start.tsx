export { OfferScreen as default } from '@/features/renters-insurance/purchase/single-step/offer-screen';
