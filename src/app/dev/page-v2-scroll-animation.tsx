export { PageV2ScrollAnimationExample as default } from '@/features/developer-tools/developer-screens';
