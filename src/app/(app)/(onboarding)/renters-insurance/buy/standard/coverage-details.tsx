export { CoverageDetailsRoute as default } from '@/features/renters-insurance/purchase/wizard/steps/coverage-details';
