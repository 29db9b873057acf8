export { PageV2WithStaticHeader as default } from '@/features/developer-tools/developer-screens';
