export { AdditionalOccupantsCoveredRoute as default } from '@/features/renters-insurance/purchase/wizard/steps/additional-occupants-covered';
