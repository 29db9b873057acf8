export { UploadFeedbackScreen as default } from '@/features/renters-insurance/proof/result/upload-feedback-screen';
