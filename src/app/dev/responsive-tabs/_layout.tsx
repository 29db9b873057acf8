export { DevResponsiveTabsLayout as default } from '@/features/developer-tools/developer-screens';
