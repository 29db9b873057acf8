export { PageExamples as default } from '@/features/developer-tools/developer-screens';
