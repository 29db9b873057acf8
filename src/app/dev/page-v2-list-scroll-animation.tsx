export { PageV2ListScrollAnimationExample as default } from '@/features/developer-tools/developer-screens';
