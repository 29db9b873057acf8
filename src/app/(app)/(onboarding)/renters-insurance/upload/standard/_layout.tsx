export { StandardUploadLayout as default } from '@/features/renters-insurance/proof/upload/standard-upload-layout';
