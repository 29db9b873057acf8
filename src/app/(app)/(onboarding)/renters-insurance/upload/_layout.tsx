export { UploadLayout as default } from '@/features/renters-insurance/proof/upload/upload-layout';
