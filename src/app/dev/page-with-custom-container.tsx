export { PageWithCustomContainer as default } from '@/features/developer-tools/developer-screens';
