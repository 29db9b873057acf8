export { ErrorsDemoLocalBoundary as default } from '@/features/developer-tools/developer-screens';
