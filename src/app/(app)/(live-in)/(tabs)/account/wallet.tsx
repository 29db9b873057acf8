export { AccountWallet as default } from '@/features/payments/wallet/wallet-screen';
