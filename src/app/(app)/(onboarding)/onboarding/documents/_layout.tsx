export { DocumentsLayout as default } from '@/features/onboarding/documents/documents-layout';

export const unstable_settings = { anchor: 'index' };
