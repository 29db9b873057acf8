export { PageWithList as default } from '@/features/developer-tools/developer-screens';
