export { PolicySummaryRoute as default } from '@/features/renters-insurance/purchase/edit/policy-summary';
