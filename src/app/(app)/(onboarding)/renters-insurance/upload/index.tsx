export { UploadEntryScreen as default } from '@/features/renters-insurance/proof/upload/upload-layout';
