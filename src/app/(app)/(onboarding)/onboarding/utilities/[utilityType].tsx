export { UtilityInfoFormScreen as default } from '@/features/utilities/confirmation/utility-info-form-screen';
