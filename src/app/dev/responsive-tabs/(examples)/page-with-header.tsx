export { PageWithHeader as default } from '@/features/developer-tools/developer-screens';
