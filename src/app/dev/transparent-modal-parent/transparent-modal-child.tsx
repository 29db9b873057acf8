export { TransparentModalChild as default } from '@/features/developer-tools/developer-screens';
