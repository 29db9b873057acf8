export { UtilitiesLayout as default } from '@/features/utilities/utilities-layout';

export const unstable_settings = { anchor: 'index' };
