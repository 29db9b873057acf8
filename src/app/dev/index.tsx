export { DevRoutesIndex as default } from '@/features/developer-tools/developer-screens';
