export { DocumentsIndex as default } from '@/features/onboarding/documents/documents-index';
