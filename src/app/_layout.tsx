export { FullScreenError as ErrorBoundary } from '@/shared/errors/full-screen-error';
export { RootLayoutVersionGated as default } from '@/features/shell/root-layout';
