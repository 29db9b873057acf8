export { PageWithTabs as default } from '@/features/developer-tools/developer-screens';
