export { ExamplePolicyRoute as default } from '@/features/renters-insurance/proof/upload/example-policy-screen';
