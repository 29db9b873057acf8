export { InvalidDocumentRoute as default } from '@/features/renters-insurance/proof/upload/invalid-document-screen';
