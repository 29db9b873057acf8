export { CoverageDateRoute as default } from '@/features/renters-insurance/purchase/wizard/steps/coverage-date';
