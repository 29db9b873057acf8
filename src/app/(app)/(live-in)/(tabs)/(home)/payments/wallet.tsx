export { PaymentsWallet as default } from '@/features/payments/wallet/wallet-screen';
