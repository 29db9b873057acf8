export { DevPlaceholderTab as default } from '@/features/developer-tools/developer-screens';
