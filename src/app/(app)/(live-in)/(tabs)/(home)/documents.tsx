export { DocumentsRoute as default } from '@/features/documents/documents-screen';
