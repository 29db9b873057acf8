export { FullScreenError as ErrorBoundary } from '@/shared/page/full-screen-error';
export { ErrorsDemoRouterBoundary as default } from '@/features/developer-tools/developer-screens';
