export { TransparentModalParent as default } from '@/features/developer-tools/developer-screens';
