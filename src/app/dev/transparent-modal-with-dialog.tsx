export { TransparentModalWithDialog as default } from '@/features/developer-tools/developer-screens';
