export { ContactFirstPage as default } from '@/features/shell/first-page';
