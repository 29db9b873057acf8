export { ExploreRoutes as default } from '@/features/developer-tools/developer-screens';
