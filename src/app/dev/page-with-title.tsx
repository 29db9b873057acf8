export { PageWithTitle as default } from '@/features/developer-tools/developer-screens';
