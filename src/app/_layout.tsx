export { FullScreenError as ErrorBoundary } from '@/shared/page/full-screen-error';
export { RootLayoutVersionGated as default } from '@/features/shell/root-layout';
