export { PageV2NoHeader as default } from '@/features/developer-tools/developer-screens';
