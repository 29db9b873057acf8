export { PageWithRefresh as default } from '@/features/developer-tools/developer-screens';
