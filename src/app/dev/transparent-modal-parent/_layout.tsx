export { TransparentModalParentLayout as default } from '@/features/developer-tools/developer-screens';
