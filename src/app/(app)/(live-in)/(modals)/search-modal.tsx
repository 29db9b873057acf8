export { SearchModal as default } from '@/shared/page/search-modal';
