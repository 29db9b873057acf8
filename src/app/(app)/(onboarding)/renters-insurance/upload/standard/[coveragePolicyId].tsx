export { UploadScanResult as default } from '@/features/renters-insurance/proof/result/upload-scan-result';
