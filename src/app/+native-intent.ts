export { redirectSystemPath } from '@/features/shell/links/redirect-system-path';
