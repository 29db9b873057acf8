export { BankInfoMoveOutRequestScreen as default } from '@/features/move-out/new-move-out-request-screen';
