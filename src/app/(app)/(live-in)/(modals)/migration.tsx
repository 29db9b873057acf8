export { MigrationSplashScreenRoute as default } from '@/features/shell/live-in/migration/migration-splash-screen';
