export { EditCoveragePlan as default } from '@/features/renters-insurance/purchase/single-step/edit-coverage-plan';
