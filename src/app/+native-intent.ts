export { openLink as redirectSystemPath } from '@/features/shell/links/open-link';
