export { CoveragePolicyDetails as default } from '@/features/renters-insurance/entry/live-in/coverage-policy-details';
