export { CoveragePolicyDetails as default } from '@/features/renters-insurance/live-in/coverage-policy-details';
