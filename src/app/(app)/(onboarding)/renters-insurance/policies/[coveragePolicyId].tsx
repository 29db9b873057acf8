export { PolicyDetailsScreen as default } from '@/features/renters-insurance/entry/live-in/coverage-policy-details';
