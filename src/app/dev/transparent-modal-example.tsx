export { TransparentModalExample as default } from '@/features/developer-tools/developer-screens';
