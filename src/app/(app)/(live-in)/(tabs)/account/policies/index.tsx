export { PoliciesRoute as default } from '@/features/account/policies/policies-screen';
