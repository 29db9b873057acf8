export { AccountFirstPage as default } from '@/features/shell/first-page';
