export { PageWithFabCustomization as default } from '@/features/developer-tools/developer-screens';
