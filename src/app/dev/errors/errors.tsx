export { ErrorsDemo as default } from '@/features/developer-tools/developer-screens';
