export { DevExamplesIndex as default } from '@/features/developer-tools/developer-screens';
