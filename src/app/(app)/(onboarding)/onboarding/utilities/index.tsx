export { UtilitiesIndex as default } from '@/features/utilities/checklist/utilities-index';
