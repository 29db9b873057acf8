export { InstructionsRoute as default } from '@/features/renters-insurance/proof/upload/instructions-screen';
