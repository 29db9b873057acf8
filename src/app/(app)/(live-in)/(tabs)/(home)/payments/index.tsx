export { Payments as default } from '@/features/payments/payments-screen';
