export { Apply as default } from '@/features/payments/instalments/apply';
